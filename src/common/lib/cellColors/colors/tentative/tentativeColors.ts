import type { ColorStep, ColorSteps, ContrastLimit } from '@/libs/colors/types';
import { getForegroundOn } from '../getForegroundOn';

export const getTentativeColors = (base: ColorStep, steps: ColorSteps, config: ContrastLimit) => {
  const background = { color: '#ffffff', weight: 0 };
  return {
    backgroundTentative: background,
    foregroundTentative: getForegroundOn(background, base, steps, config),
  };
};
