import { DEFAULT_COLOR } from '@/libs/constants/colors';
import { hexToRgb } from '../conversion/hexToRgb';

/** Three or six hexadecimal digits without a number sign; the default colour for any other text. */
export const normalizeColor = (color: string | null | undefined): string => {
  const digits = (color ?? '').trim().replace(/^#/, '').slice(0, 6);
  return hexToRgb(digits) ? digits : DEFAULT_COLOR;
};
