/*
 * Runs the first render's callback in the layout phase of mounting; later callbacks are ignored.
 */
import { type EffectCallback, useLayoutEffect, useRef } from 'react';

export const useLayoutEffectOnMount = (callback: EffectCallback) => {
  const firstCallback = useRef(callback);
  useLayoutEffect(() => firstCallback.current(), []);
};
