import { type RefObject, useEffect } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

/** Gives the element other styles for as long as the page is being printed. */
export const usePrintStylesOverride = <PrintedElement extends Element>(
  ref: RefObject<PrintedElement | null>,
  applyStyle: (element: PrintedElement) => void,
  removeStyle: (element: PrintedElement) => void,
): void => {
  const apply = useCallbackRef(() => {
    if (ref.current) applyStyle(ref.current);
  });
  const remove = useCallbackRef(() => {
    if (ref.current) removeStyle(ref.current);
  });

  useEffect(() => {
    window.addEventListener('beforeprint', apply);
    window.addEventListener('afterprint', remove);
    return () => {
      window.removeEventListener('beforeprint', apply);
      window.removeEventListener('afterprint', remove);
    };
  }, [apply, remove]);
};
