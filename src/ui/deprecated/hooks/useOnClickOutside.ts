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
      // Whoever can't reach them isn't turning away from them.
      if (refs.some(({ current }) => current?.closest('[inert]'))) return;
      handler(event);
    };

    // On the way down, since cards keep their presses to themselves.
    document.addEventListener('mousedown', handlePress, true);
    document.addEventListener('touchstart', handlePress, true);
    return () => {
      document.removeEventListener('mousedown', handlePress, true);
      document.removeEventListener('touchstart', handlePress, true);
    };
  });
};
