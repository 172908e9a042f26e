import type { Phase, RawPhase } from '@/libs/types/phase';
import type * as types from './actionTypes';

export type PhasesLoadFinishAction = {
  type: typeof types.PHASES_LOAD_FINISH;
  /** Null or absent for a list that wasn't asked for. */
  phases?: RawPhase[] | null;
  archivedPhases?: RawPhase[] | null;
  /** Whether each list that came holds all there are, so that others are archived or gone. */
  isWhole?: boolean;
};

export type PhasesUpdatedAction = {
  type: typeof types.PHASES_UPDATED;
  phases: RawPhase[];
  /** The stored phases before an edit. Tasks follow a change only when they are given. */
  prevPhases?: (Phase | undefined)[];
  phaseIds?: number[];
  isLiveUpdate?: boolean;
};

export type PhasesDeletedAction = {
  type: typeof types.PHASES_DELETED;
  phaseIds: (number | string)[];
  isLiveUpdate?: boolean;
};

export type PhasesBulkUpdatedAction = {
  type: typeof types.PHASES_BULK_UPDATED;
  result?: RawPhase[] | null;
  isLiveUpdate?: boolean;
};

export type PhaseTimelineShiftedAction = {
  type: typeof types.SHIFT_PHASE_TIMELINE;
  newPhase: Phase;
  /** The phase before the move. */
  originalEntity?: Phase;
};

export type PhasesAction =
  | { type: typeof types.PHASES_LOAD_START }
  | { type: typeof types.PHASES_LOAD_FAILED }
  | PhasesLoadFinishAction
  | PhasesUpdatedAction
  | PhasesDeletedAction
  | PhasesBulkUpdatedAction
  | PhaseTimelineShiftedAction;
