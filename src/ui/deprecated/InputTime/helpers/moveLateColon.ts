import type { TimeFormat, TimeType } from './TimeType';

const ONE_MINUTE_DIGIT = /^([1-9])(\d):(\d)(?!\d)/;

/**
 * "73:0" and "11:5pm" are what typing "730" and "115pm" leaves: the colon came too late for an hour
 * of one digit. "12:3" may still become "12:30".
 */
export const moveLateColon = (text: string, timeType: TimeType, timeFormat: TimeFormat) => {
  const lastHour = timeType === 'duration' ? Number(timeFormat) : 24;
  const isLate = /[ap]/i.test(text) || Number.parseInt(text, 10) > lastHour;
  return isLate ? text.replace(ONE_MINUTE_DIGIT, '$1:$2$3') : text;
};
