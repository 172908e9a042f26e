import type { ColorStep, ColorSteps, ContrastLimit } from '@/libs/colors/types';
import { getForegroundOn } from '../getForegroundOn';

export const getLockedLoggedColors = (
  base: ColorStep,
  steps: ColorSteps,
  config: ContrastLimit,
) => {
  const background = steps[base.weight === 400 ? 300 : 400] ?? base;
  return {
    backgroundLockedLogged: background,
    foregroundLockedLogged: getForegroundOn(background, base, steps, config),
  };
};
