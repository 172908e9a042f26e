import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { areTooMany } from '../../lib/answers/areTooMany';
import { type Change, sendInTurn } from '../../lib/answers/changeLedger';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { getFullLoggedTimesList } from '../../selectors/loggedTimes';
import { getTimers } from '../../selectors/timer';
import type { LoggedTimesState } from '../../state/loggedTimes';
import type { ReduxState } from '../../state/reduxState';
import { isEntryIn } from './deleteOnce';
import { findSavedEntries, requestDaysOf } from './findSavedEntries';

/**
 * By id, what the latest save of an entry has led to, if anybody knows. An entry that has answered a
 * save can't answer another.
 */
export const latestAnswers = new Map<string, RawLoggedTime | undefined>();
emptyOnSignOut(() => latestAnswers.clear());

type Save = Pick<Change<RawLoggedTime[]>, 'place' | 'prepare' | 'send'> & {
  requests: readonly LoggedTimeRequest[];
  getState: () => ReduxState;
  /** What the person could see when they saved: the same hours once more are meant as such. */
  seen: LoggedTimesState;
  /** Undoes what a lost save has led to late, after the same was saved again. */
  undo: (late: RawLoggedTime[]) => Promise<void>;
};

const getIds = (entries: readonly RawLoggedTime[]) =>
  entries.map(({ logged_time_id }) => logged_time_id);

/** Saves entries; what the service has already, though nobody heard of it, isn't sent again. */
export const saveOnce = async ({
  requests,
  getState,
  seen,
  undo,
  send,
  ...change
}: Save): Promise<RawLoggedTime[]> => {
  const findAmong = (entries: readonly RawLoggedTime[]) =>
    findSavedEntries(
      requests,
      entries,
      getTimers(getState()),
      (id) => !seen.loggedTimes[id] && !latestAnswers.has(id),
    );

  const takeBack = async (late: RawLoggedTime[], counted: RawLoggedTime[]) => {
    if (areTooMany(getIds(late), getIds(counted), isEntryIn(getState()))) await undo(late);
  };

  const saved = await sendInTurn({
    ...change,
    send: async () => {
      const entries = await send();
      if (entries?.length === requests.length) return entries;
      throw new TypeError('The service answered without the saved entries');
    },
    kind: 'save',
    wish: JSON.stringify(requests.map(({ priority: _priority, ...request }) => request)),
    find: async () => {
      try {
        return findAmong(await requestDaysOf(requests));
      } catch (failure) {
        // A live update may have told of them.
        const found = findAmong(getFullLoggedTimesList(getState()));
        if (found) return found;
        throw failure;
      }
    },
    takeBack: requests.every(({ logged_time_id }) => !logged_time_id) ? takeBack : undefined,
  }).answer;
  for (const entry of saved) latestAnswers.set(entry.logged_time_id, entry);
  return saved;
};
