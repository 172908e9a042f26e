import { useRef } from 'react';
import { isInSight } from '../lib/isInSight';

/** The value as the person saw it last: nothing is drawn anew for a window that `restOutOfSight`. */
export const useInSight = <Value>(value: Value): Value => {
  const shown = useRef(value);
  if (isInSight()) shown.current = value;
  return shown.current;
};
