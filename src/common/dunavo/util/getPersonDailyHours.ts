import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { getTimeBasedWorkHours, USUAL_WEEK, type WorkHoursPattern } from './getTimeBasedWorkHours';

/** The day's hours for a display that has to show some: the usual week's where none can be found. */
export const getPersonDailyHours = (
  day: DateText,
  person: WorkHoursPattern | null | undefined,
  user: WorkHoursPattern | null | undefined,
): number => {
  const weekDay = parseTavroDate(day).getDay();
  let week = USUAL_WEEK;
  try {
    week = getTimeBasedWorkHours(day, person, user);
  } catch {
    // Neither the person nor the company has hours that can be read.
  }
  return week[weekDay] ?? 0;
};
