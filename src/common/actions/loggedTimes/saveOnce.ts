import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { withRenewedToken } from '../../lib/answers/withRenewedToken';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import type { LoggedTimesState } from '../../state/loggedTimes';
import type { ReduxState } from '../../state/reduxState';
import { findSavedEntries, requestDaysOf } from './findSavedEntries';

type Saves = {
  /** Those that failed while nobody could tell whether the service has them. */
  doubtful: Set<string>;
  /** Ids of the entries that have answered a save, and so can't answer another. */
  answers: Set<string>;
};

const savesByStore = new WeakMap<() => ReduxState, Saves>();
const createSaves = (): Saves => ({ doubtful: new Set(), answers: new Set() });

type Save = {
  requests: readonly LoggedTimeRequest[];
  send: () => Promise<RawLoggedTime[]>;
  getState: () => ReduxState;
  /** What the person could see when they saved: the same hours once more are meant as such. */
  seen: LoggedTimesState;
};

/**
 * Sends entries to be saved. When the answer gets lost, or when the person tries again after such a
 * failure, what the service has by then counts: a second attempt would log the same time twice.
 */
export const saveOnce = async ({
  requests,
  send,
  getState,
  seen,
}: Save): Promise<RawLoggedTime[]> => {
  const { doubtful, answers } = getOrCreate(savesByStore, getState, createSaves);
  const save = JSON.stringify(requests.map(({ priority: _priority, ...request }) => request));

  const find = async () => {
    const findAmong = (entries: readonly RawLoggedTime[]) =>
      findSavedEntries(requests, entries, (id) => !seen.loggedTimes[id] && !answers.has(id));
    try {
      return findAmong(await requestDaysOf(requests));
    } catch (failure) {
      // A live update may have told of them.
      const saved = findAmong(getFullLoggedTimesList(getState()));
      if (saved) return saved;
      throw failure;
    }
  };

  const attempt = async () => {
    const earlier = doubtful.has(save) ? await find() : undefined;
    doubtful.delete(save);
    if (earlier) return earlier;
    try {
      return await withRenewedToken(send);
    } catch (failure) {
      if (!isAnswerLost(failure)) throw failure;
      const saved = await find().catch(() => undefined);
      if (saved) return saved;
      doubtful.add(save);
      throw failure;
    }
  };
  const saved = await attempt();
  for (const { logged_time_id } of saved) answers.add(logged_time_id);
  return saved;
};
