import { type FocusEvent, useLayoutEffect, useRef } from 'react';

/**
 * Who works by keyboard keeps their place when what has the focus is taken away: the heir gets it.
 * If nobody has moved on by the time `claim` changes, a new heir does. Spread the result on the
 * element around.
 */
export const useFocusHeir = (findHeir: () => HTMLElement | null | undefined, claim?: string) => {
  const focused = useRef<Element>(undefined);
  const last = useRef<{ heir: Element; claim?: string }>(undefined);

  // With every drawing, each of which may take something away, and before the next key is pressed.
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    const isLost = focused.current && activeElement === body;
    const isClaimed = last.current?.heir === activeElement && last.current.claim !== claim;
    const heir = isLost || isClaimed ? findHeir() : undefined;
    if (!heir) return;
    // The heir may stand elsewhere, and what is lost is inherited once.
    focused.current = undefined;
    heir.focus();
    last.current = { heir, claim };
  });

  return {
    onFocus: ({ target }: FocusEvent) => {
      focused.current = target.matches(':focus-visible') ? target : undefined;
    },
    // Not called for what is taken away.
    onBlur: () => {
      focused.current = undefined;
      last.current = undefined;
    },
  };
};
