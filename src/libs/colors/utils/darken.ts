import type { Rgb } from '../types';

/** Moves a colour towards black by a fraction from 0 to 1. */
export const darken = ([red, green, blue]: Rgb, amount: number): Rgb => {
  const move = (channel: number) => Math.round(channel * (1 - amount));
  return [move(red), move(green), move(blue)];
};
