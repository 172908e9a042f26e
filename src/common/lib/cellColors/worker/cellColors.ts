/*
 * Spreads a colour into steps keyed by weight, from 100 for the lightest to 1200, and derives the
 * cell colours from the step that is the colour itself.
 */
import type { ColorStep, ColorSteps } from '@/libs/colors/types';
import { getColorScale } from '@/libs/colors/utils/getColorScale';
import { getContrast } from '@/libs/colors/utils/getContrast';
import { normalizeColor } from '@/libs/colors/utils/normalizeColor';
import { getCellColors } from '../colors';
import { config } from '../config';
import type { CellColorsData } from '../types';

const { total, min, max } = config.settings;

export const generateColors = (color: string | null | undefined): CellColorsData => {
  const steps: ColorSteps = {};
  if (!color) return { steps, cellColors: {} };

  const baseColor = `#${normalizeColor(color)}`;
  let base: ColorStep | undefined;
  for (const [index, stepColor] of getColorScale(baseColor, total, min, max)?.entries() ?? []) {
    const weight = (index + 1) * 100;
    // This compares strings, so the scale has to contain the base in the same spelling, letter
    // case included; without a match there are steps but no task colours.
    const primary = stepColor === baseColor;
    const step = { color: stepColor, weight, primary, ...getContrast(baseColor, stepColor) };
    steps[weight] = step;
    if (primary) base = step;
  }
  return { steps, cellColors: base ? { task: getCellColors(base, steps, config) } : {} };
};
