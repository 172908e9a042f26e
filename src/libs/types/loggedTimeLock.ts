import type { Flag } from './flag';

/** One that lacks a date locks nothing. */
export type LoggedTimeLockPeriod = {
  /** ISO time from which the period's days are locked. */
  triggerDate?: string | null;
  /** Begins with the last locked day, "YYYY-MM-DD". */
  endDate?: string | null;
};

export type LoggedTimeLock = {
  active: Flag | boolean;
  interval: number;
  frequency: string;
  /** Earliest first. */
  calendar: LoggedTimeLockPeriod[];
};
