import { delay } from '@/common/lib/promise';
import { waitForChance } from './connection';
import { markMissing } from './missingLoads';
import { waitForNetwork } from './waitForNetwork';

/** Milliseconds, and how much longer each pause is than the one before. */
const PAUSES = { first: 5000, last: 5 * 60_000, growth: 2 };

/** Milliseconds after which the day no longer waits for what still loads. */
export const LATE = 6000;

/** Resolves with whether everything has been loaded. */
type Load = () => Promise<boolean>;

const pause = async (milliseconds: number, leaving: AbortSignal) => {
  const over = new AbortController();
  const isTime = delay(milliseconds).then(() => (leaving.aborted ? undefined : waitForNetwork()));
  await Promise.race([isTime, waitForChance(over.signal)]);
  over.abort();
};

const markMissingUntil = (signal: AbortSignal) => {
  const markFound = markMissing();
  signal.addEventListener('abort', markFound, { once: true });
  return markFound;
};

/** Tells the user that a part of the day is missing, from when that is late until it has ended. */
export const markWhileLate = async (
  work: Promise<unknown>,
  signal: AbortSignal,
  late = delay(LATE),
): Promise<void> => {
  const isOver = await Promise.race([work.then(() => true), late]);
  if (!isOver && !signal.aborted) work.then(markMissingUntil(signal));
};

/** Loads more and more rarely, the first time after a pause, until all is there or nobody waits. */
export const retryLoad = async (
  load: Load,
  signal: AbortSignal,
  { first, last, growth } = PAUSES,
): Promise<void> => {
  for (let wait = first; ; wait = Math.min(wait * growth, last)) {
    await pause(wait, signal);
    if (signal.aborted || (await load())) return;
  }
};

/** As `retryLoad`, for what the day can't do without: the user is told that it's missing. */
export const retryMissing = async (load: Load, signal: AbortSignal): Promise<void> => {
  if (signal.aborted) return;
  const markFound = markMissingUntil(signal);
  await retryLoad(load, signal);
  markFound();
};

/** Loads at once, and again where that has failed. */
export const persistLoad = async (
  load: Load,
  signal: AbortSignal,
  retry = retryLoad,
): Promise<void> => {
  if (!(await load())) await retry(load, signal);
};
