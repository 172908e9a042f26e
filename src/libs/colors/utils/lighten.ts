import type { Rgb } from '../types';

/** Moves a colour towards white by a fraction from 0 to 1. */
export const lighten = ([red, green, blue]: Rgb, amount: number): Rgb => {
  const move = (channel: number) => Math.round(channel + (255 - channel) * amount);
  return [move(red), move(green), move(blue)];
};
