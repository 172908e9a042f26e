/*
 * Shares one set of print listeners, and the isPrinting state they drive, with all that is inside
 * the provider.
 */
import { createContext, type ReactNode, useMemo } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { type PrintContextValue, usePrintListeners } from './usePrintListeners';

export { usePrintListeners };

type ProviderProps = { children?: ReactNode; overrides?: Partial<PrintContextValue> };

export const PrintContext = createContext<PrintContextValue | null>(null);

export const PrintContextProvider = ({ children, overrides }: ProviderProps) => {
  const { isPrinting, requestPrint } = usePrintListeners();
  // Pass overrides with a stable identity; an object made anew in each render would defeat the
  // memo and re-render the consumers.
  const value = useMemo(
    () => ({ isPrinting, requestPrint, ...overrides }),
    [isPrinting, requestPrint, overrides],
  );
  return <PrintContext value={value}>{children}</PrintContext>;
};

export const usePrintContext = (): PrintContextValue =>
  useSafeContext(PrintContext, 'PrintContext');
