import { type DependencyList, useCallback, useRef } from 'react';

/**
 * Calls once, `delay` ms after the last call of a burst. A new callback is taken up only when one
 * of the dependencies changes, and a waiting call outlives its component.
 */
export const useDebouncedCallback = <A extends unknown[]>(
  callback: (...args: A) => void,
  delay: number,
  dependencies: DependencyList = [],
) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
  const callbackInUse = useCallback(callback, dependencies);

  return useCallback(
    (...args: A) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => callbackInUse(...args), delay);
    },
    [callbackInUse, delay],
  );
};
