import type { Phase, RawPhase } from '@/libs/types/phase';
import type {
  PHASES_BULK_UPDATED,
  PHASES_DELETED,
  PHASES_LOAD_FAILED,
  PHASES_LOAD_FINISH,
  PHASES_LOAD_START,
  PHASES_UPDATED,
  SHIFT_PHASE_TIMELINE,
} from './actionTypes';

export type PhasesLoadFinishAction = {
  type: typeof PHASES_LOAD_FINISH;
  /** Null or absent for a list that wasn't asked for. */
  phases?: RawPhase[] | null;
  archivedPhases?: RawPhase[] | null;
  /** Whether each list that came holds all there are, so that others are archived or gone. */
  isWhole?: boolean;
};

export type PhasesUpdatedAction = {
  type: typeof PHASES_UPDATED;
  phases: RawPhase[];
  /** The stored phases before an edit. Tasks follow a change only when they are given. */
  prevPhases?: (Phase | undefined)[];
  phaseIds?: number[];
  isLiveUpdate?: boolean;
};

export type PhasesDeletedAction = {
  type: typeof PHASES_DELETED;
  phaseIds: (number | string)[];
  isLiveUpdate?: boolean;
};

export type PhasesBulkUpdatedAction = {
  type: typeof PHASES_BULK_UPDATED;
  result?: RawPhase[] | null;
  isLiveUpdate?: boolean;
};

export type PhaseTimelineShiftedAction = {
  type: typeof SHIFT_PHASE_TIMELINE;
  newPhase: Phase;
  /** The phase before the move. */
  originalEntity?: Phase;
};

export type PhasesAction =
  | { type: typeof PHASES_LOAD_START }
  | { type: typeof PHASES_LOAD_FAILED }
  | PhasesLoadFinishAction
  | PhasesUpdatedAction
  | PhasesDeletedAction
  | PhasesBulkUpdatedAction
  | PhaseTimelineShiftedAction;
