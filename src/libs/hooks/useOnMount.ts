/*
 * Runs the first render's callback after mounting; later callbacks are ignored.
 */
import { type EffectCallback, useEffect, useRef } from 'react';

export const useOnMount = (callback: EffectCallback) => {
  const firstCallback = useRef(callback);
  useEffect(() => firstCallback.current(), []);
};
