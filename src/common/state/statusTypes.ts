/*
 * Keeps status types under numeric keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { StatusType } from '@/libs/types/statusType';

export type StatusTypesState = {
  statusTypes: Record<number, StatusType>;
  loadState: LoadState;
};
