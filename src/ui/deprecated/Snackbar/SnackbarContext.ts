/*
 * Carries the snackbar operations down the tree; `null` means no provider.
 */
import { createContext } from 'react';
import type { SnackbarOperations } from './createSnackbarQueue';

export const SnackbarContext = createContext<SnackbarOperations | null>(null);
