import { type RefObject, useEffect, useLayoutEffect } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useFocusReturn } from '@/ui/helpers/useFocusReturn';

const STOPS = 'a[href], button, input, select, textarea, summary, [contenteditable], [tabindex]';

const findStops = (root: HTMLElement) => {
  const chosen = [...root.querySelectorAll<HTMLInputElement>('[type="radio"]:checked')];
  // Tab comes to the chosen one alone.
  const isPassedOver = (each: HTMLElement) =>
    each.matches('[type="radio"]:not(:checked)') &&
    chosen.some(({ name }) => name === each.getAttribute('name'));
  return [...root.querySelectorAll<HTMLElement>(STOPS)].filter(
    (each) =>
      each.tabIndex >= 0 &&
      !each.matches(':disabled') &&
      !isPassedOver(each) &&
      each.checkVisibility(),
  );
};

let numOpen = 0;

/**
 * Keeps the focus in an open dialog, since keys would press what lies unseen beneath, and marks the
 * page's body while there is one.
 */
export const useModalFocus = (
  rootRef: RefObject<HTMLElement | null>,
  isOpen: boolean,
  focusFirstEl: boolean,
  isTopmost: () => boolean,
) => {
  useFocusReturn(isOpen);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useLayoutEffect(() => {
    const root = rootRef.current;
    if (!isOpen || !root) return;
    const isField = (each: Element) => each.matches('input, textarea, button');
    if (focusFirstEl) findStops(root).find(isField)?.focus();
    if (!root.contains(document.activeElement)) root.focus({ preventScroll: true });

    numOpen += 1;
    document.body.classList.add('modal-open');
    return () => {
      numOpen -= 1;
      if (numOpen === 0) document.body.classList.remove('modal-open');
    };
  }, [isOpen]);

  const turnRound = useCallbackRef((event: KeyboardEvent) => {
    const root = rootRef.current;
    if (event.key !== 'Tab' || event.defaultPrevented || !root || !isTopmost()) return;
    const stops = findStops(root);
    const { activeElement } = document;
    const isAtEdge = activeElement === (stops.at(event.shiftKey ? 0 : -1) ?? root);
    const isBefore = activeElement === root && event.shiftKey;
    if (root.contains(activeElement) && !isAtEdge && !isBefore) return;
    event.preventDefault();
    stops.at(event.shiftKey ? -1 : 0)?.focus();
  });

  // The kit's buttons drop the focus when they are pressed: the key is heard wherever it is.
  useEffect(() => {
    if (!isOpen) return;
    window.addEventListener('keydown', turnRound);
    return () => window.removeEventListener('keydown', turnRound);
  }, [isOpen, turnRound]);
};
