import { useContext, useEffect, useInsertionEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { ActiveElementContext } from '@/ui/deprecated/Tooltip/ActiveElementContext';

type FindHeir = () => Element | null | undefined;

/** The kit's buttons drop the focus when they are pressed. */
const findOpener = (lastFocused?: EventTarget | null) =>
  document.activeElement === document.body && lastFocused instanceof HTMLButtonElement
    ? lastFocused
    : document.activeElement;

/**
 * Gives the focus back to whatever had it when something opened, once that closes or goes; to its
 * heir when it is gone by then.
 */
export const useFocusReturn = (isOpen: boolean, findHeir?: FindHeir) => {
  const lastFocused = useContext(ActiveElementContext);
  const opener = useRef<Element>(null);
  const findLatestHeir = useCallbackRef(findHeir);

  // Earlier than any effect, with which the opened may take the focus.
  useInsertionEffect(() => {
    if (isOpen) opener.current = findOpener(lastFocused?.current);
  }, [isOpen, lastFocused]);

  useEffect(() => {
    if (!isOpen) return;
    return () => {
      const isThere = opener.current?.isConnected && opener.current !== document.body;
      const target = isThere ? opener.current : findLatestHeir();
      if (target instanceof HTMLElement) target.focus({ preventScroll: true });
    };
  }, [isOpen, findLatestHeir]);
};
