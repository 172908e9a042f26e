import { delay } from '../promise';
import { isAnswerLost } from './isAnswerLost';

const PAUSES = [500, 1500];

/** Reads again, after a connection that broke, once it has had a moment to come back. */
export const readPatiently = async <Reply>(
  read: (attempt: number) => Promise<Reply>,
): Promise<Reply> => {
  for (const [attempt, pause] of PAUSES.entries()) {
    try {
      return await read(attempt);
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
    }
    await delay(pause);
  }
  return read(PAUSES.length);
};
