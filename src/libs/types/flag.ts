/**
 * A yes-or-no value kept as a number, so `=== true` never holds.
 */
export type Flag = 0 | 1;
