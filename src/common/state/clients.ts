/*
 * Keeps clients under numeric keys, beside their load state.
 */
import type { Client } from '@/libs/types/client';
import type { LoadState } from '@/libs/types/loadState';

export type ClientsState = {
  clients: Record<number, Client>;
  loadState: LoadState;
};
