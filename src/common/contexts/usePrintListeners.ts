import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { print } from '../lib/print';

export type PrintContextValue = {
  /** Whether the page is to be laid out for printing. */
  isPrinting: boolean;
  /** Prints once the page has taken on its print layout. */
  requestPrint: () => void;
};

export const usePrintListeners = (): PrintContextValue => {
  const [isPrinting, setIsPrinting] = useState(false);
  const [isPrintPending, setIsPrintPending] = useState(false);

  const requestPrint = useCallback(() => {
    setIsPrintPending(true);
    setIsPrinting(true);
  }, []);

  useEffect(() => {
    const printOnShortcut = (event: KeyboardEvent) => {
      if (event.key !== 'p' || !(event.ctrlKey || event.metaKey)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      requestPrint();
    };
    // While the event goes down, so that no element's own listener comes first.
    document.addEventListener('keydown', printOnShortcut, true);
    return () => document.removeEventListener('keydown', printOnShortcut, true);
  }, [requestPrint]);

  // Earlier than the effects of all that is inside, whose own listeners then find the print layout.
  useLayoutEffect(() => {
    // The browser takes its picture of the page as soon as the event's listeners are done.
    const startPrinting = () => flushSync(() => setIsPrinting(true));
    const stopPrinting = () => setIsPrinting(false);
    window.addEventListener('beforeprint', startPrinting);
    window.addEventListener('afterprint', stopPrinting);
    return () => {
      window.removeEventListener('beforeprint', startPrinting);
      window.removeEventListener('afterprint', stopPrinting);
    };
  }, []);

  useEffect(() => {
    if (!isPrintPending) return;
    const printNow = () => {
      setIsPrinting(false);
      setIsPrintPending(false);
      print();
    };
    // A page in which something always moves may never be idle.
    const callback = requestIdleCallback(printNow, { timeout: 1000 });
    return () => cancelIdleCallback(callback);
  }, [isPrintPending]);

  return { isPrinting, requestPrint };
};
