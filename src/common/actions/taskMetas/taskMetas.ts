import type { RawTaskMeta, TaskMeta } from '@/libs/types/taskMeta';
import { api3 } from '../../api3/api3';
import type { AppThunk } from '../../state/appThunk';
import type { TaskMetaChangeAction } from '../tasks/actionRecords';
import { DELETE_TASK_META_SUCCESS, UPDATE_TASK_META_SUCCESS } from '../tasks/actionTypes';
import type { TaskMetasAction } from './actionRecords';
import { TASK_META_LOAD_FAILED, TASK_META_LOAD_FINISH, TASK_META_LOAD_START } from './actionTypes';

type ProjectId = number | null | undefined;

export const mapRawTaskMetaToTaskMeta = (raw: RawTaskMeta): TaskMeta => ({
  ...raw,
  budget: raw.budget ? Number(raw.budget) : null,
});

const loadTaskMetas =
  (projectId: number, type?: 'prefetch'): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch<TaskMetasAction>({ type: TASK_META_LOAD_START, projectId });
    try {
      const rows = await api3.getTaskMeta({ project_id: projectId }, type && { type });
      const taskMetas = rows.map(mapRawTaskMetaToTaskMeta);
      dispatch<TaskMetasAction>({ type: TASK_META_LOAD_FINISH, taskMetas, projectId });
    } catch (error) {
      dispatch<TaskMetasAction>({ type: TASK_META_LOAD_FAILED, projectId });
      throw error;
    }
  };

/** Loads a project's task names, again when it has them already. */
export const fetchTaskMetas =
  (projectId: ProjectId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!projectId || getState().taskMetas.loadState[projectId] === 'LOADING') return;
    await dispatch(loadTaskMetas(projectId));
  };

/** Loads a project's task names ahead of their use. Never rejects. */
export const prefetchTaskMetas =
  (projectId: ProjectId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!projectId) return;
    const loadState = getState().taskMetas.loadState[projectId];
    if (loadState === 'LOADING' || loadState === 'LOADED') return;
    // The forms load them again and tell of a failure.
    await dispatch(loadTaskMetas(projectId, 'prefetch')).catch(() => {});
  };

/** Only for a project whose task names were loaded. */
export const refreshTaskMetas =
  (projectId: ProjectId): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isLoaded = projectId && getState().taskMetas.loadState[projectId] === 'LOADED';
    if (isLoaded) await dispatch(fetchTaskMetas(projectId));
  };

const saveTaskMeta =
  (saving: Promise<RawTaskMeta>): AppThunk<Promise<TaskMeta>> =>
  async (dispatch) => {
    const item = mapRawTaskMetaToTaskMeta(await saving);
    dispatch<TaskMetaChangeAction>({ type: UPDATE_TASK_META_SUCCESS, item });
    return item;
  };

export const createTaskMetaAction =
  (params: Partial<RawTaskMeta>): AppThunk<Promise<TaskMeta>> =>
  (dispatch) =>
    dispatch(saveTaskMeta(api3.createTaskMeta(params)));

export const updateTaskMetaAction =
  (params: Partial<RawTaskMeta>, id: number): AppThunk<Promise<TaskMeta>> =>
  (dispatch) =>
    dispatch(saveTaskMeta(api3.updateTaskMeta(params, id)));

export const deleteTaskMetaAction =
  (id: number): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const reply = await api3.deleteTaskMeta(id);
    dispatch<TaskMetaChangeAction>({ type: DELETE_TASK_META_SUCCESS, ids: [id] });
    return reply;
  };

export const bulkDeleteTaskMetaAction =
  (ids: number[]): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    const reply = await api3.bulkDeleteTaskMeta(ids);
    dispatch<TaskMetaChangeAction>({ type: DELETE_TASK_META_SUCCESS, ids });
    return reply;
  };

/** Gives the name that remains. */
export const mergeTaskMetasAction =
  (params: object): AppThunk<Promise<RawTaskMeta>> =>
  async (dispatch) => {
    const item = await api3.mergeTaskMeta(params);
    dispatch<TaskMetaChangeAction>({ type: UPDATE_TASK_META_SUCCESS, item });
    return item;
  };
