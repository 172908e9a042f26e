/*
 * Changes or deletes several projects with a single request, then passes their ids to the store. A
 * refusal rejects before the store hears of it.
 */
import { api3 } from '../../api3/api3';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import type { AppThunk } from '../../state/appThunk';
import type { ProjectBulkFields, ProjectsAction } from './actionRecords';
import { PROJECTS_BULK_DELETED, PROJECTS_BULK_UPDATED } from './actionTypes';
import { deleteProjectV2 } from './projects';

export const bulkUpdateProjects =
  (ids: number[], fields: ProjectBulkFields): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // Rejects before a request is made, as the function is async.
    if (Object.keys(fields).length === 0) throw new Error('No changes made.');
    const receive = awaitAnswer(dispatch);
    const reply = await api3.bulkUpdate({ type: 'projects', ids, fields });
    receive<ProjectsAction>({ type: PROJECTS_BULK_UPDATED, ids, fields });
    return reply;
  };

export const bulkDeleteProjects =
  (ids: number[]): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    // No ids resolve to true without a request, and a single id takes the ordinary deletion, so
    // the result differs in kind with the number of ids.
    const [id] = ids;
    if (id === undefined) return true;
    if (ids.length === 1) return dispatch(deleteProjectV2(id));
    const reply = await api3.bulkUpdate({ type: 'projects', ids, action: 'bulk-delete' });
    dispatch<ProjectsAction>({ type: PROJECTS_BULK_DELETED, ids });
    return reply;
  };
