import type { Hsl, Rgb } from '../types';

export const rgbToHsl = (rgb: Rgb): Hsl => {
  const [red, green, blue] = [rgb[0] / 255, rgb[1] / 255, rgb[2] / 255];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const lightness = (max + min) / 2;
  if (max === min) return [0, 0, lightness];

  const range = max - min;
  const saturation = lightness > 0.5 ? range / (2 - max - min) : range / (max + min);
  let sixths = (red - green) / range + 4;
  if (max === red) sixths = (green - blue) / range + (green < blue ? 6 : 0);
  else if (max === green) sixths = (blue - red) / range + 2;
  return [sixths / 6, saturation, lightness];
};
