import { useCallback, useEffect, useRef, useState } from 'react';
import type { SnackbarEntry, SnackbarId } from './SnackbarOptions';

const AUTO_CLOSE_MS = 3000;
/** The snackbar is gone before it has faded out whole. */
const REMOVAL_DELAY_MS = 125;

type Props = Pick<SnackbarEntry, 'id' | 'persist' | 'autoCloseMs' | 'triggerClose'> & {
  index: number;
  onClose: (id: SnackbarId) => void;
};

/** Closes a snackbar when its time is over, when the queue asks for it, and by `close`. */
export const useClosing = ({
  id,
  index,
  persist,
  autoCloseMs = AUTO_CLOSE_MS,
  triggerClose,
  onClose,
}: Props) => {
  const [isClosing, setIsClosing] = useState(false);
  const removal = useRef<ReturnType<typeof setTimeout>>(undefined);

  const close = useCallback(() => {
    setIsClosing(true);
    removal.current ??= setTimeout(() => onClose(id), REMOVAL_DELAY_MS);
  }, [id, onClose]);

  // A late removal would take away the next snackbar of the same id.
  useEffect(
    () => () => {
      clearTimeout(removal.current);
      removal.current = undefined;
    },
    [],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new place in the stack starts it over
  useEffect(() => {
    if (persist) return;
    const timer = setTimeout(close, autoCloseMs);
    return () => clearTimeout(timer);
  }, [close, persist, index, autoCloseMs]);

  useEffect(() => {
    if (triggerClose) close();
  }, [triggerClose, close]);

  return { isClosing, close };
};
