import { useContext } from 'react';
import { SnackbarContext } from './SnackbarContext';

/** Always the same operations, so that nobody is drawn again when snackbars come and go. */
export const useSnackbar = () => {
  const operations = useContext(SnackbarContext);
  if (!operations) throw new Error('useSnackbar must be used in a SnackbarProvider');
  return operations;
};
