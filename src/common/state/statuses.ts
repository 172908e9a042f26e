/*
 * Keeps statuses in a read-only map with string keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { Status } from '@/libs/types/status';

export type StatusesMap = Readonly<Record<string, Status>>;

export type StatusesState = {
  statuses: StatusesMap;
  loadState: LoadState;
};
