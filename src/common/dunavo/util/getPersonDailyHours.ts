import { parseTavroDate } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import type { WorkDaysHours } from '@/libs/types/workDaysHours';
import { getTimeBasedWorkHours, type WorkHoursPattern } from './getTimeBasedWorkHours';

const USUAL_WEEK: WorkDaysHours = [0, 8, 8, 8, 8, 8, 0];

/** The day's hours for a display that has to show some: the usual week's where none are known. */
export const getPersonDailyHours = (
  day: DateText,
  person: WorkHoursPattern | null | undefined,
  user: WorkHoursPattern,
): number => {
  const weekDay = parseTavroDate(day).getDay();
  let week = USUAL_WEEK;
  try {
    week = getTimeBasedWorkHours(day, person, user);
  } catch {
    // The company's hours haven't been loaded.
  }
  return week[weekDay] ?? 0;
};
