import { useSyncExternalStore } from 'react';

const subscribe = (listener: () => void) => {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
};

/** The entry that the address names, such as "button" in "/#button". */
export const useAddress = () => useSyncExternalStore(subscribe, () => location.hash.slice(1));
