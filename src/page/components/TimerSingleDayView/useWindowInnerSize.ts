import { useSyncExternalStore } from 'react';

const listen = (onResize: () => void) => {
  window.addEventListener('resize', onResize);
  return () => window.removeEventListener('resize', onResize);
};

/** In px, from the first render on. */
export const useWindowInnerSize = () => ({
  innerWidth: useSyncExternalStore(listen, () => window.innerWidth),
  innerHeight: useSyncExternalStore(listen, () => window.innerHeight),
});
