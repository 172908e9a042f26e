/*
 * Lays a record's date range over the work hours of its people. One generator gives the
 * person-days that have work hours; the shortest day, the check for varying hours and the sum of
 * days all read from it, and the full-day test builds on the shortest day. The total hours go the
 * other way: they multiply lengths in work days by hours per day, over each repetition and person.
 */
import type { DateText } from '@/libs/types/dateText';
import type { DaySpan } from '@/libs/types/daySpan';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { CellHelpers, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { getPersonRowId } from '../keys/cellKeys';
import { getPeopleIds } from '../keys/getPeopleIds';
import type { WorkDayCalendar } from './createWorkDayCalendar';

type Inputs = Pick<EngineProps, 'dates'> &
  Pick<WorkDayCalendar, 'getWorkHours' | 'isWorkDay'> &
  Pick<CellHelpers, 'calcEntityLength' | 'getAllInstances'>;

type PersonDay = { day: DateText; rowId: string; workHours: number };

/** What a record's hours per day come to in the work hours of its people. */
export const createWorkHoursInRange = ({
  dates,
  getWorkHours,
  isWorkDay,
  calcEntityLength,
  getAllInstances,
}: Inputs) => {
  /** Day by day, for each person; days without work hours are left out. */
  function* listWorkHours(range: ScheduleEntity & DaySpan): Generator<PersonDay> {
    const rowIds = getPeopleIds(range).map(getPersonRowId);
    const end = dates.toNum(range.end_date);
    // Both ends count; a start after the end yields nothing.
    for (let num = dates.toNum(range.start_date); num <= end; num += 1) {
      const day = dates.fromNum(num);
      for (const rowId of rowIds) {
        // Leaving out zero hours also keeps the division in getTotalDaysInRange from dividing by
        // zero.
        const workHours = getWorkHours(rowId, day) ?? 0;
        if (workHours > 0) yield { day, rowId, workHours };
      }
    }
  }

  const getMinWorkHoursInRange: CellHelpers['getMinWorkHoursInRange'] = (entity) => {
    // Stays infinite when nobody has work hours in the range, which no number of hours equals in
    // isEntityFullDayTimeoff.
    let least = Number.POSITIVE_INFINITY;
    for (const { workHours } of listWorkHours(entity)) least = Math.min(least, workHours);
    return least;
  };

  return {
    getMinWorkHoursInRange,

    hasVaryingWorkHoursInRange: ((entity) => {
      let first: number | undefined;
      for (const { workHours } of listWorkHours(entity)) {
        first ??= workHours;
        if (workHours !== first) return true;
      }
      return false;
    }) satisfies CellHelpers['hasVaryingWorkHoursInRange'],

    getTotalDaysInRange: (({ hours_pd, ignoreTimeoff, cells, ...range }) => {
      let total = 0;
      for (const { day, rowId, workHours } of listWorkHours(range)) {
        // Without cells, time off can't be looked up, so each day with work hours counts.
        const isCounted = !ignoreTimeoff || !cells || isWorkDay(cells, rowId, day, ignoreTimeoff);
        // Three hours are 3 / 8 of one person's day and 3 / 6 of another's, 0.875 days together.
        if (isCounted) total += hours_pd / workHours;
      }
      return total;
    }) satisfies CellHelpers['getTotalDaysInRange'],

    /** A request never takes the day before it is approved, unless it says so. */
    isEntityFullDayTimeoff: ((entity) => {
      if (entity.full_day) return true;
      const { hours, start_date, end_date, status } = entity;
      if (!hours || !start_date || !end_date || status === TimeoffStatuses.TENTATIVE) return false;
      return hours === getMinWorkHoursInRange({ ...entity, start_date, end_date });
    }) satisfies CellHelpers['isEntityFullDayTimeoff'],

    calcEntityTotalHours: ((cells, task) => {
      const hoursByPerson: Record<number, number> = {};
      let totalHours = 0;
      // People without any hours still appear in the result, with 0.
      for (const id of task.people_ids ?? []) hoursByPerson[id] = 0;
      for (const instance of getAllInstances(task)) {
        for (const id of instance.people_ids ?? []) {
          // Worked out for each person, as one may have time off where another works.
          const days = calcEntityLength(cells, getPersonRowId(id), instance);
          const hours = days * (instance.hours ?? 0);
          hoursByPerson[id] = (hoursByPerson[id] ?? 0) + hours;
          totalHours += hours;
        }
      }
      return { totalHours, hoursByPerson };
    }) satisfies CellHelpers['calcEntityTotalHours'],
  };
};
