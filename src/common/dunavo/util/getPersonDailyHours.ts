import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { getTimeBasedWorkHours, USUAL_WEEK, type WorkHoursPattern } from './getTimeBasedWorkHours';

/** The day's hours for a display that has to show some: the usual week's where none are known. */
export const getPersonDailyHours = (
  day: DateText,
  person: WorkHoursPattern | null | undefined,
  user: WorkHoursPattern | null | undefined,
): number =>
  getTimeBasedWorkHours(day, person, user, USUAL_WEEK)[parseTavroDate(day).getDay()] ?? 0;
