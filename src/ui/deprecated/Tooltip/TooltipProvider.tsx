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

  useEffect(() => {
    // As when another one opens: the primitive waits for the pointer to move on, in this window.
    const closeAll = () => document.dispatchEvent(new CustomEvent('tooltip.open'));
    document.documentElement.addEventListener('mouseleave', closeAll);
    return () => document.documentElement.removeEventListener('mouseleave', closeAll);
  }, []);

  return (
    <ActiveElementContext value={activeElement}>
      <Tooltip.Provider>{children}</Tooltip.Provider>
    </ActiveElementContext>
  );
};
