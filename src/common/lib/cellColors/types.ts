import type { ColorStep, ColorSteps, ColorTone } from '@/libs/colors/types';

type Foreground = ColorStep | ColorTone;

/** A background and a readable text colour for each state of an item. */
export type TaskCellColors = {
  background: ColorStep;
  foreground: Foreground;
  backgroundCompleted: { color: string };
  foregroundCompleted: ColorTone;
  backgroundLockedLogged: ColorStep;
  foregroundLockedLogged: Foreground;
  backgroundTentative: { color: string; weight: number };
  foregroundTentative: Foreground;
  backgroundUnlogged: ColorStep;
  foregroundUnlogged: Foreground;
};

/** All that is calculated from one colour; empty when it is missing or unreadable. */
export type CellColorsData = {
  steps: ColorSteps;
  cellColors: { task?: TaskCellColors };
};
