/*
 * Thunks that delete, insert, replace and chain-move tasks on the service and put the outcome into
 * the store. Insertion and replacement share one function that differs by mode; a deletion and a
 * move of linked tasks also collect what is needed to undo them. Except in a deletion, the success
 * record goes through the function that awaitAnswer gives, which is obtained before the request is
 * sent. The ways to fail differ: a refused deletion resolves with a record, while the others
 * reject.
 */
import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { StoredTask } from '@/libs/types/task';
import { sendScheduleChange } from '../../api3/scheduleChange';
import { scheduledTasks } from '../../api3/scheduledTasks';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { sendDeletion } from '../../lib/answers/sendDeletion';
import { formatTaskId } from '../../lib/formatters';
import { omit } from '../../lib/records/omit';
import { getRecords } from '../../lib/records/recordMap';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import type { AppThunk } from '../../state/appThunk';
import type { TasksMap } from '../../state/tasks';
import type {
  DeletedTaskUndo,
  EditedTask,
  SavedTask,
  TaskChange,
  TaskDeletedAction,
  TaskDeleteFailedAction,
  TaskScheduleChangeAction,
  TasksAction,
} from './actionRecords';
import {
  DELETE_TASK,
  DELETE_TASK_FAILURE,
  DELETE_TASK_SUCCESS,
  INSERT_TASK,
  INSERT_TASK_FAILURE,
  INSERT_TASK_SUCCESS,
  LINKED_TASKS_UPDATE_SUCCESS,
  REPLACE_TASK,
  REPLACE_TASK_FAILURE,
  REPLACE_TASK_SUCCESS,
  SPLIT_TASK_DELETE_SUCCESS,
} from './actionTypes';
import { formatTaskForCreateRequest, formatTaskForRequest } from './taskRequest';

/**
 * For a linked task, the deleted task is kept without its links, and the links are preserved in
 * linkedTasks: the stored task itself, its parent and its direct followers. In a chain A, B, C, D,
 * deleting B keeps A, B and C; D hangs on C and is not touched.
 */
const getUndo = (map: TasksMap, task: SavedTask): DeletedTaskUndo => {
  const { task_id, parent_task_id, root_task_id } = task;
  if (!root_task_id) return { task };
  const isLinked = (each: StoredTask) =>
    each.task_id === task_id ||
    each.task_id === parent_task_id ||
    (isFullTask(each) && each.parent_task_id === task_id);
  return {
    task: omit(task, ['root_task_id', 'parent_task_id']),
    linkedTasks: getRecords(map).filter(isLinked),
  };
};

/** Never rejects; gives the failure record when the service refuses. */
export const deleteTask =
  (
    task: SavedTask,
    { isSplitTask = false }: { isSplitTask?: boolean } = {},
  ): AppThunk<Promise<TaskDeletedAction | TaskDeleteFailedAction | undefined>> =>
  async (dispatch, getState) => {
    dispatch<TasksAction>({ type: DELETE_TASK, item: task });
    // Read before the request is awaited, since the store may change in the meantime and the
    // neighbours in the chain are looked up there.
    const undoPayload = getUndo(getState().tasks.tasks, task);
    const id = formatTaskId(task);
    try {
      await sendDeletion(`task ${id}`, () => scheduledTasks.deleteTask(id));
    } catch (error) {
      return dispatch<TaskDeleteFailedAction>({ type: DELETE_TASK_FAILURE, item: task, error });
    }
    const type = isSplitTask ? SPLIT_TASK_DELETE_SUCCESS : DELETE_TASK_SUCCESS;
    const deleted = dispatch<TaskDeletedAction>({ type, item: task, undoPayload });
    // A plain deletion that succeeds resolves with undefined, so a caller can tell a refusal by
    // getting any record at all. Only a split hands its success record back.
    return isSplitTask ? deleted : undefined;
  };

export const replaceTaskSuccess = (
  response: ScheduleChangeResponse | undefined,
  item: TaskScheduleChangeAction['item'],
): TaskScheduleChangeAction => ({ type: REPLACE_TASK_SUCCESS, response, item });

const insertTaskSuccess: typeof replaceTaskSuccess = (response, item) => ({
  type: INSERT_TASK_SUCCESS,
  response,
  item,
});

/**
 * The keys are also part of the request's path, so renaming one changes the address that is
 * called.
 */
const MODES = {
  insert: { start: INSERT_TASK, succeed: insertTaskSuccess, failure: INSERT_TASK_FAILURE },
  replace: { start: REPLACE_TASK, succeed: replaceTaskSuccess, failure: REPLACE_TASK_FAILURE },
} as const;

/**
 * The edited task itself becomes the item of the success record, which is how its temporaryId and
 * people_ids get there.
 */
const changeSchedule =
  (mode: keyof typeof MODES) =>
  (task: EditedTask, onError?: unknown): AppThunk<Promise<TaskScheduleChangeAction>> =>
  async (dispatch) => {
    const { start, succeed, failure } = MODES[mode];
    dispatch<TasksAction>({ type: start, task });
    const receive = awaitAnswer(dispatch);
    try {
      // Formatting is inside the try, so a task that cannot be formatted, such as one with
      // people_id but no people_ids, ends in the failure record as well.
      const body = formatTaskForCreateRequest(task);
      return await receive(succeed(await sendScheduleChange(`schedule/${mode}/task`, body), task));
    } catch (error) {
      // Runs before the failure record is dispatched, so a callback that throws would keep that
      // record from the store.
      if (typeof onError === 'function') onError();
      dispatch<TasksAction>({ type: failure, error });
      throw error;
    }
  };

/** What is in the task's way moves on. */
export const insertTask = changeSchedule('insert');

/** What is in the task's way goes. */
export const replaceTask = changeSchedule('replace');

/** Sends the changed dates of a chain of linked tasks together. */
export const updateLinkedTasks =
  (change: { type: string; group?: TaskChange[] }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (change.type !== 'linkedTasks') throw new Error('Unsupported');
    const { group = [] } = change;
    // The order of the group matters: the first task is sent with its full set of fields, the rest
    // with their id and dates alone.
    const body = group.map(({ entity }, index) => {
      const { task_id, start_date, end_date } = entity;
      return index === 0 ? formatTaskForRequest(entity) : { task_id, start_date, end_date };
    });
    // Undoing is the same edit with both sides swapped: for a task moved from 11 to 13 March,
    // entity holds the 11th and originalEntity the 13th.
    const undoPayload = group.map(({ entity, originalEntity }) => ({
      entity: originalEntity,
      originalEntity: entity,
    }));
    const receive = awaitAnswer(dispatch);
    const tasks = await scheduledTasks.saveLinkedTasks(body);
    receive<TasksAction>({ type: LINKED_TASKS_UPDATE_SUCCESS, item: { tasks }, undoPayload });
  };
