/*
 * Settings for logging time automatically: an on/off switch and a period, given as a count of a
 * unit.
 */
import type { Flag } from './flag';

export const AutoLogTimeFrequency = {
  week: 'week',
  month: 'month',
} as const;
export type AutoLogTimeFrequency = (typeof AutoLogTimeFrequency)[keyof typeof AutoLogTimeFrequency];

export type AutoLogTimeSettings = {
  active: Flag;
  /** Number of weeks or months. */
  interval: number;
  frequency: AutoLogTimeFrequency;
};
