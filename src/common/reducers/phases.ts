/*
 * Keeps the phases by id, together with how far their loading has come. Rows from the service pass
 * through mergeAll, which lays them over the stored records, before they are stored. Actions on
 * projects patch or remove the phases of those projects, while tasks and logged times change a
 * phase's team. Apart from the steps of a load, the branches hand back the same state object when
 * nothing changes, so it can be compared by identity.
 */
import type { Phase, RawPhase } from '@/libs/types/phase';
import type { LoggedTimeCreatedAction } from '../actions/loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED } from '../actions/loggedTimes/actionTypes';
import type { PhasesAction, PhasesLoadFinishAction } from '../actions/phases/actionRecords';
import {
  PHASES_BULK_UPDATED,
  PHASES_DELETED,
  PHASES_LOAD_FAILED,
  PHASES_LOAD_FINISH,
  PHASES_LOAD_START,
  PHASES_UPDATED,
} from '../actions/phases/actionTypes';
import type {
  ProjectDeletedAction,
  ProjectsBulkDeletedAction,
  ProjectsBulkUpdatedAction,
  ProjectUpdatedAction,
} from '../actions/projects/actionRecords';
import {
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_UPDATED,
} from '../actions/projects/actionTypes';
import {
  CREATE_TASK_SUCCESS,
  INSERT_TASK_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_FAILURE,
  UPDATE_TASK_SUCCESS,
} from '../actions/tasks/actionTypes';
import { keyBy } from '../lib/keyBy';
import type { PhasesState } from '../state/phases';
import {
  patchPhasesOfProjects,
  removePhases,
  removePhasesOfProjects,
  storePhases,
} from './phases/changePhases';
import { changeTeamByAssignment } from './phases/changeTeamByAssignment';
import { getInheritedFields } from './phases/getInheritedFields';
import { mergePhases } from './phases/mapPhase';
import { getTeamChange, type TaskAssignedAction } from './projects/assignments';
import { storeLists } from './projects/storeLists';

type HandledAction =
  | PhasesAction
  | ProjectUpdatedAction
  | ProjectsBulkUpdatedAction
  | ProjectDeletedAction
  | ProjectsBulkDeletedAction
  | LoggedTimeCreatedAction
  | TaskAssignedAction;

export const DEFAULT_STATE: PhasesState = {
  phases: {},
  loadState: 'UNLOADED',
  archivedPhasesLoaded: false,
};

/**
 * A missing list counts as empty. Rows are merged with the state as it was before the action, so
 * two rows of one phase don't see each other.
 */
const mergeAll = (state: PhasesState, incoming: readonly RawPhase[] | null | undefined) =>
  (incoming ?? []).map((phase) => mergePhases(state.phases[phase.phase_id], phase));

const finishLoad = (
  state: PhasesState,
  { phases, archivedPhases, isWhole }: PhasesLoadFinishAction,
): PhasesState => {
  // A list that didn't come stays undefined rather than becoming an empty map, which keeps it
  // distinct from one that came empty.
  const toMap = (rows: readonly RawPhase[] | null | undefined) =>
    rows ? keyBy(mergeAll(state, rows), 'phase_id') : undefined;
  // Once archived phases have come, archivedPhasesLoaded stays true through later loads. An empty
  // archived list counts as having come, since Boolean([]) is true.
  return {
    ...state,
    phases: storeLists(state.phases, {
      active: toMap(phases),
      archived: toMap(archivedPhases),
      isWhole,
    }),
    loadState: 'LOADED',
    archivedPhasesLoaded: state.archivedPhasesLoaded || Boolean(archivedPhases),
  };
};

const phases = (state: PhasesState = DEFAULT_STATE, action: HandledAction): PhasesState => {
  switch (action.type) {
    case PHASES_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case PHASES_LOAD_FINISH:
      return finishLoad(state, action);
    case PHASES_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case PHASES_UPDATED:
      return storePhases(state, mergeAll(state, action.phases));
    case PHASES_BULK_UPDATED:
      return storePhases(state, mergeAll(state, action.result));
    case PHASES_DELETED:
      return removePhases(state, action.phaseIds);

    case PROJECTS_UPDATED: {
      const { project, prevProject } = action;
      // Without the record from before, there is no telling what changed.
      if (!project || !prevProject) return state;
      const fields = getInheritedFields(project, prevProject);
      return patchPhasesOfProjects(state, [project.project_id], fields);
    }
    case PROJECTS_BULK_UPDATED: {
      // Of a bulk edit's fields only active reaches the phases; without it the fields stay empty
      // and the state is returned as it is.
      const active = action.fields?.active;
      // Kept as the bulk edit sends it, like the projects' own flag.
      const fields = (active === undefined ? {} : { active }) as Partial<Phase>;
      return patchPhasesOfProjects(state, action.ids, fields);
    }
    case PROJECTS_DELETED:
      return removePhasesOfProjects(state, [action.projectId]);
    case PROJECTS_BULK_DELETED:
      return removePhasesOfProjects(state, action.ids ?? []);

    case CREATE_TASK_SUCCESS:
    case UPDATE_TASK:
    case UPDATE_TASK_SUCCESS:
    case UPDATE_TASK_FAILURE:
    case REPLACE_TASK_SUCCESS:
    case INSERT_TASK_SUCCESS:
      // A list of items, or none, leaves the teams alone.
      return action.item && !Array.isArray(action.item)
        ? changeTeamByAssignment(state, action.item, getTeamChange(action))
        : state;
    case LOGGED_TIME_CREATED: {
      // loggedTime may be one entry, a list or missing. Wrapping and flattening makes a list of
      // it, and only its first entry counts: [a, b] gives a, [] gives none.
      const [entry] = [action.loggedTime ?? []].flat();
      if (!entry) return state;
      const { phase_id, people_id } = entry;
      return changeTeamByAssignment(state, { phase_id, people_id });
    }
    default:
      return state;
  }
};

export default phases;
