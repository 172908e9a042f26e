import { Tooltip } from 'radix-ui';
import { type ReactNode, useEffect, useRef } from 'react';
import { ActiveElementContext } from './ActiveElementContext';

/** Stands once around the whole page; every text tooltip needs it above itself. */
export const TooltipProvider = ({ children }: { children?: ReactNode }) => {
  const activeElement = useRef<EventTarget | null>(null);

  useEffect(() => {
    // On the window, so that a trigger still finds the element before itself in the record.
    const remember = ({ target }: FocusEvent) => {
      activeElement.current = target;
    };
    window.addEventListener('focusin', remember);
    return () => window.removeEventListener('focusin', remember);
  }, []);

  return (
    <ActiveElementContext value={activeElement}>
      <Tooltip.Provider>{children}</Tooltip.Provider>
    </ActiveElementContext>
  );
};
