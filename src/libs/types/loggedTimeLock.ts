import type { Flag } from './flag';

export type LoggedTimeLockPeriod = {
  /** ISO time from which the period's days are locked. */
  triggerDate: string;
  /** Begins with the last locked day, "YYYY-MM-DD". */
  endDate: string;
};

export type LoggedTimeLock = {
  active: Flag | boolean;
  interval: number;
  frequency: string;
  /** Earliest first. */
  calendar: LoggedTimeLockPeriod[];
};
