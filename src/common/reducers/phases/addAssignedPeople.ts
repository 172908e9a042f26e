import type { PhasesState } from '../phases';
import type { Assignment } from '../projects/changeTeams';
import { storePhases } from './changePhases';

/** Whoever works on a phase joins its team. A phase that isn't known yet comes with its own. */
export const addAssignedPeople = (
  state: PhasesState,
  { phase_id, people_id, people_ids = [] }: Assignment,
): PhasesState => {
  const phase = state.phases[Number(phase_id)];
  if (!phase) return state;
  const team = new Set(phase.people_ids);
  const people = people_id ? [...people_ids, people_id] : people_ids;
  const added = new Set(people.map(Number).filter((id) => !team.has(id)));
  if (added.size === 0) return state;
  return storePhases(state, [{ ...phase, people_ids: [...phase.people_ids, ...added] }]);
};
