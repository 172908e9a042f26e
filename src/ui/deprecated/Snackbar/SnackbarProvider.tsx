import { type ReactNode, useState, useSyncExternalStore } from 'react';
import { createPortal } from 'react-dom';
import { createSnackbarQueue } from './createSnackbarQueue';
import { Snackbar } from './Snackbar';
import { SnackbarContext } from './SnackbarContext';

export { SnackbarContext };

type Queue = ReturnType<typeof createSnackbarQueue>;

const SnackbarStack = ({ queue }: { queue: Queue }) => {
  const entries = useSyncExternalStore(queue.subscribe, queue.getEntries);
  return createPortal(
    entries.map((entry, index) => (
      <Snackbar key={entry.id} {...entry} index={index} onClose={queue.remove} />
    )),
    document.body,
  );
};

type Props = {
  /** Whether what tells is; else its notices wait. */
  isInSight?: boolean;
  children?: ReactNode;
};

/** Owns the short notices of all that is drawn inside it, and shows them above the page. */
export const SnackbarProvider = ({ isInSight = true, children }: Props) => {
  const [queue] = useState(createSnackbarQueue);
  return (
    <SnackbarContext value={queue.operations}>
      {children}
      {isInSight && <SnackbarStack queue={queue} />}
    </SnackbarContext>
  );
};
