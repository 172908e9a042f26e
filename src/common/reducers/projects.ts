/*
 * Builds the next ProjectsState from each handled action. Projects sent by the service are first
 * laid over their stored records by mergeAll, then put into the map; changes to stored projects go
 * through changeProjects, which skips unknown ids. Teams, tags, templates and sync icons are left
 * to helpers that get the state or their part of it. The helpers for single records hand back the
 * very object they were given when nothing differs, and storeProjects then keeps the state too, so
 * identity shows whether a project changed. Cases that only move a load state build a new state
 * each time.
 */
import { TAG_TYPE } from '@/libs/constants/tags';
import type { Project, RawProject } from '@/libs/types/project';
import type { ClientDeletedAction } from '../actions/clients/actionRecords';
import { DELETE_CLIENT_SUCCESS } from '../actions/clients/actionTypes';
import type { LoggedTimeCreatedAction } from '../actions/loggedTimes/actionRecords';
import { LOGGED_TIME_CREATED } from '../actions/loggedTimes/actionTypes';
import type {
  PeopleProjectAddedAction,
  PersonProjectsUpdateAction,
} from '../actions/people/actionRecords';
import { PEOPLE_PROJECT_ADDED, PERSON_PROJECTS_UPDATE } from '../actions/people/actionTypes';
import type {
  ProjectsAction,
  ProjectsBulkClonedAction,
  ProjectsLoadFinishAction,
  TemplatesAction,
} from '../actions/projects/actionRecords';
import {
  PROJECT_LOADED,
  PROJECTS_BULK_CLONED,
  PROJECTS_BULK_DELETED,
  PROJECTS_BULK_UPDATED,
  PROJECTS_DATES_UPDATED,
  PROJECTS_DELETED,
  PROJECTS_IMPORTED,
  PROJECTS_LOAD_FAILED,
  PROJECTS_LOAD_FINISH,
  PROJECTS_LOAD_START,
  PROJECTS_LOAD_SYNC_ICON_FAILED,
  PROJECTS_LOAD_SYNC_ICONS,
  PROJECTS_SET_SYNC_ICONS,
  PROJECTS_UPDATED,
  TEMPLATE_LOADED,
  TEMPLATES_DELETED,
  TEMPLATES_LOAD_FAILED,
  TEMPLATES_LOAD_FINISH,
  TEMPLATES_LOAD_START,
  TEMPLATES_UPDATED,
} from '../actions/projects/actionTypes';
import { UNMOUNT_SETTINGS_v2 } from '../actions/settings-legacy/actionTypes';
import type { TagsDeletedAction, TagsUpdatedAction } from '../actions/tags/actionRecords';
import { TAGS_DELETED, TAGS_UPDATED } from '../actions/tags/actionTypes';
import {
  CREATE_TASK_SUCCESS,
  INSERT_TASK_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_FAILURE,
  UPDATE_TASK_SUCCESS,
} from '../actions/tasks/actionTypes';
import { keyBy } from '../lib/keyBy';
import { omit, omitOne } from '../lib/records/omit';
import { replaceRecords } from '../lib/records/storeRecords';
import type { ProjectsState } from '../state/projects';
import { applyBulkFields } from './projects/applyBulkFields';
import { getTeamChange, type TaskAssignedAction } from './projects/assignments';
import {
  addPeopleToProject,
  changeTeamByAssignment,
  changeTeamsOfPerson,
} from './projects/changeTeams';
import { changeTemplates } from './projects/changeTemplates';
import { mergeProjects } from './projects/mapProject';
import { storeLists } from './projects/storeLists';
import { changeProjects, storeProjects } from './projects/storeProjects';
import { changeSyncIcons } from './projects/syncIcons';
import { handleRemoveTag, handleUpdateTag } from './tags/carryTagChanges';

export { milestones } from './milestones';
export { getStatus } from './projects/mapProject';

type HandledAction =
  | ProjectsAction
  | TemplatesAction
  | PersonProjectsUpdateAction
  | PeopleProjectAddedAction
  | ClientDeletedAction
  | LoggedTimeCreatedAction
  | TagsUpdatedAction
  | TagsDeletedAction
  | TaskAssignedAction
  | { type: typeof UNMOUNT_SETTINGS_v2 };

