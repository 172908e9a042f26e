import { type RefObject, useEffect } from 'react';

type Press = (MouseEvent | TouchEvent) & {
  sourceCapabilities?: { firesTouchEvents: boolean } | null;
};

/** Calls `handler` when a press begins outside the elements of all `refs`. */
export const useOnClickOutside = (
  handler: (event: MouseEvent | TouchEvent) => void,
  refs: RefObject<Element | null>[],
  enabled = true,
) => {
  // After every render, so that the newest handler and references count.
  useEffect(() => {
    if (!enabled) return;

    const handlePress = (event: Press) => {
      // The browser makes a mouse press of every tap, which has been reported by then.
      if (event.type === 'mousedown' && event.sourceCapabilities?.firesTouchEvents) return;
      // The path still knows what the press itself has taken off the page.
      const pressed = event.composedPath();
      if (refs.some(({ current }) => current && pressed.includes(current))) return;
      handler(event);
    };

    document.addEventListener('mousedown', handlePress);
    document.addEventListener('touchstart', handlePress);
    return () => {
      document.removeEventListener('mousedown', handlePress);
      document.removeEventListener('touchstart', handlePress);
    };
  });
};
