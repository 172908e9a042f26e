/*
 * Finds a text colour for a background in two stages. The steps of a scale are measured against
 * the background first, and a readable one within the limit wins. Failing that, white or black
 * tells whether to search the background's tints or its shades, and is itself the answer when that
 * search finds nothing.
 */
import type { ColorStep, ColorSteps, ColorTone, ContrastLimit } from '../types';
import { getIsAPCALevelCompliant } from './apca/getIsApcaLevelCompliant';
import { getContrast } from './getContrast';
import { getContrastingShade } from './getContrastingShade';
import { getContrastingTint } from './getContrastingTint';
import { getWhiteOrBlackContrastingColor, WHITE } from './getWhiteOrBlackContrastingColor';

const findStep = (
  background: string,
  steps: ColorSteps,
  maxContrastLc: number,
  isHighContrast: boolean,
): ColorStep | undefined => {
  let found: ColorStep | undefined;
  // Starts at the value that any better magnitude beats: above 0 for the strongest, below infinity
  // for the mildest.
  let foundMagnitude = isHighContrast ? 0 : Number.POSITIVE_INFINITY;
  for (const step of Object.values(steps)) {
    const contrast = getContrast(background, step.color);
    // Light text on a dark background has a negative contrast, so strength is compared without the
    // sign.
    const magnitude = Math.abs(contrast.contrastLc);
    const isReadable = getIsAPCALevelCompliant(contrast.levelLc) && magnitude <= maxContrastLc;
    // Strict comparisons keep the first of equally strong steps.
    if (isReadable && (isHighContrast ? magnitude > foundMagnitude : magnitude < foundMagnitude)) {
      // A copy with the measured contrast, which leaves the caller's step unchanged.
      found = { ...step, ...contrast };
      foundMagnitude = magnitude;
    }
  }
  return found;
};

/**
 * A text colour for a background: the strongest or the mildest readable step of the scale, else a
 * tint or shade of the background itself.
 */
export const getContrastingColorStep = (
  { color }: Pick<ColorStep, 'color'>,
  steps: ColorSteps,
  { settings: { maxContrastLcRatio } }: ContrastLimit,
  isHighContrast = false,
): ColorStep | ColorTone => {
  const step = findStep(color, steps, maxContrastLcRatio, isHighContrast);
  if (step) return step;
  const whiteOrBlack = getWhiteOrBlackContrastingColor(color);
  const getTone = whiteOrBlack.color === WHITE ? getContrastingTint : getContrastingShade;
  return getTone(color, isHighContrast, maxContrastLcRatio) ?? whiteOrBlack;
};
