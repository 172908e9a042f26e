import { useLayoutEffect, useState } from 'react';
import { logEvent } from '@/libs/web/analytics/analytics';
import type { TimerItem } from './SingleDayItem';

type DrawerState = 'HIDDEN' | 'COLLAPSED' | 'EXTENDED';

type Inputs = {
  item: TimerItem | null | undefined;
  /** The item's project is still there. */
  isProjectKnown: boolean;
  activeDayHasTasks: boolean;
  isOnboardingCompleted: boolean;
  /** Whatever happens, the drawer stays as it is. */
  isHeld: boolean;
};

/** The state that the drawer can't but have. */
const settle = (state: DrawerState, inputs: Omit<Inputs, 'isHeld'>): DrawerState => {
  const { item, isProjectKnown, activeDayHasTasks, isOnboardingCompleted } = inputs;
  const hasContent = item ? isProjectKnown : activeDayHasTasks;
  if (!hasContent) return 'HIDDEN';
  if (state === 'HIDDEN') return isOnboardingCompleted ? 'COLLAPSED' : 'HIDDEN';
  return state;
};

export const useDrawerState = ({ isHeld, ...inputs }: Inputs) => {
  const { item, activeDayHasTasks, isOnboardingCompleted } = inputs;
  const [uiState, setUiState] = useState<DrawerState>(
    item || (activeDayHasTasks && isOnboardingCompleted) ? 'COLLAPSED' : 'HIDDEN',
  );

  // Without an item there is nothing to extend.
  const settled = settle(!item && uiState === 'EXTENDED' ? 'HIDDEN' : uiState, inputs);
  if (!isHeld && settled !== uiState) setUiState(settled);

  useLayoutEffect(() => {
    if (!item?._shouldBeExtended) return;
    item._shouldBeExtended = false;
    if (uiState === 'EXTENDED') return;
    setUiState('EXTENDED');
    logEvent('DRAWER_EXTENDED');
  }, [item, uiState]);

  const toggle = () => {
    if (!item || isHeld) return;
    if (uiState === 'COLLAPSED') logEvent('DRAWER_EXTENDED');
    setUiState(uiState === 'EXTENDED' ? 'COLLAPSED' : 'EXTENDED');
  };

  return { uiState, toggle };
};
