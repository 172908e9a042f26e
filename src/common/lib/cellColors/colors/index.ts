import type { ColorStep, ColorSteps, ContrastLimit } from '@/libs/colors/types';
import type { TaskCellColors } from '../types';
import { getCompletedColors } from './completed/completedColors';
import { getLockedLoggedColors } from './lockedLogged/lockedLoggedColors';
import { getTaskColors } from './task/taskColors';
import { getTentativeColors } from './tentative/tentativeColors';
import { getUnloggedColors } from './unlogged/unloggedColors';

export const getCellColors = (
  base: ColorStep,
  steps: ColorSteps,
  config: ContrastLimit,
): TaskCellColors => ({
  ...getTaskColors(base, steps, config),
  ...getCompletedColors(base),
  ...getLockedLoggedColors(base, steps, config),
  ...getTentativeColors(base, steps, config),
  ...getUnloggedColors(base, steps, config),
});
