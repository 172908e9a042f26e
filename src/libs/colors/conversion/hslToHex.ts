import { hslToRgb } from './hslToRgb';
import { rgbToHex } from './rgbToHex';

export const hslToHex = (hue: number, saturation: number, lightness: number): string =>
  rgbToHex(hslToRgb(hue, saturation, lightness));
