import { createSelector } from 'reselect';
import type {
  LoggedTime,
  LoggedTimeDeletePlaceholder,
  LoggedTimeSearchRow,
  StoredLoggedTime,
} from '@/libs/types/loggedTime';
import { getRecords } from '../lib/records/recordMap';
import { isFullLoggedTime } from '../reducers/loggedTimes/entries';
import type { ReduxState } from '../state/reduxState';
import { getProjectsIdsSet } from './projects/projectsSlice';

type State = Pick<ReduxState, 'loggedTimes'>;
type MaybeEntry = StoredLoggedTime | null | undefined;

export { isFullLoggedTime };

export const isSearchLoggedTime = (entry: MaybeEntry): entry is LoggedTimeSearchRow =>
  entry?.data_type === 'search';

export const isLoggedTimeDeletePlaceholder = (
  entry: MaybeEntry,
): entry is LoggedTimeDeletePlaceholder => entry?.data_type === 'delete_placeholder';

/** Search rows and deletion placeholders included. */
export const getLoggedTimesRawMap = (state: State) => state.loggedTimes.loggedTimes;

/** By date, of whichever person was asked for last. */
export const getLoggedHours = (state: State) => state.loggedTimes.loggedHours;

export const getLoggedTime = (state: State, loggedTimeId: string): LoggedTime | undefined => {
  const entry = getLoggedTimesRawMap(state)[loggedTimeId];
  return isFullLoggedTime(entry) ? entry : undefined;
};

/** Search rows and deletion placeholders included. */
export const getLoggedTimesListRaw = createSelector([getLoggedTimesRawMap], (loggedTimes) =>
  getRecords(loggedTimes),
);

export const getFullLoggedTimesList = createSelector([getLoggedTimesListRaw], (loggedTimes) =>
  loggedTimes.filter(isFullLoggedTime),
);

/** The user's own hours count whatever is known of their project; those of others need a known one. */
export const selectIsEntryShown = createSelector(
  [getProjectsIdsSet, ({ currentUser }: Pick<ReduxState, 'currentUser'>) => currentUser.people_id],
  (projects, ownId) =>
    ({ people_id, project_id }: Pick<LoggedTime, 'people_id' | 'project_id'>): boolean =>
      people_id === ownId || projects.has(project_id),
);
