/*
 * Changes project teams from either side: one person in many projects, or many people in one
 * project. Both thunks return early when there is nothing to change, and tell the store once their
 * requests are through. The action creator stands apart from the thunk, so that a caller that has
 * sent the project changes itself can record them without sending them again.
 */
import { api3 } from '../../api3/api3';
import type { ProjectRequest } from '../../api3/projects';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { promiseMap } from '../../lib/promise';
import type { AppThunk } from '../../state/appThunk';
import { updateProject } from '../projects/projects';
import type {
  PeopleProjectAddedAction,
  PersonProjectsUpdateAction,
  ProjectsUpdate,
} from './actionRecords';
import { PEOPLE_PROJECT_ADDED, PERSON_PROJECTS_UPDATE } from './actionTypes';

const REQUESTS_AT_ONCE = 5;

export const updatePersonProjectsAction = (
  personId: number,
  update: ProjectsUpdate,
): PersonProjectsUpdateAction => ({ type: PERSON_PROJECTS_UPDATE, personId, update });

/** Takes the person into projects and out of others. */
export const updatePersonProjects =
  (personId: number, update: ProjectsUpdate): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { add, del } = update;
    if (add.length === 0 && del.length === 0) return;
    const { projects } = getState().projects;
    const toChange = (id: number, data: ProjectRequest) => ({ id, data });
    const changes = [
      ...add.map((id) => toChange(id, { project_team: { add: [{ people_id: personId }] } })),
      ...del.map((id) => {
        // Undefined when the store doesn't hold the project.
        const project = projects[id];
        return toChange(id, {
          project_team: { del: [personId] },
          // A project that isn't loaded must not be archived by this.
          ...(project && { active: project.active ? 1 : 0 }),
        });
      }),
    ];
    const receive = awaitAnswer(dispatch);
    // Each project takes a request of its own, with at most five under way. The store hears of the
    // change after the whole batch, so a rejection here leaves it as it was.
    await promiseMap(
      changes,
      (change) =>
        api3.updateProject({ ...change, query: { expand: 'project_team,project_dates' } }),
      { concurrency: REQUESTS_AT_ONCE },
    );
    receive(updatePersonProjectsAction(personId, update));
  };

/** People who are in the project's team already are left out. */
export const addPeopleToProject =
  (peopleIds: number[], projectId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A project that isn't loaded gives undefined, which makes an empty set, so everyone counts as
    // new.
    const team = new Set(getState().projects.projects[projectId]?.people_ids);
    // With a team of 1 and 2, asking for 2 and 3 sends and reports 3 alone.
    const added = peopleIds.filter((id) => !team.has(id));
    if (added.length === 0) return;
    const project_team = { add: added.map((people_id) => ({ people_id })) };
    await dispatch(updateProject(projectId, { project_team }));
    dispatch<PeopleProjectAddedAction>({
      type: PEOPLE_PROJECT_ADDED,
      peopleIds: added,
      projectId,
    });
  };
