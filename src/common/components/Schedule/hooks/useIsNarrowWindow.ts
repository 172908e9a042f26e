import { useSyncExternalStore } from 'react';
import { NARROW_WINDOW } from '../styles/layout';

/** One for all who ask: making it for each drawing would cost more than the answer. */
let query: MediaQueryList | undefined;
const getQuery = () => {
  query ??= matchMedia(NARROW_WINDOW);
  return query;
};

const subscribe = (onChange: () => void) => {
  getQuery().addEventListener('change', onChange);
  return () => getQuery().removeEventListener('change', onChange);
};

const read = () => getQuery().matches;

/** Whether the side column is only as wide as a face. */
export const useIsNarrowWindow = (): boolean => useSyncExternalStore(subscribe, read);
