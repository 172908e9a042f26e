import { padTo2Digits } from '../utils/padTo2Digits';

const MINUTES_PER_DAY = 24 * 60;
const MINUTES_PER_HALF_DAY = 12 * 60;

/** Up to the last point before midnight. */
const keepInDay = (minutes: number, point: number) =>
  Math.min(Math.max(minutes, 0), MINUTES_PER_DAY - point);

/** "HH:MM", with as many digits as the hours take. */
export const formatMinutes = (minutes: number) =>
  `${padTo2Digits(Math.floor(minutes / 60))}:${padTo2Digits(minutes % 60)}`;

// Three digits in a row, as in "930", are an hour of one digit and the minutes.
const TYPED_DIGITS = /(\d(?=\d\d(?!\d))|\d{1,2})\D*(\d{1,2})?/;
// Not the letters of other words, as in "at 9pm"; an input field may have added a second marker.
const TYPED_MARKER = /[ap](?=\.?\s?m|[ap]m|[^a-z]*$)/i;

/** Minutes since midnight; null for a text that is no time. */
const readTypedTime = (text: string): number | null => {
  const digits = TYPED_DIGITS.exec(text);
  if (!digits) return null;
  const typedHour = Number(digits[1]);
  const minutes = Number(digits[2] ?? 0);
  const marker = TYPED_MARKER.exec(text)?.[0].toLowerCase();

  let hour = typedHour;
  if (marker === 'p' && typedHour < 12) hour += 12;
  if (marker === 'a' && typedHour === 12) hour = 0;

  const time = hour * 60 + minutes;
  if (minutes > 59 || time > MINUTES_PER_DAY) return null;
  return time % MINUTES_PER_DAY;
};

/**
 * Reads a typed time as "HH:mm", moved to the nearest multiple of `point` minutes of the same day;
 * null for a text that is no time.
 */
export const toDbTime = (text: string | null | undefined, point = 15): string | null => {
  const time = readTypedTime(text ?? '');
  if (time === null) return null;
  const rest = (time % 60) % point;
  if (rest === 0) return formatMinutes(time);
  const nearest = time - rest + (rest * 2 >= point ? point : 0);
  return formatMinutes(keepInDay(nearest, point));
};

/** Adds within the day: the result stops at "00:00" and at the last point before midnight. */
export const addMinutes = (time: string, minutes: number, point = 1): string => {
  const [hour, minute] = time.split(':').map(Number);
  if (Number(minute) % point !== 0 || minutes % point !== 0) {
    throw new Error(`addMinutes only works in ${point} minute intervals (${time}, ${minutes})`);
  }
  return formatMinutes(keepInDay(Number(hour) * 60 + Number(minute) + minutes, point));
};

/** Adds minutes to a time of the 12-hour clock, such as "5:25pm"; goes round at midnight. */
export const tickTimeValue = (time: string, minutes: number): string => {
  const [hour = 0, minute = 0] = time.match(/\d{1,2}/g) ?? [];
  const marker = /[ap]m/i.exec(time)?.[0] ?? 'am';
  const total = (Number(hour) % 12) * 60 + Number(minute) + minutes;
  const halfDays = Math.floor(total / MINUTES_PER_HALF_DAY);
  const rest = total - halfDays * MINUTES_PER_HALF_DAY;
  const otherMarker = marker.toLowerCase() === 'am' ? 'pm' : 'am';
  return `${Math.floor(rest / 60) || 12}:${padTo2Digits(rest % 60)}${halfDays % 2 ? otherMarker : marker}`;
};

/** "9:00am", or "09:00" on the 24-hour clock; a text that is no time stays as it is. */
export const toLongFriendlyTime = (time: string, is24HourFormat: boolean): string => {
  if (is24HourFormat) return time.length === 'HH:mm:ss'.length ? time.slice(0, 5) : time;
  const [, hour, minute] = /^(\d{1,2}):(\d{1,2})(?::|$)/.exec(time) ?? [];
  if (!hour || !minute) return time;
  const hourOfDay = Number(hour) % 24;
  return `${hourOfDay % 12 || 12}:${minute.padStart(2, '0')}${hourOfDay < 12 ? 'am' : 'pm'}`;
};

/** As `toLongFriendlyTime`, but a full hour of the 12-hour clock is written "9am". */
export const toFriendlyTime = (time: string, is24HourFormat: boolean): string => {
  const text = toLongFriendlyTime(time, is24HourFormat);
  return is24HourFormat ? text : text.replace(':00', '');
};
