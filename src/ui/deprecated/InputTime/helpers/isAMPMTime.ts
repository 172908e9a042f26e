/*
 * Tells whether a field's times carry am or pm; durations never do.
 */
import type { TimeFormat, TimeType } from './TimeType';

export const isAMPMTime = (timeType: TimeType, timeFormat: TimeFormat) =>
  timeType === 'clock' && timeFormat === '12';
