import { isAMPMTime } from './isAMPMTime';
import type { TimeFormat, TimeType } from './TimeType';

/** Whether the text can still become a time. */
export const isValidInputTimeFormat = (text: string, timeFormat: TimeFormat, timeType: TimeType) =>
  isAMPMTime(timeType, timeFormat)
    ? /^\d{0,2}:?\d{0,2}[ap]?m?$/i.test(text)
    : /^\d{0,2}:?\d{0,2}$/.test(text);
