import { rgbToHex as writeRgb } from '@/libs/colors/conversion/rgbToHex';
import type { Rgb } from '@/libs/colors/types';
import { DEFAULT_COLOR } from '@/libs/constants/colors';

type RgbParts = [red: string, green: string, blue: string];

const SIX_DIGITS = /^([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i;
const COLOR_FUNCTION = /^rgba?[\s+]?\([\s+]?(\d+)[\s+]?,[\s+]?(\d+)[\s+]?,[\s+]?(\d+)[\s+]?/i;

const toSixDigits = (color: string) => {
  const digits = color.trim().replace(/^#/, '');
  if (digits.length >= 6) return digits.slice(0, 6);
  return digits.slice(0, 3).replace(/./g, '$&$&');
};

/** Two hexadecimal digits for each channel; those of the default colour for an unreadable text. */
export const hexToRgbParts = (color?: string | null): RgbParts => {
  const [, red, green, blue] = SIX_DIGITS.exec(toSixDigits(color ?? DEFAULT_COLOR)) ?? [];
  return red && green && blue ? [red, green, blue] : hexToRgbParts(DEFAULT_COLOR);
};

/** The same as numbers from 0 to 255. */
export const hexToRgbChannels = (color?: string | null): Rgb => {
  const [red, green, blue] = hexToRgbParts(color);
  return [Number.parseInt(red, 16), Number.parseInt(green, 16), Number.parseInt(blue, 16)];
};

/** What stands between the parentheses of an rgba colour, or of an rgb one when opacity is null. */
export const hexToRgb = (color?: string | null, opacity: number | null = 1): string => {
  const channels = hexToRgbChannels(color);
  return (opacity === null ? channels : [...channels, opacity]).join();
};

/** Whether only dark text is readable on the colour. */
export const rgbPartsIsBright = (red: number, green: number, blue: number): boolean =>
  0.2126 * red + 0.7152 * green + 0.0722 * blue > 210;

export const rgbPartsToHex = writeRgb;

/**
 * Reads an rgb or rgba colour function, without its alpha; an empty text when it is none. Numbers
 * past 255 start again at 0.
 */
export const rgbToHex = (color: string): string => {
  const match = COLOR_FUNCTION.exec(color);
  if (!match) return '';
  const [red = 0, green = 0, blue = 0] = match.slice(1).map((channel) => Number(channel) % 256);
  return rgbPartsToHex([red, green, blue]);
};
