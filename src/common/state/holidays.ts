/*
 * Keeps holidays under numeric keys, beside their load state.
 */
import type { Holiday } from '@/libs/types/holiday';
import type { LoadState } from '@/libs/types/loadState';

export type HolidaysState = {
  holidays: Record<number, Holiday>;
  loadState: LoadState;
};
