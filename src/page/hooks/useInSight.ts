import { useRef } from 'react';

/** The value as the person saw it last: nothing is drawn anew for a window that `restOutOfSight`. */
export const useInSight = <Value>(value: Value): Value => {
  const shown = useRef(value);
  if (!document.documentElement.hasAttribute('data-resting')) shown.current = value;
  return shown.current;
};
