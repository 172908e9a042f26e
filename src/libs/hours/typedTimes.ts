import { format, set, startOfToday } from 'date-fns';
import { padTo2Digits } from '../utils/padTo2Digits';
import { formatDecimalHoursAsClockTime } from './decimalHours';

export const TWELVE_HOUR_FORMAT = 'hh:mmaaa';
export const TWENTY_FOUR_HOUR_FORMAT = 'HH:mm';

/** "12", or anything else for the 24-hour clock; durations read it as the largest number of hours. */
type TimeFormat = string | number;
type InputTime = { hours: number; minutes: number; period?: string };

const DECIMAL_NUMBER = /^-?\d*\.?\d*$/;

const readNumber = (text = ''): number =>
  DECIMAL_NUMBER.test(text.trim()) ? Number(text) || 0 : 0;

const readClock = (text: string) => {
  const [hours, minutes] = text.split(':');
  return { hours: readNumber(hours), minutes: Math.min(readNumber(minutes), 59) };
};

const splitPeriod = (text: string): [time: string, period?: string] => {
  const start = text.includes('a') ? text.indexOf('a') : text.indexOf('p');
  if (start < 0) return [text.replace('m', '')];
  return [text.slice(0, start), /^[ap]m/.exec(text.slice(start))?.[0] ?? text.charAt(start)];
};

/**
 * Hours and minutes of digits typed without a separator. "930" is 9:30 and "115pm" 1:15pm, while
 * "113" may still become "1130".
 */
export const splitDigits = (
  digits: string,
  lastHour: number,
  isFinished: boolean,
): [hours: string, minutes: string] => {
  const isLongHour = Number(digits.slice(0, 2)) <= lastHour;
  const isShortHour =
    /^\d[0-5]\d?$/.test(digits) &&
    (digits.length === 3
      ? isFinished || !isLongHour || /[6-9]$/.test(digits)
      : !isFinished && !isLongHour);
  // "99" can be nothing but 9:09.
  const end = isShortHour || /^[2-9][6-9]$/.test(digits) ? 1 : 2;
  return [digits.slice(0, end), digits.slice(end)];
};

const PART_OF_HOUR = /\.(?:5|[6-9]\d?)$/;

/**
 * A duration with a colon in place of the point, behind which people write minutes or, where it can't
 * be those, a part of an hour: "1.30" is an hour and a half, as "1.5" is.
 */
export const readPoint = (text: string): string =>
  PART_OF_HOUR.test(text) ? formatDecimalHoursAsClockTime(Number(text)) : text.replace('.', ':');

export const getTimeFormatPattern = (timeFormat: TimeFormat): string =>
  String(timeFormat) === '12' ? TWELVE_HOUR_FORMAT : TWENTY_FOUR_HOUR_FORMAT;

/** Reads only lower-case periods: am, pm, a and p. */
export const parseInputTime = (text: string): InputTime => {
  const [time, period] = splitPeriod(text);
  const { hours, minutes } = readClock(time);
  return { hours: hours === 24 ? 0 : hours, minutes, ...(period && { period }) };
};

/** The day, today if none is given, at the typed time; null for a text that is no time. */
export const normalizeClockTime = (text: string, day = startOfToday()): Date | null => {
  const { hours, minutes, period } = parseInputTime(text);
  const isTwelveHour = period !== undefined && hours <= 12;
  const isTime =
    Number.isInteger(hours) &&
    Number.isInteger(minutes) &&
    minutes >= 0 &&
    hours >= (isTwelveHour ? 1 : 0) &&
    hours <= 23;
  if (!isTime) return null;
  const hour = isTwelveHour ? (hours % 12) + (period.startsWith('p') ? 12 : 0) : hours;
  return set(day, { hours: hour, minutes });
};

/** The typed time in the format's pattern; midnight for a text that is no time. */
export const formatAsClockTime = (text: string, timeFormat: TimeFormat): string => {
  // Today may lack an hour because clocks change.
  const anyDay = new Date(2000, 0, 1);
  return format(normalizeClockTime(text, anyDay) ?? anyDay, getTimeFormatPattern(timeFormat));
};

/** "HH:MM" of a typed duration of at most as many hours as the format names. */
export const formatAsDuration = (text: string, timeFormat: TimeFormat): string => {
  const { hours, minutes } = readClock(text);
  const most = Number.parseInt(String(timeFormat), 10);
  return hours >= most
    ? `${padTo2Digits(most)}:00`
    : `${padTo2Digits(hours)}:${padTo2Digits(minutes)}`;
};
