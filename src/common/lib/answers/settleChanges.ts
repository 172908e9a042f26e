import { delay } from '../promise';
import { getOpenChanges, type OpenChange } from './openChanges';

/** Milliseconds: somebody waits for what comes next. */
const PATIENCE = 10_000;

const settle = async (settled: ReadonlySet<OpenChange>): Promise<void> => {
  const changes = new Set(getOpenChanges());
  if ([...changes].every((change) => settled.has(change))) return;
  await Promise.all([...changes].map(({ end }) => end));
  // A start goes out once the stop before it has ended.
  await delay(0);
  await settle(changes);
};

/** Before the page goes: resolves once nothing is under way that would be lost with it. */
export const settleChanges = async (): Promise<void> => {
  await Promise.race([settle(new Set()), delay(PATIENCE)]);
};
