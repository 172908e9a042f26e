/*
 * Keeps one-offs in a read-only map with string keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { OneOff } from '@/libs/types/oneOff';

export type OneOffsState = {
  oneOffs: Readonly<Record<string, OneOff>>;
  loadState: LoadState;
};
