import { type RefObject, useEffect, useRef } from 'react';
import { throttle } from '@/libs/utils/throttle';

const EMPTY_REF: RefObject<Element | null> = { current: null };

type Options = { enabled?: boolean; wait?: number };

/** Tells the handler of size changes, at most one per `wait` ms. */
export const useResizeObserver = (
  elementRef: RefObject<Element | null> = EMPTY_REF,
  handler: (entry: ResizeObserverEntry) => void,
  { enabled = true, wait = 500 }: Options = {},
) => {
  const latestHandler = useRef(handler);
  useEffect(() => {
    latestHandler.current = handler;
  });

  useEffect(() => {
    const element = elementRef.current;
    if (!enabled || !element || !('ResizeObserver' in window)) return;

    let frame = 0;
    const notify = throttle(([entry]: ResizeObserverEntry[]) => {
      frame = requestAnimationFrame(() => entry && latestHandler.current(entry));
    }, wait);
    const observer = new ResizeObserver((entries) => notify(entries));
    observer.observe(element);

    return () => {
      observer.disconnect();
      notify.cancel();
      cancelAnimationFrame(frame);
    };
  }, [elementRef, enabled, wait]);
};
