/*
 * Joins two refs, each a function, an object or absent, into one callback ref. It changes when
 * either ref does, and React then detaches the old one and attaches the new.
 */
import { type Ref, useCallback } from 'react';
import { noop } from '@/libs/utils/noop';

type ElementRef<T> = Ref<T> | undefined;

const attach = <T>(ref: ElementRef<T>, element: T | null): (() => void) => {
  if (typeof ref === 'function') {
    const cleanUp = ref(element);
    // A function ref without a clean-up expects a call with null instead.
    return typeof cleanUp === 'function' ? cleanUp : () => ref(null);
  }
  if (!ref) return noop;
  ref.current = element;
  return () => {
    ref.current = null;
  };
};

/** One reference that hands its element to both: the owner's and the component's own. */
export const useCombinedRefs = <T>([given, own]: readonly [ElementRef<T>, ElementRef<T>]) =>
  useCallback(
    (element: T | null) => {
      const detachments = [attach(given, element), attach(own, element)];
      // Given a clean-up, React runs it on removal rather than calling the ref with null.
      return () => {
        for (const detach of detachments) detach();
      };
    },
    [given, own],
  );
