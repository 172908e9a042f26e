import { isAnswerLost } from './isAnswerLost';
import { delay } from './promise';

const PAUSES = [500, 1000, 2000];

/** Reads again for some seconds while the connection is away, as it is when a computer wakes. */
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
