import { type KeyboardEvent, type RefObject, useLayoutEffect, useRef } from 'react';

const FOCUSABLE = ':is(input, textarea, button):not([tabindex="-1"])';

/**
 * Keeps Tab among the fields and buttons that a dialog was mounted with, and marks the page's body
 * while there is a dialog. One that is mounted closed does neither.
 */
export const useModalFocus = (root: RefObject<HTMLElement | null>, focusFirstEl: boolean) => {
  const ends = useRef<{ first: HTMLElement; last: HTMLElement }>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what it is mounted with counts
  useLayoutEffect(() => {
    if (root.current) {
      const elements = [...root.current.querySelectorAll<HTMLElement>(FOCUSABLE)];
      const [first, last] = [elements[0], elements.at(-1)];
      if (first && last) {
        ends.current = { first, last };
        if (focusFirstEl) first.focus();
      }
      document.body.classList.add('modal-open');
    }
    return () => {
      ends.current = undefined;
      // This dialog is still among them, if it is open.
      if (document.querySelectorAll('.tavro-ui-modal').length < 2) {
        document.body.classList.remove('modal-open');
      }
    };
  }, []);

  return (event: KeyboardEvent) => {
    if (event.key !== 'Tab' || !ends.current) return;
    const { first, last } = ends.current;
    const [end, next] = event.shiftKey ? [first, last] : [last, first];
    if (document.activeElement !== end) return;
    next.focus();
    event.preventDefault();
  };
};
