/*
 * Keeps a list of task metas for each project, with a load state per project. A finished load
 * replaces the list of its own project, while a deletion goes through the lists of all projects
 * and leaves its ids in lastDeletedIds. Later loads are filtered by that set, so a slow answer
 * cannot bring back what was just deleted.
 */
import type { TaskMetasAction } from '../actions/taskMetas/actionRecords';
import {
  TASK_META_LOAD_FAILED,
  TASK_META_LOAD_FINISH,
  TASK_META_LOAD_START,
} from '../actions/taskMetas/actionTypes';
import type { TaskMetaDeletedAction } from '../actions/tasks/actionRecords';
import { DELETE_TASK_META_SUCCESS } from '../actions/tasks/actionTypes';
import type { TaskMetasState } from '../state/taskMetas';

export const DEFAULT_STATE: TaskMetasState = {
  taskMetas: {},
  loadState: {},
  lastDeletedIds: null,
};

const withLoadState = (
  state: TaskMetasState,
  projectId: number,
  loadState: TaskMetasState['loadState'][number],
): TaskMetasState => ({ ...state, loadState: { ...state.loadState, [projectId]: loadState } });

const withoutDeleted = (
  { taskMetas }: TaskMetasState,
  deleted: ReadonlySet<number>,
): TaskMetasState['taskMetas'] => {
  // Only lists that lose an entry are rebuilt. With 7 deleted, lists of 7 and 8 for project 3 and
  // of 9 for project 4 yield a new list for 3 alone; if no list shrinks, the held map itself is
  // returned.
  const changed = Object.entries(taskMetas).flatMap(([projectId, list]) => {
    const kept = list.filter(({ task_meta_id }) => !deleted.has(task_meta_id));
    return kept.length < list.length ? [[projectId, kept]] : [];
  });
  return changed.length > 0 ? { ...taskMetas, ...Object.fromEntries(changed) } : taskMetas;
};

export const taskMetasReducer = (
  state: TaskMetasState = DEFAULT_STATE,
  action: TaskMetasAction | TaskMetaDeletedAction,
): TaskMetasState => {
  switch (action.type) {
    case TASK_META_LOAD_START:
      return withLoadState(state, action.projectId, 'LOADING');
    case TASK_META_LOAD_FAILED:
      return withLoadState(state, action.projectId, 'LOAD_FAILED');
    case TASK_META_LOAD_FINISH: {
      const { projectId } = action;
      // The service may have answered before a deletion that has been told since.
      const taskMetas = action.taskMetas.filter(
        ({ task_meta_id }) => !state.lastDeletedIds?.has(task_meta_id),
      );
      return {
        ...withLoadState(state, projectId, 'LOADED'),
        taskMetas: { ...state.taskMetas, [projectId]: taskMetas },
      };
    }
    case DELETE_TASK_META_SUCCESS: {
      // Set lookups are strict, so ids that come as text are made numbers: '300' would not match a
      // task_meta_id of 300.
      const lastDeletedIds = new Set(action.ids.map(Number));
      return { ...state, taskMetas: withoutDeleted(state, lastDeletedIds), lastDeletedIds };
    }
    default:
      return state;
  }
};
