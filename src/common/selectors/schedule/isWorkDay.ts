/*
 * Decides whether a person works on a day. Time off and extra days are indexed once per change of
 * the state, and the returned function then checks the rules in order, the first that applies
 * giving the answer. Employment dates come first, then extra days, contracted hours, holidays and
 * time off.
 */
import { createSelector } from 'reselect';
import { forEachEntityDate } from '@/libs/dates/repeatedDates';
import type { DateText } from '@/libs/types/dateText';
import type { Person } from '@/libs/types/person';
import type { Timeoff } from '@/libs/types/timeoff';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { selectDatesManager } from '../currentUser/datesManager';
import { getUser } from '../currentUser/getUser';
import { getHolidaysRawList } from '../holidays/holidays';
import { getOneOffDays } from '../oneOffs';
import { getFullTimeoffsList } from '../timeoffs';
import { getWorkHours } from './getWorkHours';

type TimeoffId = Timeoff['timeoff_id'];

/** Ids of full-day time off, by day number and person. */
type TimeoffIndex = Map<number, Map<number, TimeoffId[]>>;

type ScheduledPerson = Pick<
  Person,
  'people_id' | 'start_date' | 'end_date' | 'work_days_hours' | 'work_days_hours_history'
>;

const selectFullDayTimeoffTwoDimensionsIndex = createSelector(
  [selectDatesManager, getFullTimeoffsList],
  (dates, timeoffs) => {
    const index: TimeoffIndex = new Map();
    for (const timeoff of timeoffs) {
      // Partial time off leaves a work day; a regional holiday counts even without the full-day
      // mark.
      if (!timeoff.full_day && !timeoff.region_holiday_id) continue;
      // Visits the repeated occurrences too, so each day gets its own entry.
      forEachEntityDate(dates, timeoff, (dayNumber) => {
        const peopleOff = getOrCreate(index, dayNumber, () => new Map());
        for (const personId of timeoff.people_ids) {
          getOrCreate(peopleOff, personId, () => []).push(timeoff.timeoff_id);
        }
      });
    }
    return index;
  },
);

/**
 * Person 7 on 5 May 2024 becomes "7 2024-05-05", the same form as the lookup below builds.
 */
const selectOneOffKeys = createSelector(
  [getOneOffDays],
  (oneOffDays) => new Set(oneOffDays.map(({ people_id, date }) => `${people_id} ${date}`)),
);

/** Gives the test whether a person works on a day; one time off can be left out of account. */
export const selectIsWorkDayGetter = createSelector(
  [
    getUser,
    selectDatesManager,
    selectOneOffKeys,
    getHolidaysRawList,
    selectFullDayTimeoffTwoDimensionsIndex,
  ],
  (user, dates, oneOffKeys, holidays, timeoffIndex) =>
    (person: ScheduledPerson, date: DateText, excludeTimeoffId?: TimeoffId): boolean => {
      // Dates are texts with the year first, so comparing them as text follows the calendar. Both
      // ends of the employment are work days.
      if (person.start_date && date < person.start_date) return false;
      if (person.end_date && date > person.end_date) return false;
      // Has to stand before the checks below, since an extra day overrides free weekdays, holidays
      // and time off, but not the employment dates above.
      if (oneOffKeys.has(`${person.people_id} ${date}`)) return true;
      if (getWorkHours(dates, user, person, date) === 0) return false;
      if (holidays.some((holiday) => holiday.date <= date && date <= holiday.end_date))
        return false;
      const timeoffIds = timeoffIndex.get(dates.toNum(date))?.get(person.people_id) ?? [];
      // An empty list passes. With ids 3 and 4 and 4 excluded, 3 still makes it a day off.
      return timeoffIds.every((id) => id === excludeTimeoffId);
    },
);