export const DEFAULT_STATE: ProjectsState = {
  projects: {},
  fullyLoaded: [],
  syncIcon: {},
  templates: {},
  loadState: 'UNLOADED',
  budgetsLoadState: 'UNLOADED',
  templatesLoadState: 'UNLOADED',
  archivedProjectsLoaded: false,
  archivedBudgetsLoaded: false,
};

/**
 * Describes to the tag handlers where the records lie, which field identifies them and which tag
 * type concerns them. `as const` keeps 'projects' and 'project_id' as literal types instead of
 * widening them to string.
 */
const TAGS_OF_PROJECTS = { key: 'projects', id: 'project_id', type: TAG_TYPE.PROJECT } as const;

/**
 * A missing list counts as an empty one. Each project is merged with the record in the given
 * state, so two rows with the same id don't see each other's fields. An unchanged project comes
 * back as the stored object itself, on which the identity checks further on depend.
 */
const mergeAll = (state: ProjectsState, incoming: readonly RawProject[] | null | undefined) =>
  (incoming ?? []).map((project) => mergeProjects(state.projects[project.project_id], project));

/**
 * A forced load that isn't whole goes straight to replaceRecords; otherwise storeLists decides by
 * isWhole and by which of the lists came.
 */
const finishLoad = (
  state: ProjectsState,
  { forceLoad, isWhole, projects, archivedProjects, includeArchived }: ProjectsLoadFinishAction,
): ProjectsState => {
  // A list that didn't come stays undefined and must not turn into an empty map. In storeLists, a
  // whole but empty active list marks every stored active project as archived, while an undefined
  // one marks none.
  const toMap = (rows: readonly RawProject[] | null | undefined) =>
    rows ? keyBy(mergeAll(state, rows), 'project_id') : undefined;
  const active = toMap(projects);
  const archived = toMap(archivedProjects);
  // Where both lists hold the same id, the archived record wins, being spread last. For the flag,
  // an empty archivedProjects array still counts as having come, since an empty array is truthy.
  return {
    ...state,
    projects:
      forceLoad && !isWhole
        ? replaceRecords(state.projects, { ...active, ...archived })
        : storeLists(state.projects, { active, archived, isWhole }),
    loadState: 'LOADED',
    // After a forced load without the archived projects they may be out of date.
    archivedProjectsLoaded: Boolean(
      includeArchived || (state.archivedProjectsLoaded && (!forceLoad || archivedProjects)),
    ),
  };
};

const storeProject = (state: ProjectsState, incoming: RawProject): ProjectsState => {
  const stored = storeProjects(state, mergeAll(state, [incoming]));
  if (stored === state) return state;
  return { ...stored, fullyLoaded: [...state.fullyLoaded, incoming.project_id] };
};

/**
 * Ids may be numbers or texts, so the lookup converts them. Unknown ids are dropped first: with
 * only project 7 stored, ['7', 9] leaves ['7'], and [9] leaves nothing and returns the same state.
 */
const removeProjects = (state: ProjectsState, ids: readonly (number | string)[]): ProjectsState => {
  const known = ids.filter((id) => state.projects[Number(id)]);
  return known.length > 0 ? { ...state, projects: omit(state.projects, known) } : state;
};

const storeClones = (
  state: ProjectsState,
  result: ProjectsBulkClonedAction['result'],
): ProjectsState =>
  storeProjects(
    state,
    Object.entries(result).flatMap(([sourceId, clones]) => {
      // Object.entries gives the source ids as texts, hence Number. When the source isn't stored,
      // the clone still starts with an empty team and no tags, because the team and bulk changes
      // read both lists without checking for them.
      const source = state.projects[Number(sourceId)] ?? { people_ids: [], tags: [] };
      // Every clone gets a deep copy of its own, so it shares no nested list or object with the
      // source or its sibling clones. A result of { '4': [a, b] } makes two copies of project 4,
      // and the fields of a and b win over the copied ones.
      return clones.map((clone) => ({ ...structuredClone(source), ...clone }) as Project);
    }),
  );

