import { delay } from '../promise';
import { isAnswerLost } from './isAnswerLost';
import { withRenewedToken } from './withRenewedToken';

const PAUSES = [500, 1500];

/** Reads again, after a connection that broke, once it has had a moment to come back. */
export const readPatiently = async <Reply>(read: () => Promise<Reply>): Promise<Reply> => {
  for (const pause of PAUSES) {
    try {
      return await withRenewedToken(read);
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
    }
    await delay(pause);
  }
  return withRenewedToken(read);
};
