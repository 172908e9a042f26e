import { useEffect, useReducer } from 'react';

/** Draws the component anew every second while enabled. */
export const useEverySecond = (isEnabled: boolean) => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isEnabled) return;
    const ticking = setInterval(redraw, 1000);
    return () => clearInterval(ticking);
  }, [isEnabled]);
};
