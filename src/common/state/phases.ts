/*
 * Keeps phases under string keys, with a separate flag for archived ones.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { Phase } from '@/libs/types/phase';

export type PhasesState = {
  phases: Record<string, Phase>;
  loadState: LoadState;
  archivedPhasesLoaded: boolean;
};
