import { TIME_FORMAT, type TimeFormat } from '../constants/time';
import { padTo2Digits } from '../utils/padTo2Digits';
import { formatDecimalHoursAsClockTime } from './decimalHours';

const MS_PER_MINUTE = 60_000;
const MS_PER_HOUR = 60 * MS_PER_MINUTE;

/** The hours as they came, or as "HH:MM" for the time format. */
export const normalizeTime = (
  value: number | string = 0,
  format: TimeFormat = TIME_FORMAT.decimal,
): number | string =>
  format === TIME_FORMAT.decimal
    ? value
    : formatDecimalHoursAsClockTime(Number(String(value).replace('h', '')));

/** Starts again at 0 hours with every full day. */
export const convertMsToPaddedHoursAndMinutesWithRollover = (
  milliseconds: number | null | undefined,
): { hours: string; minutes: string } => {
  const minutes = Math.floor((milliseconds || 0) / MS_PER_MINUTE);
  return {
    hours: padTo2Digits(Math.floor(minutes / 60) % 24),
    minutes: padTo2Digits(minutes % 60),
  };
};

/** Reads "H:M" or "H.M"; 60 and more minutes give the next full hour. */
export const roundTime = (text: string): { hours: number; minutes: number } => {
  const [hours = '', minutesText] = text.split(/[.:]/);
  const minutes = Number.parseInt(minutesText || '0', 10);
  return minutes >= 60
    ? { hours: Number.parseInt(hours, 10) + 1, minutes: 0 }
    : { hours: Number.parseInt(hours, 10), minutes };
};

export const formatClockTimeAsMs = (text: string): number => {
  const [hours = '', minutes = ''] = text.split(':');
  return Number.parseInt(hours, 10) * MS_PER_HOUR + Number.parseInt(minutes, 10) * MS_PER_MINUTE;
};

export const formatClockTimeAsHours = (text: string): number =>
  formatClockTimeAsMs(text) / MS_PER_HOUR;

export const hoursToMs = (hours: number): number => hours * MS_PER_HOUR;

/** "HH:MM" or "HH:MM:SS"; partial units are dropped, the hours take as many digits as they need. */
export const formatMsAsClockTime = (milliseconds: number, withSeconds = false): string => {
  const seconds = Math.floor(Math.max(0, milliseconds) / 1000);
  const minutes = Math.floor(seconds / 60);
  const parts = [Math.floor(minutes / 60), minutes % 60];
  if (withSeconds) parts.push(seconds % 60);
  return parts.map(padTo2Digits).join(':');
};
