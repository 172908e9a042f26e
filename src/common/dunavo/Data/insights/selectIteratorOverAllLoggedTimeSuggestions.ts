import { createSelector } from 'reselect';
import { forEachEntityDate } from '@/libs/dates/repeatedDates';
import type { DateText } from '@/libs/types/dateText';
import type { Person } from '@/libs/types/person';
import type { Task } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { entityLoggable } from '../../../lib/rights/entities';
import { selectDatesManager } from '../../../selectors/currentUser/datesManager';
import { getUser } from '../../../selectors/currentUser/getUser';
import { getLockPeriodDates } from '../../../selectors/lockLoggedTime';
import { getPhasesMapRaw } from '../../../selectors/phases/phases';
import { getProjectsMapRaw } from '../../../selectors/projects/projectsSlice';
import { selectIsWorkDayGetter } from '../../../selectors/schedule/isWorkDay';
import { isDateInLockPeriod } from '../../util/isDateInLockPeriod';
import { getPersonInsightRange, isOutsideRange } from './personInsightRange';
import {
  getGivenTimeRange,
  getTimeRangeLoggedTimesByPerson,
  getTimeRangeTasksByPerson,
} from './timeRangeRecords';

/** Calls back once for each task and day that the person is scheduled for and hasn't logged yet. */
export type SuggestionIterator = (
  person: Person,
  callback: (task: Task, date: DateText) => void,
) => void;

export const selectIteratorOverAllLoggedTimeSuggestions = createSelector(
  [
    getGivenTimeRange,
    selectDatesManager,
    getTimeRangeTasksByPerson,
    getTimeRangeLoggedTimesByPerson,
    getLockPeriodDates,
    selectIsWorkDayGetter,
    getUser,
    getProjectsMapRaw,
    getPhasesMapRaw,
  ],
  (timeRange, dates, tasks, loggedTimes, lockPeriod, isWorkDay, user, projects, phases) => {
    const [firstDay, lastDay] = [dates.toNum(timeRange.startDate), dates.toNum(timeRange.endDate)];

    const iterate: SuggestionIterator = (person, callback) => {
      const range = getPersonInsightRange(dates, person, firstDay, lastDay);
      const isInRange = (date: DateText) => !isOutsideRange(range, dates.toNum(date));

      const workDays = new Set<DateText>();
      for (let day = range.start; day <= range.end; day++) {
        const date = dates.fromNum(day);
        if (isWorkDay(person, date)) workDays.add(date);
      }

      const loggedDays = new Map<string, Set<DateText>>();
      const getLoggedDays = (taskId: string | number) =>
        getOrCreate(loggedDays, String(taskId), () => new Set());
      for (const { task_id, date, reference_date } of loggedTimes[person.people_id] ?? []) {
        if (task_id && reference_date && isInRange(reference_date)) {
          getLoggedDays(task_id).add(reference_date);
        }
        if (isInRange(date)) workDays.add(date);
      }

      for (const task of tasks[person.people_id] ?? []) {
        if (task.status === TaskStatusEnum.Tentative) continue;
        if (!entityLoggable(task, { user, projects, phases })) continue;
        const taken = getLoggedDays(task.task_id);
        forEachEntityDate(dates, task, (day) => {
          const date = dates.fromNum(day);
          if (!workDays.has(date) || taken.has(date)) return;
          if (isDateInLockPeriod(date, lockPeriod.latest)) return;
          taken.add(date);
          callback(task, date);
        });
      }
    };
    return iterate;
  },
);
