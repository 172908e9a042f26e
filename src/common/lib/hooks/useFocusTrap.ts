import { type RefObject, useEffect } from 'react';
import { useReferencedElement } from '@/libs/hooks/useReferencedElement';

/** What is disabled or hidden from the Tab key can't be an end of the round. */
const isInTabOrder = (element: HTMLElement) =>
  element.tabIndex >= 0 && !element.matches(':disabled');

/** While enabled, keeps the Tab key going round the matching elements that stood there at first. */
export const useFocusTrap = (
  parentElementRef: RefObject<HTMLElement | null>,
  selector: string,
  enabled: boolean,
): void => {
  const parent = useReferencedElement(parentElementRef);

  useEffect(() => {
    if (!parent || !enabled) return;
    const elements = [...parent.querySelectorAll<HTMLElement>(selector)];

    const turnRound = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const stops = elements.filter(isInTabOrder);
      const edge = stops.at(event.shiftKey ? 0 : -1);
      const target = stops.at(event.shiftKey ? -1 : 0);
      if (!target || document.activeElement !== edge) return;
      event.preventDefault();
      target.focus();
      if (target instanceof HTMLInputElement) target.select();
    };
    parent.addEventListener('keydown', turnRound);
    return () => parent.removeEventListener('keydown', turnRound);
  }, [parent, selector, enabled]);
};
