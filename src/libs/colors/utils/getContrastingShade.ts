/*
 * Lists the darker tones of a colour and hands them to `chooseTone` with a rule for comparing two
 * of them. Each tone is measured as text on the colour itself, and the list begins at the colour's
 * own lightness.
 */
import type { ColorTone } from '../types';
import { chooseTone, getMagnitude, isMilder } from './chooseTone';
import { getColorTones } from './getColorTones';

export const getColorShades = (color: string): ColorTone[] => getColorTones(color, 'darker');

/** None for a colour that is too dark to have shades. */
export const getContrastingShade = (
  color: string,
  isHighContrast: boolean,
  maxContrastLc: number,
): ColorTone | undefined =>
  chooseTone(
    getColorShades(color),
    isHighContrast
      ? (held, candidate) =>
          getMagnitude(candidate) < maxContrastLc && getMagnitude(held) >= getMagnitude(candidate)
      : isMilder,
  );
