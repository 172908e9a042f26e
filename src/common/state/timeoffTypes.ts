/*
 * Keeps time off types under numeric keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { TimeoffType } from '@/libs/types/timeoffType';

export type TimeoffTypesState = {
  timeoffTypes: Record<number, TimeoffType>;
  loadState: LoadState;
};
