import { startUpdateTask, updateTaskFailure, updateTaskSuccess } from '@/common/actions/tasks';
import type {
  SavedTask,
  TasksAction,
  TaskUpdateFailedAction,
} from '@/common/actions/tasks/actionRecords';
import { CREATE_TASK_SUCCESS } from '@/common/actions/tasks/actionTypes';
import { api3 } from '@/common/api3/api3';
import { awaitAnswer } from '@/common/lib/answers/awaitAnswer';
import { followEdit } from '@/common/lib/answers/followEdit';
import { formatTaskId } from '@/common/lib/formatters';
import { logFailure } from '@/common/lib/logFailure';
import type { TimerAppThunk } from '../../state/timerAppState';
import {
  prepareTaskStatusUpdatePayload,
  type TaskStatusChange,
} from './prepareTaskStatusUpdatePayload';

/**
 * Changes the status of one occurrence of a repeating task. Shows it at once; when the service
 * refuses it, the task is as before and the promise resolves with the record that tells of it.
 */
export const updateTaskStatusForRepeatingTask =
  (
    task: SavedTask,
    change: TaskStatusChange,
  ): TimerAppThunk<Promise<TaskUpdateFailedAction | undefined>> =>
  async (dispatch, getState) => {
    const id = formatTaskId(task);
    const known = getState().tasks.tasks;
    const previous = known[id];
    const payload = prepareTaskStatusUpdatePayload(change);
    if (!previous) throw new Error('The task isn’t there any more');

    dispatch(startUpdateTask(task));
    const getStored = () => getState().tasks.tasks[id];
    const edit = followEdit({ previous, replaced: previous, shown: getStored() });
    const receive = awaitAnswer(dispatch);
    try {
      const answer = await api3.updateTaskStatusForRepeatingTask(payload, previous.task_id);
      edit.save();
      for (const item of answer) {
        const isKnown = Boolean(known[formatTaskId(item)]);
        receive<TasksAction>(
          isKnown ? updateTaskSuccess(item, previous) : { type: CREATE_TASK_SUCCESS, item },
        );
      }
      return undefined;
    } catch (error) {
      logFailure(error);
      return dispatch(updateTaskFailure(error, task, edit.refuse(getStored())));
    }
  };
