import type { ReactNode } from 'react';
import { createListeners } from '@/libs/utils/createListeners';
import IconWarningTriangle from '../Kestova/Icons/Icon/IconWarningTriangle';
import type { SnackbarEntry, SnackbarId, SnackbarOptions } from './SnackbarOptions';

let lastId = 0;

/** The time, or the next free number where two come in one millisecond. */
const createId = () => {
  lastId = Math.max(lastId + 1, Date.now());
  return lastId;
};

/** The snackbars of one provider, and the operations on them; each applies at once. */
export const createSnackbarQueue = () => {
  let entries: readonly SnackbarEntry[] = [];
  const { subscribe, tell } = createListeners();

  const replace = (newEntries: readonly SnackbarEntry[]) => {
    entries = newEntries;
    tell();
  };

  /** Tells whether there is such an entry. */
  const change = (id: SnackbarId, changes: Partial<SnackbarEntry>) => {
    if (!entries.some((entry) => entry.id === id)) return false;
    replace(entries.map((entry) => (entry.id === id ? { ...entry, ...changes } : entry)));
    return true;
  };

  /** Gives the id of an added snackbar, and nothing when one was changed. */
  const showSnackbar = (message: ReactNode, options?: SnackbarOptions): SnackbarId | undefined => {
    if (options?.id && change(options.id, { ...options, id: options.id, message })) return;
    const id = options?.id || createId();
    replace([...entries, { ...options, id, message }]);
    return id;
  };

  /** Never adds a snackbar. */
  const updateSnackbar = (message: ReactNode, options?: SnackbarOptions) => {
    if (options?.id) change(options.id, { ...options, id: options.id, message });
  };

  const closeSnackbar = (id: SnackbarId) => {
    change(id, { triggerClose: true });
  };

  const showError = (message: ReactNode, options?: SnackbarOptions) => {
    showSnackbar(message, {
      className: 'error',
      iconLeft: IconWarningTriangle,
      showClose: true,
      ...options,
    });
  };

  return {
    operations: { showSnackbar, updateSnackbar, closeSnackbar, showError },
    getEntries: () => entries,
    subscribe,
    remove: (id: SnackbarId) => {
      if (entries.some((entry) => entry.id === id)) {
        replace(entries.filter((entry) => entry.id !== id));
      }
    },
  };
};

export type SnackbarOperations = ReturnType<typeof createSnackbarQueue>['operations'];
