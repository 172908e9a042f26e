import type { ColorStep, ColorSteps, ColorTone, ContrastLimit } from '@/libs/colors/types';
import { getIsAPCALevelCompliant } from '@/libs/colors/utils/apca/getIsApcaLevelCompliant';
import { getContrast } from '@/libs/colors/utils/getContrast';
import { getContrastingColorStep } from '@/libs/colors/utils/getContrastingColorStep';

/** The base colour itself where it can be read, else the mildest step that can. */
export const getForegroundOn = (
  background: Pick<ColorStep, 'color'>,
  base: ColorStep,
  steps: ColorSteps,
  config: ContrastLimit,
): ColorStep | ColorTone => {
  const contrast = getContrast(background.color, base.color);
  return getIsAPCALevelCompliant(contrast.levelLc)
    ? { ...base, ...contrast }
    : getContrastingColorStep(background, steps, config);
};
