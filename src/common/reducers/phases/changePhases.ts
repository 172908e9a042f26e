/*
 * Stores, patches and removes phases by id or by project, with withPhases at the end of each path
 * to copy the state only if the map of phases is a new one.
 */
import type { Phase } from '@/libs/types/phase';
import { keyBy } from '../../lib/keyBy';
import { getRecords, keepRecords } from '../../lib/records/recordMap';
import { storeRecords } from '../../lib/records/storeRecords';
import type { PhasesState } from '../../state/phases';
import { isOfProjects } from '../projects/isOfProjects';

type Id = number | string;

const withPhases = (state: PhasesState, phases: PhasesState['phases']): PhasesState =>
  phases === state.phases ? state : { ...state, phases };

/** The same state when it already holds equal phases. */
export const storePhases = (state: PhasesState, phases: readonly Phase[]): PhasesState =>
  withPhases(state, storeRecords(state.phases, keyBy(phases, 'phase_id')));

export const patchPhasesOfProjects = (
  state: PhasesState,
  projectIds: readonly Id[],
  fields: Partial<Phase>,
): PhasesState => {
  // Spares copying the phases when there is nothing to set.
  if (Object.keys(fields).length === 0) return state;
  const phases = getRecords(state.phases).filter(isOfProjects(projectIds));
  // Copies the records instead of editing them, since the old state still holds them.
  return storePhases(
    state,
    phases.map((phase) => ({ ...phase, ...fields })),
  );
};

/**
 * keepRecords asks what stays, hence the negation.
 */
const removeWhere = (state: PhasesState, isRemoved: (phase: Phase) => boolean): PhasesState =>
  withPhases(
    state,
    keepRecords(state.phases, (phase) => !isRemoved(phase)),
  );

export const removePhases = (state: PhasesState, ids: readonly Id[]): PhasesState => {
  // Compared as text, so that 2 and '2' name the same phase.
  const removed = new Set(ids.map(String));
  return removeWhere(state, ({ phase_id }) => removed.has(String(phase_id)));
};

export const removePhasesOfProjects = (state: PhasesState, ids: readonly Id[]): PhasesState =>
  removeWhere(state, isOfProjects(ids));
