/*
 * Narrows the stored tasks, time off and logged time to the people who pass the search. For each
 * kind a selector builds a record filter around the set of ids, and the exported functions apply
 * that filter to the records now in the store. As the set stays the same object while its ids are
 * equal, the filters are rebuilt only when the people really change.
 */
import { createSelector } from 'reselect';
import type {
  LoggedTime,
  LoggedTimeDeletePlaceholder,
  StoredLoggedTime,
} from '@/libs/types/loggedTime';
import type { StoredTask, Task } from '@/libs/types/task';
import type { StoredTimeoff, Timeoff } from '@/libs/types/timeoff';
import { createRecordFilter } from '../../lib/records/createRecordFilter';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import { isFullTimeoff } from '../../reducers/timeoffs/timeoffRecords';
import {
  isFullLoggedTime,
  isLoggedTimeDeletePlaceholder,
  selectIsEntryShown,
} from '../../selectors/loggedTimes';
import type { ReduxState } from '../../state/reduxState';
import { getSearchFilteredPeopleIds } from './people';

/**
 * One shared person is enough: people_ids [1, 8] pass for a set holding only 8. A record with no
 * people never passes.
 */
const isForAnyOf = (people: ReadonlySet<number>, { people_ids }: { people_ids: number[] }) =>
  people_ids.some((id) => people.has(id));

/**
 * The check for a full task comes first, since it narrows the type before people_ids is read.
 */
const selectTasksFilter = createSelector([getSearchFilteredPeopleIds], (people) =>
  createRecordFilter(
    (task: StoredTask): task is Task => isFullTask(task) && isForAnyOf(people, task),
  ),
);

const selectTimeoffsFilter = createSelector([getSearchFilteredPeopleIds], (people) =>
  createRecordFilter(
    (timeoff: StoredTimeoff): timeoff is Timeoff =>
      isFullTimeoff(timeoff) && isForAnyOf(people, timeoff),
  ),
);

// Deleted entries stay in, so that the schedule learns to drop them.
const selectLoggedTimesFilter = createSelector(
  [getSearchFilteredPeopleIds, selectIsEntryShown],
  (people, isEntryShown) =>
    createRecordFilter(
      (entry: StoredLoggedTime): entry is LoggedTime | LoggedTimeDeletePlaceholder =>
        isLoggedTimeDeletePlaceholder(entry) ||
        (isFullLoggedTime(entry) && people.has(entry.people_id) && isEntryShown(entry)),
    ),
);

/** Nothing until a range of tasks was loaded. */
export const getPeopleFilteredTasks = (state: ReduxState) =>
  state.tasks.fullyHydrated ? selectTasksFilter(state)(state.tasks.tasks) : undefined;

/** Nothing until a range of time off was loaded. */
export const getPeopleFilteredTimeoffs = (state: ReduxState) =>
  state.timeoffs.fullyHydrated ? selectTimeoffsFilter(state)(state.timeoffs.timeoffs) : undefined;

/**
 * Unlike the two above, this does not wait for a range to be loaded: it filters whatever entries
 * the store holds.
 */
export const getPeopleFilteredLoggedTimes = (state: ReduxState) =>
  selectLoggedTimesFilter(state)(state.loggedTimes.loggedTimes);
