import { formatAsClockTime, readPoint, splitDigits } from '@/libs/hours/typedTimes';

const TYPED = /^(\d+)(:?)(\d*)([ap]?)$/;

const readKeys = (typed: string, lastHour: number) => {
  const [, digits = '', colon = '', afterColon = '', half = ''] = TYPED.exec(typed) ?? [];
  const [hours, minutes] = colon
    ? [digits, afterColon]
    : splitDigits(digits, lastHour, half !== '');
  const isHour = colon || minutes || half || Number(hours) * 10 > lastHour;
  // Only behind the user's own colon a digit up to 5 surely begins the minutes.
  const isMinute = minutes.length === 1 && (minutes > '5' || (colon && half));
  return {
    hours: isHour ? hours.padStart(2, '0') : hours,
    minutes: isMinute ? `0${minutes}` : minutes,
    colon: colon || (minutes && ':'),
    half,
  };
};

/** What the keys pressed so far make of a duration: "05" of "5", "01:3" of "1:3", "01:30" of "1.5". */
export const writeDuration = (typed: string) => {
  const { hours, colon, minutes } = readKeys(readPoint(typed), 24);
  return hours + colon + minutes;
};

/** The same for a time of day; one typed on the 24-hour clock is written on the other. */
export const writeClockTime = (typed: string) => {
  const { hours, colon, minutes, half } = readKeys(typed, 12);
  const time = `${hours}:${minutes || (half && '00')}`;
  const isOn24HourClock = half === 'a' ? hours === '00' : hours > '12' || (hours === '00' && !half);
  if (isOn24HourClock && /^\d\d:[0-5]\d$/.test(time) && time <= '24:00') {
    return formatAsClockTime(time, '12');
  }
  return half ? `${time}${half}m` : hours + colon + minutes;
};
