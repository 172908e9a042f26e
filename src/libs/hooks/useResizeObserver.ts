/*
 * Watches one element and passes its size notices through a throttle and an animation frame to the
 * latest handler. A new handler does not restart the observer.
 */
import { type RefObject, useEffect } from 'react';
import { throttle } from '@/libs/utils/throttle';
import { useCallbackRef } from './useCallbackRef';

/**
 * Shared by all calls, since a new default object per render would restart the effect.
 */
const EMPTY_REF: RefObject<Element | null> = { current: null };

type Options = { enabled?: boolean; wait?: number };

/** Tells the handler of size changes, at most one per `wait` ms. */
export const useResizeObserver = (
  elementRef: RefObject<Element | null> = EMPTY_REF,
  handler: (entry: ResizeObserverEntry) => void,
  { enabled = true, wait = 500 }: Options = {},
) => {
  const handleEntry = useCallbackRef(handler);

  useEffect(() => {
    const element = elementRef.current;
    if (!enabled || !element || !('ResizeObserver' in window)) return;

    let isObserving = true;
    const notify = throttle(([entry]: ResizeObserverEntry[]) => {
      // Cancelling the throttle does not stop a frame already requested, so the flag is checked
      // when the frame runs.
      requestAnimationFrame(() => isObserving && entry && handleEntry(entry));
    }, wait);
    const observer = new ResizeObserver((entries) => notify(entries));
    observer.observe(element);

    return () => {
      isObserving = false;
      observer.disconnect();
      notify.cancel();
    };
  }, [elementRef, enabled, wait, handleEntry]);
};
