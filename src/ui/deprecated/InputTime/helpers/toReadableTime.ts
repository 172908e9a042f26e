import type { TimeType } from './TimeType';

const DIGITS_ALONE = /^(\d\d?)(\d\d)(?![\d:])/;
const ONE_MINUTE_DIGIT = /^(\d)(\d):(\d)(?!\d)/;

/** "93:0pm" is what typing "930pm" leaves: its colon came too late for an hour of one digit. */
const moveLateColon = (text: string) => {
  const lastHour = /[ap]/.test(text) ? 12 : 24;
  return Number.parseInt(text, 10) > lastHour ? text.replace(ONE_MINUTE_DIGIT, '$1:$2$3') : text;
};

/** The text as the readers of times need it: with its colon, and letters in lower case. */
export const toReadableTime = (text: string, timeType: TimeType) => {
  const readable = text.toLowerCase().replace(DIGITS_ALONE, '$1:$2');
  return timeType === 'clock' ? moveLateColon(readable) : readable;
};
