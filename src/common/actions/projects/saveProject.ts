/*
 * Sends the changes of one project, stores the sanitized reply next to the record from before, and
 * then calls the tracker with both. The form update and the side panel both save through it. A
 * refusal rejects before anything is stored or tracked.
 */
import type { RawProject } from '@/libs/types/project';
import { noop } from '@/libs/utils/noop';
import { api3 } from '../../api3/api3';
import type { ProjectRequest } from '../../api3/projects';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import type { AppThunk } from '../../state/appThunk';
import { sanitizeFetchedProject } from '../projects.helpers';
import type { ProjectsAction } from './actionRecords';
import { PROJECTS_UPDATED } from './actionTypes';
import type { trackProjectUpdated } from './trackProject';

/** Changes a project that the service has. */
export const saveProject =
  (
    id: number,
    data: ProjectRequest,
    track: typeof trackProjectUpdated = noop,
  ): AppThunk<Promise<RawProject>> =>
  async (dispatch, getState) => {
    // Read before the request: its echo can be faster than the answer.
    const prevProject = getState().projects.projects[id];
    const receive = awaitAnswer(dispatch);
    const query = { expand: 'project_team,project_dates' };
    const project = sanitizeFetchedProject(await api3.updateProject({ id, data, query }));
    receive<ProjectsAction>({ type: PROJECTS_UPDATED, project, prevProject });
    // Without a tracker this does nothing. `prevProject` is undefined if the store didn't hold the
    // project.
    track(project, prevProject);
    return project;
  };
