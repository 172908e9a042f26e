import { useContext, useEffect, useInsertionEffect, useRef } from 'react';
import { ActiveElementContext } from '@/ui/deprecated/Tooltip/ActiveElementContext';

type Trail = readonly (Element | null)[];

/** One for each thing that is open, the latest last. */
const trails: Trail[] = [];

/** The kit's buttons drop the focus when they are pressed. */
const findOpener = (lastFocused?: EventTarget | null) =>
  document.activeElement === document.body && lastFocused instanceof HTMLButtonElement
    ? lastFocused
    : document.activeElement;

/**
 * What had the focus when something opened, then what had it when that opened, and so on: a menu's
 * item goes with its menu, and a dialog may give way to the next.
 */
export const useOpeners = (isOpen = true) => {
  const lastFocused = useContext(ActiveElementContext);
  const openers = useRef<Trail>([]);

  // Earlier than any effect, with which the opened may take the focus.
  useInsertionEffect(() => {
    if (!isOpen) return;
    openers.current = [findOpener(lastFocused?.current), ...(trails.at(-1) ?? [])];
    trails.push(openers.current);
  }, [isOpen, lastFocused]);

  // Later than what opens in its place.
  useEffect(() => {
    if (!isOpen) return;
    const trail = openers.current;
    return () => {
      trails.splice(trails.indexOf(trail), 1);
    };
  }, [isOpen]);

  return openers;
};
