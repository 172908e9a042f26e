/*
 * Pairs the light step 200 with a readable text, or step 100 when the base itself is already step
 * 200.
 */
import type { ColorStep, ColorSteps, ContrastLimit } from '@/libs/colors/types';
import { getForegroundOn } from '../getForegroundOn';

export const getUnloggedColors = (base: ColorStep, steps: ColorSteps, config: ContrastLimit) => {
  const background = steps[base.weight === 200 ? 100 : 200] ?? base;
  return {
    backgroundUnlogged: background,
    foregroundUnlogged: getForegroundOn(background, base, steps, config),
  };
};
