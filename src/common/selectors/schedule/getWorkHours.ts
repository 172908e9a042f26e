import type { DatesManager } from '@/libs/dates/DatesManager';
import { getWeekDay } from '@/libs/dates/getWeekDay';
import type { DateText } from '@/libs/types/dateText';
import {
  getTimeBasedWorkHours,
  type WorkHoursPattern,
} from '../../dunavo/util/getTimeBasedWorkHours';

/**
 * The hours that the person is contracted to work on the one day; fails when no week's hours are
 * known. For a whole week's, see `getTimeBasedWorkHours`.
 */
export const getWorkHours = (
  dates: DatesManager,
  user: WorkHoursPattern,
  person: WorkHoursPattern,
  date: DateText,
): number | undefined => getTimeBasedWorkHours(date, person, user)[getWeekDay(dates, date)];
