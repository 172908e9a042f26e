import { useState } from 'react';
import { getLoggedTimesRawMap, isFullLoggedTime } from '@/common/selectors/loggedTimes';
import { useAppSelectorStrict } from '@/common/store';
import type { TimerItem } from './SingleDayItem';

/** The item in the drawer, which follows what becomes of its entry in the store. */
export const useFocusedTimer = () => {
  const [focusedTimer, setFocusedTimer] = useState<TimerItem | null>(null);
  const loggedTimes = useAppSelectorStrict(getLoggedTimesRawMap);
  const stored = focusedTimer ? loggedTimes[focusedTimer.entity.logged_time_id] : undefined;
  if (focusedTimer && isFullLoggedTime(stored) && stored !== focusedTimer.entity) {
    setFocusedTimer({ ...focusedTimer, entity: stored });
  }
  return [focusedTimer, setFocusedTimer] as const;
};
