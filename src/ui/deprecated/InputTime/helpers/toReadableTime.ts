import { splitDigits } from '@/libs/hours/typedTimes';
import type { TimeFormat } from './TimeType';

const DIGITS_ALONE = /^\d{3,4}(?![\d:])/;

/** The text as the readers of times need it: with its colon, and letters in lower case. */
export const toReadableTime = (text: string, timeFormat: TimeFormat = '24') =>
  text
    .toLowerCase()
    .replace(DIGITS_ALONE, (digits) =>
      splitDigits(digits, Number(timeFormat), /[ap]/i.test(text)).join(':'),
    );
