/** The forms in which an amount of hours is shown: 7.5h and 7:30. */
export const TIME_FORMAT = {
  decimal: 'decimal',
  time: 'time',
} as const;
export type TimeFormat = (typeof TIME_FORMAT)[keyof typeof TIME_FORMAT];

/** By the stored code of the preference `duration_display_format`. */
export const TIME_FORMAT_MAP: Readonly<Record<number, TimeFormat>> = {
  0: TIME_FORMAT.decimal,
  1: TIME_FORMAT.time,
};
