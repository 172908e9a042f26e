import { createSelector } from 'reselect';
import type { DatesManager } from '@/libs/dates/DatesManager';
import {
  getAreDatesOverlapping,
  type RepeatableEntity,
  speculativelyCheckIfRepeatableEntityIntersectsWithDateRange,
} from '@/libs/dates/repeatedDates';
import type { DateText } from '@/libs/types/dateText';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Task } from '@/libs/types/task';
import { getSearchFilteredPeopleIds } from '../../../search/selectors/people';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import { getFullLoggedTimesList } from '../../../selectors/loggedTimes';
import { getFullTasksList } from '../../../selectors/tasks/tasks';
import type { ReduxState } from '../../../state/reduxState';

/** Both days included. Selectors know a range by its identity. */
export type InsightTimeRange = { startDate: DateText; endDate: DateText };

export const getGivenTimeRange = (_state: ReduxState, range: InsightTimeRange) => range;

/** Never a wrong no: a repeating record counts up to the farthest day that it can reach. */
export const isRepeatableEntityWithinTheTimeRange = (
  entity: RepeatableEntity,
  dates: DatesManager,
  { startDate, endDate }: InsightTimeRange,
): boolean =>
  entity.repeat_end_date
    ? speculativelyCheckIfRepeatableEntityIntersectsWithDateRange(entity, dates, startDate, endDate)
    : getAreDatesOverlapping(entity.start_date, entity.end_date, startDate, endDate);

/** For the people that pass the search; a task stands under each of its people. */
export const getTimeRangeTasksByPerson = createSelector(
  [getFullTasksList, getSearchFilteredPeopleIds, selectDatesManager, getGivenTimeRange],
  (tasks, peopleIds, dates, range) => {
    const byPerson: Record<number, Task[]> = {};
    for (const task of tasks) {
      if (!isRepeatableEntityWithinTheTimeRange(task, dates, range)) continue;
      for (const id of task.people_ids) {
        if (!peopleIds.has(id)) continue;
        byPerson[id] ??= [];
        byPerson[id].push(task);
      }
    }
    return byPerson;
  },
);

/** Also what was logged on another day for a task's day in the range. */
export const getTimeRangeLoggedTimesByPerson = createSelector(
  [getFullLoggedTimesList, getSearchFilteredPeopleIds, getGivenTimeRange],
  (loggedTimes, peopleIds, { startDate, endDate }) => {
    const isInRange = (date: DateText | null | undefined) =>
      Boolean(date && date >= startDate && date <= endDate);
    const byPerson: Record<number, LoggedTime[]> = {};
    for (const entry of loggedTimes) {
      const { people_id, date, reference_date } = entry;
      if (!peopleIds.has(people_id) || !(isInRange(date) || isInRange(reference_date))) continue;
      byPerson[people_id] ??= [];
      byPerson[people_id].push(entry);
    }
    return byPerson;
  },
);
