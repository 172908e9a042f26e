import { delay } from '../promise';
import { rememberSession } from '../request/sessionCaches';
import { getOpenChanges, OPEN_LIMIT, type OpenChange } from './openChanges';

const FIRST_PAUSE = 1000;
const HOUR = 60 * 60_000;

/**
 * Takes back what a lost attempt at this wish leads to after all; without one, whatever is found. Looks
 * more and more rarely, the last time after the latest moment for a late arrival. Never rejects.
 */
export const takeBackLate = async <Answer>(
  wish: number | undefined,
  find: () => Promise<Answer | undefined>,
  takeBack: (late: Answer) => Promise<void>,
): Promise<void> => {
  const isSameSession = rememberSession();
  const look = async () => {
    const late = await find();
    if (!late) return true;
    const equal = [...getOpenChanges()].filter((change) => change.wish === wish);
    const isOver = ({ sentAt = Date.now() }: OpenChange) => Date.now() - sentAt > OPEN_LIMIT;
    // It could be what an equal wish that is under way has led to, or that nobody got an answer to.
    if (equal.length > 0) return equal.every(isOver);
    await takeBack(late);
    return true;
  };
  let isDone = false;
  for (let pause = FIRST_PAUSE; !isDone || pause < OPEN_LIMIT; pause = Math.min(pause * 2, HOUR)) {
    await delay(pause);
    if (!isSameSession()) return;
    isDone = await look().catch(() => false);
  }
};
