import type { MaskitoOptions } from '@maskito/core';
import { followKeys } from './followKeys';
import { writeClockTime, writeDuration } from './writeTypedTime';

/** A masked field's rules, which also know when its text is complete. */
export type TimeMask = {
  complete: RegExp;
  /** For one field: they remember the keys that were pressed in it. */
  createOptions: () => MaskitoOptions;
};

const createMask = (
  complete: RegExp,
  mask: (string | RegExp)[],
  write: (typed: string) => string,
): TimeMask => ({
  complete,
  createOptions: () => ({ mask, ...followKeys(complete, write) }),
});

const DIGITS = [/\d/, /\d/, ':', /\d/, /\d/];

export const MASK_TIME_AM_PM = createMask(
  /^(0[1-9]|1[0-2]):[0-5]\d[ap]m$/,
  [...DIGITS, /[ap]/, 'm'],
  writeClockTime,
);

export const MASK_TIME_DURATION = createMask(
  /^(([01]\d|2[0-3]):[0-5]\d|24:00)$/,
  DIGITS,
  writeDuration,
);
