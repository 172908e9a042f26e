import type { RefObject } from 'react';
import { useFocusHeir } from '../../hooks/useFocusHeir';
import type { TimerItem } from './SingleDayItem';

/**
 * A card makes way for that of a new entry as its timer starts, or goes with its last entry. The
 * focus goes on to the card in the drawer, else to the day's title, where a further press on Enter
 * starts nothing.
 */
export const useFocusOnCards = (
  column: RefObject<HTMLElement | null>,
  focusedTimer: TimerItem | null,
) => {
  const key = focusedTimer?.key;
  return useFocusHeir(() => {
    const card = key && `[data-tavroid="${CSS.escape(key)}"]:not([inert] *) button`;
    const find = (selector: string) => column.current?.querySelector<HTMLElement>(selector);
    return (card && find(card)) || find('button');
  }, key);
};
