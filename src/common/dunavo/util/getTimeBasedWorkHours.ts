import type { DateText } from '@/libs/types/dateText';
import type { WorkDaysHours, WorkDaysHoursHistory } from '@/libs/types/workDaysHours';

/** The weekly hours of a person, or those that hold for the whole company. */
export type WorkHoursPattern = {
  work_days_hours?: WorkDaysHours | null;
  work_days_hours_history?: WorkDaysHoursHistory | null;
};

/** For what has to go on where no hours are known, as in a company that never set its own. */
export const USUAL_WEEK: WorkDaysHours = [0, 8, 8, 8, 8, 8, 0];

export const getHistoricalWorkHours = (
  history: WorkDaysHoursHistory,
  day: DateText,
): WorkDaysHours | undefined => history.find(([from, hours]) => from <= day && hours)?.[1];

/**
 * The hours of a whole week, as they hold on the day; for one day's hours, see `getWorkHours` of the
 * selectors. A person with a history never falls back on their own hours, only on the company's.
 * Fails when none are known and none are given for that case.
 */
export const getTimeBasedWorkHours = (
  day: DateText | null | undefined,
  person: WorkHoursPattern | null | undefined,
  user: WorkHoursPattern | null | undefined,
  unknownHours?: WorkDaysHours,
): WorkDaysHours => {
  const getFromHistory = (history: WorkDaysHoursHistory | null | undefined) =>
    day && history ? getHistoricalWorkHours(history, day) : undefined;

  const hours =
    getFromHistory(person?.work_days_hours_history) ??
    (person?.work_days_hours_history ? undefined : person?.work_days_hours) ??
    getFromHistory(user?.work_days_hours_history) ??
    user?.work_days_hours ??
    unknownHours;
  if (!hours) throw new Error(`Data error - unable to find work_days_hours for ${day}`);
  return hours;
};
