import { delay } from '../promise';
import { isAnswerLost } from './isAnswerLost';

const PAUSES = [500, 1500];

/** Reads again, after a connection that broke, once it has had a moment to come back. */
export const readPatiently = async <Reply>(read: () => Promise<Reply>): Promise<Reply> => {
  for (const pause of PAUSES) {
    try {
      return await read();
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
    }
    await delay(pause);
  }
  return read();
};
