import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { Company } from '../company/company';
import { putRow } from '../company/rows';

const MINUTE = 60_000;

/** Whole minutes of an ended timer, each instant cut to its minute: seconds never count. */
export const minutesOfTimer = ({ start_timestamp, end_timestamp }: Timer) =>
  end_timestamp
    ? Math.max(0, Math.floor(end_timestamp / MINUTE) - Math.floor(start_timestamp / MINUTE))
    : 0;

export const minutesOf = (hours: number) => Math.floor(hours * 60 + 0.5);

/** Decimal hours with the part of an hour rounded up to the next hundredth. */
export const hoursOf = (minutes: number) => {
  const rest = Math.ceil((minutes % 60) * (100 / 60) - 1e-9);
  return (Math.floor(minutes / 60) * 100 + rest) / 100;
};

/** Books the difference that a timer makes to its entry, so that hours written by hand stay. */
export const bookMinutes = (company: Company, entry: RawLoggedTime, minutes: number) =>
  putRow(company.loggedTimes, 'logged_time_id', {
    ...entry,
    hours: hoursOf(Math.max(0, minutesOf(entry.hours) + minutes)),
  });
