import type { Hsl } from '../types';
import { hexToRgb } from './hexToRgb';
import { rgbToHsl } from './rgbToHsl';

export const hexToHsl = (color: string): Hsl | undefined => {
  const rgb = hexToRgb(color);
  return rgb && rgbToHsl(rgb);
};
