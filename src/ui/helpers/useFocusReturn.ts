import { useEffect, useLayoutEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { getOpenDialog } from './getOpenDialog';
import { useOpeners } from './useOpeners';

type FindHeir = () => Element | null | undefined;

/**
 * Gives the focus back to whatever had it when something opened, once that closes or goes. When it
 * is gone by then, its heir gets the focus, or who had opened what it stood in.
 */
export const useFocusReturn = (isOpen: boolean, findHeir?: FindHeir) => {
  const openers = useOpeners(isOpen);
  const focusedAtEnd = useRef<Element>(null);
  const findLatestHeir = useCallbackRef(findHeir);

  useLayoutEffect(() => {
    if (!isOpen) return;
    return () => {
      focusedAtEnd.current = document.activeElement;
    };
  }, [isOpen]);

  useEffect(() => {
    if (!isOpen) return;
    return () => {
      const { activeElement, body } = document;
      // What opened in its place has the focus.
      if (activeElement !== focusedAtEnd.current && activeElement !== body) return;
      const dialog = getOpenDialog();
      if (dialog?.contains(activeElement)) return;
      const [opener, ...earlier] = openers.current;
      const heirs = [opener, findLatestHeir(), ...earlier];
      // Not to what lies beneath a dialog.
      const reachable = heirs.filter((each) => !dialog || dialog.contains(each ?? null));
      for (const target of [...reachable, dialog]) {
        if (!(target instanceof HTMLElement) || target === body) continue;
        // What is gone, hidden or disabled doesn't take it.
        target.focus({ preventScroll: true });
        if (target === document.activeElement) return;
      }
    };
  }, [isOpen, openers, findLatestHeir]);
};
