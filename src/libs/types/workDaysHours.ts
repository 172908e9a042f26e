import type { DateText } from './dateText';

/** Hours of work for each of the seven weekdays, Sunday first. */
export type WorkDaysHours = number[];

/** Each entry holds from its date on; newest date first. */
export type WorkDaysHoursHistory = [from: DateText, hours: WorkDaysHours][];

/** The service's form, by the date from which the hours hold. */
export type RawWorkDaysHoursHistory = Record<DateText, WorkDaysHours>;
