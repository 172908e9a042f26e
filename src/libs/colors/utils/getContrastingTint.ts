/*
 * Lists the lighter tones of a colour and has `chooseTone` pick among them. The walk up to white
 * includes the starting lightness, so even white has one tint.
 */
import type { ColorTone } from '../types';
import { chooseTone, getMagnitude, isMilder } from './chooseTone';
import { getColorTones } from './getColorTones';

export const getColorTints = (color: string): ColorTone[] => getColorTones(color, 'lighter');

export const getContrastingTint = (
  color: string,
  isHighContrast: boolean,
  maxContrastLc: number,
): ColorTone | undefined =>
  chooseTone(
    getColorTints(color),
    isHighContrast
      ? (held, candidate) =>
          getMagnitude(candidate) > maxContrastLc && getMagnitude(held) >= getMagnitude(candidate)
      : isMilder,
  );
