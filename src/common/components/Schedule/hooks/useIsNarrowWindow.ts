import { useSyncExternalStore } from 'react';
import { NARROW_WINDOW } from '../styles/layout';

const subscribe = (onChange: () => void) => {
  const query = matchMedia(NARROW_WINDOW);
  query.addEventListener('change', onChange);
  return () => query.removeEventListener('change', onChange);
};

const read = () => matchMedia(NARROW_WINDOW).matches;

/** Whether the side column is only as wide as a face. */
export const useIsNarrowWindow = (): boolean => useSyncExternalStore(subscribe, read);
