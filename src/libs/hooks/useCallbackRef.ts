import { useCallback, useLayoutEffect, useRef } from 'react';

/** A function that never changes and calls the callback of the latest render. */
export const useCallbackRef = <A extends unknown[], R>(callback?: (...args: A) => R) => {
  const latestCallback = useRef(callback);
  useLayoutEffect(() => {
    latestCallback.current = callback;
  });
  return useCallback((...args: A) => latestCallback.current?.(...args), []);
};
