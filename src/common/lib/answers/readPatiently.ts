import { delay } from '../promise';
import { hasLossLasted, service } from '../request/outages';
import { isAnswerLost } from './isAnswerLost';
import { withRenewedToken } from './withRenewedToken';

const PAUSES = [500, 1500];

/**
 * Reads again, after a connection that broke, once it has had a moment to come back. A service that stays
 * away is asked once.
 */
export const readPatiently = async <Reply>(read: () => Promise<Reply>): Promise<Reply> => {
  for (const pause of PAUSES) {
    try {
      return await withRenewedToken(read);
    } catch (failure) {
      if (!isAnswerLost(failure) || (service.isLost && hasLossLasted())) throw failure;
    }
    await delay(pause);
  }
  return withRenewedToken(read);
};
