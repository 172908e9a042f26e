import type { Rgb } from '../types';

const SHORT_FORM = /^#?([\da-f])([\da-f])([\da-f])$/i;
const LONG_FORM = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i;

const fromHex = (digits = '') => Number.parseInt(digits, 16);

/** Reads three or six hexadecimal digits, with or without a number sign; nothing else is a colour. */
export const hexToRgb = (color: string): Rgb | undefined => {
  const match = LONG_FORM.exec(color.replace(SHORT_FORM, '$1$1$2$2$3$3'));
  return match ? [fromHex(match[1]), fromHex(match[2]), fromHex(match[3])] : undefined;
};
