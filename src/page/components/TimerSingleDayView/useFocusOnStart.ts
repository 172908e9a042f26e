import { type FocusEvent, useEffect, useRef } from 'react';
import type { TimerItem } from './SingleDayItem';

/**
 * A card makes way for that of a new entry as its timer starts, and the focus would go with it. Who
 * works by keyboard stays on the task: the new card comes into the drawer, and its first button gets
 * the focus. Spread the result on the day's element.
 */
export const useFocusOnStart = (focusedTimer: TimerItem | null) => {
  const day = useRef<HTMLDivElement>(null);
  const focused = useRef<Element>(undefined);

  useEffect(() => {
    const isLost = focused.current?.isConnected === false;
    if (!focusedTimer || !isLost || document.activeElement !== document.body) return;
    const card = day.current?.querySelector(`[data-tavroid="${CSS.escape(focusedTimer.key)}"]`);
    card?.querySelector('button')?.focus();
  }, [focusedTimer]);

  return {
    ref: day,
    onFocus: ({ target }: FocusEvent) => {
      focused.current = target.matches(':focus-visible') ? target : undefined;
    },
    // Not called for what is taken away.
    onBlur: () => {
      focused.current = undefined;
    },
  };
};
