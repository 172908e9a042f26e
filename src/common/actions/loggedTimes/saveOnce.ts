import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { withRenewedToken } from '../../lib/answers/withRenewedToken';
import type { ReduxState } from '../../state/reduxState';
import { findSavedEntries } from './findSavedEntries';

/** By store, the saves that failed while nobody could tell whether the service has them. */
const doubtfulSaves = new WeakMap<() => ReduxState, Set<string>>();

const getDoubtful = (getState: () => ReduxState) => {
  const doubtful = doubtfulSaves.get(getState) ?? new Set<string>();
  doubtfulSaves.set(getState, doubtful);
  return doubtful;
};

/**
 * Sends entries to be saved. When the answer gets lost, or when the person tries again after such a
 * failure, what the service has by then counts: a second attempt would log the same time twice.
 */
export const saveOnce = async (
  requests: readonly LoggedTimeRequest[],
  send: () => Promise<RawLoggedTime[]>,
  getState: () => ReduxState,
): Promise<RawLoggedTime[]> => {
  const { loggedTimes: known } = getState().loggedTimes;
  const doubtful = getDoubtful(getState);
  const save = JSON.stringify(requests.map(({ priority: _priority, ...request }) => request));
  if (doubtful.has(save)) {
    const found = await findSavedEntries(requests, known);
    doubtful.delete(save);
    if (found) return found;
  }

  try {
    return await withRenewedToken(send);
  } catch (failure) {
    if (!isAnswerLost(failure)) throw failure;
    const found = await findSavedEntries(requests, known).catch(() => undefined);
    if (found) return found;
    doubtful.add(save);
    throw failure;
  }
};
