import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { isSameEntry } from '../../reducers/loggedTimes/isSameEntry';
import { isFullLoggedTime } from '../../selectors/loggedTimes';
import type { ReduxState } from '../../store/reduxState';

type State = Pick<ReduxState, 'loggedTimes'>;

/** Follows, from now on, what writes and live updates change while a request is under way. */
export const watchLoggedTimes = (getState: () => State) => {
  const getChanges = loggedTimeChanges.watch(() => getState().loggedTimes);

  return {
    /** Whether a live update was faster than the answer: the store has it, or what came after it. */
    isKnown: (answered: RawLoggedTime): boolean =>
      getChanges().some((entry) => 'date' in entry && isSameEntry(entry, answered)),

    /** The fetched entries; those that changed meanwhile as the store has them, which is newer. */
    getNewest: (fetched: RawLoggedTime[]): RawLoggedTime[] => {
      const changedIds = new Set(getChanges().map(({ logged_time_id }) => logged_time_id));
      if (changedIds.size === 0) return fetched;
      const { loggedTimes } = getState().loggedTimes;
      return [
        ...fetched.filter(({ logged_time_id }) => !changedIds.has(logged_time_id)),
        ...[...changedIds].map((id) => loggedTimes[id]).filter(isFullLoggedTime),
      ];
    },
  };
};
