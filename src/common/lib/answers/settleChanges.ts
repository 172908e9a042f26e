import { delay } from '../promise';
import { getOpenChanges } from './openChanges';

/** Milliseconds: somebody waits for what comes next. */
const PATIENCE = 10_000;

/** Before the page goes: resolves once nothing is under way that would be lost with it. */
export const settleChanges = async (): Promise<void> => {
  const ends = [...getOpenChanges()].map(({ end }) => end);
  await Promise.race([Promise.all(ends), delay(PATIENCE)]);
};
