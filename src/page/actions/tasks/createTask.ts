import { formatTaskForCreateRequest } from '@/common/actions/tasks';
import type { EditedTask, TasksAction } from '@/common/actions/tasks/actionRecords';
import {
  CREATE_TASK,
  CREATE_TASK_FAILURE,
  CREATE_TASK_SUCCESS,
} from '@/common/actions/tasks/actionTypes';
import { scheduledTasks } from '@/common/api3/scheduledTasks';
import { awaitAnswer } from '@/common/lib/answers/awaitAnswer';
import { generateId } from '@/common/lib/utils/generateId';
import type { RawTask } from '@/libs/types/task';
import type { TimerAppThunk } from '../../state/timerAppState';

/**
 * Shows the task at once, under the temporary id. When the service refuses it, it goes again and
 * the promise rejects.
 */
export const createTaskAs =
  (createdTs: string, task: EditedTask): TimerAppThunk<Promise<RawTask>> =>
  async (dispatch) => {
    const request = formatTaskForCreateRequest(task);
    const unsaved = { ...task, task_id: createdTs, createdTs };
    dispatch<TasksAction>({ type: CREATE_TASK, item: unsaved });
    const receive = awaitAnswer(dispatch);
    try {
      const answer = await scheduledTasks.createTask(request);
      receive<TasksAction>({ type: CREATE_TASK_SUCCESS, item: { ...answer, createdTs } });
      return answer;
    } catch (error) {
      dispatch<TasksAction>({ type: CREATE_TASK_FAILURE, item: { ...task, createdTs } });
      throw error;
    }
  };

/** The schedule follows an unsaved task by the temporary id that it gave it. */
export const createTask = (task: EditedTask) =>
  createTaskAs(task.temporaryId || generateId(), task);
