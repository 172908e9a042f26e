/*
 * Loads projects as whole lists, by a set of ids or one at a time, and hands them to the store as
 * actions. The slice's load state steers the whole lists: it decides whether a request is due and
 * holds back a second load while one runs. The load by ids stores its result only beside a
 * finished load of the list. Rows pass through sanitizeFetchedProject first, so the manager's id
 * is a number by the time they are stored.
 */
import type { EnrichedProject, RawProject } from '@/libs/types/project';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { loadUnchanged } from '../../lib/answers/createSliceLoader';
import { fetchByIds } from '../../lib/answers/fetchByIds';
import { logFailure } from '../../lib/logFailure';
import { getProjectsMap } from '../../selectors/projects/projects';
import type { AppThunk } from '../../state/appThunk';
import { ensureBudgetsLoaded } from '../../store/budgets/budgets.actions';
import { sanitizeFetchedProject } from '../projects.helpers';
import type { ProjectsAction } from './actionRecords';
import {
  PROJECT_LOADED,
  PROJECTS_LOAD_FAILED,
  PROJECTS_LOAD_FINISH,
  PROJECTS_LOAD_START,
} from './actionTypes';

type Options = { forceLoad?: boolean; includeArchived?: boolean };

const fetchList = async (archived: boolean): Promise<RawProject[]> =>
  readList(await api3.getAllProjects({ archived }), 'projects').map(sanitizeFetchedProject);

/** Never rejects; a failure shows in the slice's load state. */
export const ensureProjectsLoaded =
  ({ forceLoad = false, includeArchived = false }: Options = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState, archivedProjectsLoaded } = getState().projects;
    // Returns at once, even when forced, and doesn't wait for the running load; a resolved promise
    // is therefore no sign that the projects are there.
    if (loadState === 'LOADING') return;
    // A forced load begins anew, so it also brings back the archived projects that are known.
    const isArchivedDue = forceLoad
      ? includeArchived || archivedProjectsLoaded
      : includeArchived && !archivedProjectsLoaded;
    // For example, when both lists are loaded, a plain call with includeArchived asks for nothing,
    // while a forced one asks for both again, even without includeArchived.
    const isActiveDue = forceLoad || loadState !== 'LOADED';
    if (!isActiveDue && !isArchivedDue) return;

    dispatch<ProjectsAction>({ type: PROJECTS_LOAD_START });
    try {
      const load = () =>
        Promise.all([
          isActiveDue ? fetchList(false) : null,
          isArchivedDue ? fetchList(true) : null,
        ]);
      // A list that wasn't due comes out as null, which the action keeps distinct from an empty
      // list.
      const [projects, archivedProjects] = await loadUnchanged(load, () => getState().projects);
      dispatch<ProjectsAction>({
        type: PROJECTS_LOAD_FINISH,
        forceLoad,
        projects,
        archivedProjects,
        includeArchived: includeArchived || isArchivedDue,
        isWhole: true,
      });
      // Budgets are asked for only if an active project has a budget type, and not after a forced
      // load. The promise isn't awaited, so the projects don't wait for them.
      if (!forceLoad && projects?.some(({ budget_type }) => budget_type)) {
        void dispatch(ensureBudgetsLoaded(null, { includeArchived: false }));
      }
    } catch (error) {
      dispatch<ProjectsAction>({ type: PROJECTS_LOAD_FAILED });
      logFailure('Failed to load projects', error);
    }
  };

/** Brings in projects that the list of active ones may lack. Never rejects. */
export const loadProjectsByIds =
  (ids: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const load = () =>
      fetchByIds(ids, {
        getId: ({ project_id }) => project_id,
        fetchOne: fetchProject,
        fetchArchived: () => fetchList(true),
      });
    const projects = await loadUnchanged(load, () => getState().projects);
    // A sign-out has emptied the store, or a load of all projects knows better.
    if (getState().projects.loadState !== 'LOADED') return;
    // The projects go in as archived ones with null for the active list. isWhole is left out
    // because these are just some of the projects, and those not among them must not be taken for
    // gone.
    dispatch<ProjectsAction>({
      type: PROJECTS_LOAD_FINISH,
      projects: null,
      archivedProjects: projects,
    });
  };

/** The project with its team and dates. */
export const fetchProject = async (id: number | string): Promise<RawProject> =>
  sanitizeFetchedProject(
    await api3.getProject({ id, query: { expand: 'project_team,project_dates,set_dates' } }),
  );

/** Asks for the project whatever is stored. */
export const ensureProjectLoaded =
  (projectId: number): AppThunk<Promise<EnrichedProject | undefined>> =>
  async (dispatch, getState) => {
    const receive = awaitAnswer(dispatch);
    // A failure here rejects to the caller and leaves the load state alone, unlike in
    // ensureProjectsLoaded.
    const project = await fetchProject(projectId);
    receive<ProjectsAction>({ type: PROJECT_LOADED, project });
    // Read back through the selector because callers get the enriched project, not the service's
    // row; undefined if the map has no such id.
    return getProjectsMap(getState())[projectId];
  };
