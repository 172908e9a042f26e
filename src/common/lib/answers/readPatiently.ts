import { delay } from '../promise';
import { isAnswerLost } from './isAnswerLost';
import { withRenewedToken } from './withRenewedToken';

const PAUSES = [500, 1500];

/** Reads again, after a connection that broke, once it has had a moment to come back. */
export const readPatiently = async <Reply>(
  read: (attempt: number) => Promise<Reply>,
): Promise<Reply> => {
  for (const [attempt, pause] of PAUSES.entries()) {
    try {
      return await withRenewedToken(() => read(attempt));
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
    }
    await delay(pause);
  }
  return withRenewedToken(() => read(PAUSES.length));
};
