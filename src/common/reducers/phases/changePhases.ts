import type { Phase } from '@/libs/types/phase';
import { keyBy } from '../../lib/keyBy';
import { getRecords, keepRecords, withRecords } from '../../lib/records/recordMap';
import type { PhasesState } from '../../state/phases';

import { isOfProjects } from '../projects/isOfProjects';

type Id = number | string;

const withPhases = (state: PhasesState, phases: PhasesState['phases']): PhasesState =>
  phases === state.phases ? state : { ...state, phases };

export const storePhases = (state: PhasesState, phases: readonly Phase[]): PhasesState =>
  withPhases(state, withRecords(state.phases, keyBy(phases, 'phase_id')));

/** The phase itself when it has all these values already. */
const patch = (phase: Phase, fields: Partial<Phase>): Phase => {
  const patched = { ...phase, ...fields };
  const keys = Object.keys(fields) as (keyof Phase)[];
  return keys.every((key) => phase[key] === patched[key]) ? phase : patched;
};

export const patchPhasesOfProjects = (
  state: PhasesState,
  projectIds: readonly Id[],
  fields: Partial<Phase>,
): PhasesState => {
  if (Object.keys(fields).length === 0) return state;
  const phases = getRecords(state.phases).filter(isOfProjects(projectIds));
  return storePhases(
    state,
    phases.map((phase) => patch(phase, fields)),
  );
};

const removeWhere = (state: PhasesState, isRemoved: (phase: Phase) => boolean): PhasesState =>
  withPhases(
    state,
    keepRecords(state.phases, (phase) => !isRemoved(phase)),
  );

export const removePhases = (state: PhasesState, ids: readonly Id[]): PhasesState => {
  const removed = new Set(ids.map(String));
  return removeWhere(state, ({ phase_id }) => removed.has(String(phase_id)));
};

export const removePhasesOfProjects = (state: PhasesState, ids: readonly Id[]): PhasesState =>
  removeWhere(state, isOfProjects(ids));
