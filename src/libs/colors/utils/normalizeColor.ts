import { DEFAULT_COLOR } from '@/libs/constants/colors';

const HEXADECIMAL_COLOR = /^#?([\da-f]{3}|[\da-f]{6})$/i;

/** Three or six hexadecimal digits without a number sign; the default colour for any other text. */
export const normalizeColor = (color: string | null | undefined): string => {
  const digits = (color ?? '').trim().replace(/^#/, '').slice(0, 6);
  return HEXADECIMAL_COLOR.test(digits) ? digits : DEFAULT_COLOR;
};
