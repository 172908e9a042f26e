/**
 * Pads but never cuts: 7 gives "07", 123 stays "123".
 */
export const padTo2Digits = (value: number): string => String(value).padStart(2, '0');
