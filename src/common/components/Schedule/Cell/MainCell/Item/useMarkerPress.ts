import { type MouseEvent, useRef } from 'react';

/** Hears a press and its release on one marker of a day, and keeps the press from the cell below. */
export const useMarkerPress = (onPress: (event: MouseEvent) => void) => {
  const isPressed = useRef(false);
  return {
    // The cell would begin a selection.
    onMouseDown: (event: MouseEvent) => {
      event.stopPropagation();
      if (event.button === 0) isPressed.current = true;
    },
    onMouseUp: (event: MouseEvent) => {
      if (!isPressed.current) return;
      isPressed.current = false;
      onPress(event);
    },
  };
};
