/*
 * Measures the window after mounting and on each resize, either at once or when resizing has
 * paused for `debounceDelay` ms.
 */
import { useEffect, useState } from 'react';
import { debounce } from '@/libs/utils/debounce';

type WindowSize = { width?: number; height?: number };

/** The window's inner size; without values on the first render. */
export const useWindowSize = (debounced = false, debounceDelay = 0) => {
  const [size, setSize] = useState<WindowSize>({});

  useEffect(() => {
    const measure = () => setSize({ width: window.innerWidth, height: window.innerHeight });
    const measureLater = debounce(measure, debounceDelay);
    const listener = debounced ? measureLater : measure;

    // Not debounced, so the first size does not wait for the delay.
    measure();
    window.addEventListener('resize', listener);
    return () => {
      window.removeEventListener('resize', listener);
      // Without this a pending measurement would still set state after the clean-up.
      measureLater.cancel();
    };
  }, [debounced, debounceDelay]);

  return size;
};
