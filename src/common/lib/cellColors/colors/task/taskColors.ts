import type { ColorStep, ColorSteps, ContrastLimit } from '@/libs/colors/types';
import { getContrastingColorStep } from '@/libs/colors/utils/getContrastingColorStep';

export const getTaskColors = (base: ColorStep, steps: ColorSteps, config: ContrastLimit) => ({
  background: base,
  foreground: getContrastingColorStep(base, steps, config, true),
});
