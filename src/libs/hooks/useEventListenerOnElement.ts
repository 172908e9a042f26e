/*
 * Adds a listener to the referenced element after render and takes it off on unmounting or when an
 * input changes.
 */
import { type RefObject, useEffect } from 'react';

export const useEventListenerOnElement = (
  elementRef: RefObject<EventTarget | null>,
  eventName: string,
  listener: (event: Event) => void,
  listenerOptions?: AddEventListenerOptions | boolean,
  { disabled = false }: { disabled?: boolean } = {},
) => {
  useEffect(() => {
    const element = elementRef.current;
    if (disabled || !element) return;
    element.addEventListener(eventName, listener, listenerOptions);
    // Removal needs the same function and capture setting. A listener written inline is therefore
    // replaced on each render.
    return () => element.removeEventListener(eventName, listener, listenerOptions);
  }, [elementRef, eventName, listener, listenerOptions, disabled]);
};
