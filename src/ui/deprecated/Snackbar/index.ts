export { SnackbarProvider } from './SnackbarProvider';
export { useSnackbar } from './useSnackbar';
export { withSnackbar } from './withSnackbar';
