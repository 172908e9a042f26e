import type { PhasesState } from '../../state/phases';

import { type Assignment, getAssignedPeople } from '../projects/assignments';
import { addMembers } from '../projects/teamList';
import { storePhases } from './changePhases';

/** Whoever works on a phase joins its team. A phase that isn't known yet comes with its own. */
export const changeTeamByAssignment = (
  state: PhasesState,
  assignment: Assignment,
  changeTeam = addMembers,
): PhasesState => {
  const phase = state.phases[Number(assignment.phase_id)];
  if (!phase) return state;
  const people_ids = changeTeam(phase.people_ids, getAssignedPeople(assignment));
  return people_ids === phase.people_ids ? state : storePhases(state, [{ ...phase, people_ids }]);
};
