import type { Rgb } from '../types';

const getChannel = (p: number, q: number, hue: number): number => {
  let t = hue;
  if (t < 0) t += 1;
  if (t > 1) t -= 1;
  if (t < 1 / 6) return p + (q - p) * 6 * t;
  if (t < 1 / 2) return q;
  if (t < 2 / 3) return p + (q - p) * (2 / 3 - t) * 6;
  return p;
};

export const hslToRgb = (hue: number, saturation: number, lightness: number): Rgb => {
  if (saturation === 0) {
    const grey = Math.round(lightness * 255);
    return [grey, grey, grey];
  }
  const q =
    lightness < 0.5
      ? lightness * (1 + saturation)
      : lightness + saturation - lightness * saturation;
  const p = 2 * lightness - q;
  return [
    Math.round(getChannel(p, q, hue + 1 / 3) * 255),
    Math.round(getChannel(p, q, hue) * 255),
    Math.round(getChannel(p, q, hue - 1 / 3) * 255),
  ];
};