const projects = (state: ProjectsState = DEFAULT_STATE, action: HandledAction): ProjectsState => {
  switch (action.type) {
    // Only the load state goes back; the projects stay in the store meanwhile.
    case UNMOUNT_SETTINGS_v2:
      return { ...state, loadState: 'UNLOADED' };
    case PROJECTS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case PROJECTS_LOAD_FINISH:
      return finishLoad(state, action);
    case PROJECTS_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case PROJECTS_UPDATED:
    case PROJECT_LOADED:
      return storeProject(state, action.project);
    case PROJECTS_IMPORTED:
      return storeProjects(state, mergeAll(state, action.result));
    case PROJECTS_DATES_UPDATED: {
      // Keys are made numbers to match the project_id of the stored records. If an id comes twice,
      // its last entry counts. Without action.projects the map is empty, so no project is touched.
      const dates = new Map(
        action.projects?.map((project) => [Number(project.project_id), project]),
      );
      return changeProjects(state, [...dates.keys()], (project) => {
        // The dates are taken as they come, without keepDates. When both equal the stored ones the
        // project itself is returned, which keeps the state the same.
        const { start_date, end_date } = dates.get(project.project_id) ?? project;
        const isSame = project.start_date === start_date && project.end_date === end_date;
        return isSame ? project : { ...project, start_date, end_date };
      });
    }
    case PROJECTS_BULK_UPDATED:
      return changeProjects(state, action.ids, (project) =>
        applyBulkFields(project, action.fields),
      );
    case PROJECTS_BULK_CLONED:
      return storeClones(state, action.result);
    case PROJECTS_DELETED:
      return removeProjects(state, [action.projectId]);
    case PROJECTS_BULK_DELETED:
      return removeProjects(state, action.ids ?? []);
    case DELETE_CLIENT_SUCCESS: {
      const { id } = action;
      // Without an id, the strict comparison below would match every project that has no
      // client_id.
      if (!id) return state;
      const ofClient = Object.values(state.projects).filter(({ client_id }) => client_id === id);
      return storeProjects(
        state,
        ofClient.map((project) => ({ ...omitOne(project, 'client_id'), client_name: '' })),
      );
    }

    case PERSON_PROJECTS_UPDATE:
      return changeTeamsOfPerson(state, action);
    case PEOPLE_PROJECT_ADDED:
      return addPeopleToProject(state, action.projectId, action.peopleIds);
    // An edit shows its people at once, and the outcome settles them. With team [3] and person 5,
    // UPDATE_TASK gives [3, 5] with 5 awaited; UPDATE_TASK_FAILURE then gives [3], while
    // UPDATE_TASK_SUCCESS keeps [3, 5] and ends the waiting. A live update adds its people for
    // good from the start.
    case CREATE_TASK_SUCCESS:
    case UPDATE_TASK:
    case UPDATE_TASK_SUCCESS:
    case UPDATE_TASK_FAILURE:
    case REPLACE_TASK_SUCCESS:
    case INSERT_TASK_SUCCESS:
      return changeTeamByAssignment(state, action.item, getTeamChange(action));
    // Without a third argument, addMembers applies: whoever logged time joins for good, and no
    // later failure of an edit takes them away.
    case LOGGED_TIME_CREATED:
      return changeTeamByAssignment(state, action.loggedTime);

    case TAGS_UPDATED:
      return handleUpdateTag(state, action, TAGS_OF_PROJECTS);
    case TAGS_DELETED:
      return handleRemoveTag(state, action, TAGS_OF_PROJECTS);

    case PROJECTS_LOAD_SYNC_ICONS:
    case PROJECTS_LOAD_SYNC_ICON_FAILED:
    case PROJECTS_SET_SYNC_ICONS:
      return { ...state, syncIcon: changeSyncIcons(state.syncIcon, action) };

    case TEMPLATES_LOAD_START:
    case TEMPLATES_LOAD_FINISH:
    case TEMPLATES_LOAD_FAILED:
    case TEMPLATES_UPDATED:
    case TEMPLATE_LOADED:
    case TEMPLATES_DELETED:
      return changeTemplates(state, action);
    default:
      return state;
  }
};

export default projects;
