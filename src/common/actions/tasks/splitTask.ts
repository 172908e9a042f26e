import { asDateText } from '@/libs/dates/asDateText';
import type { RawTask } from '@/libs/types/task';
import { type SplitReply, scheduledTasks } from '../../api3/scheduledTasks';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import type { AppThunk } from '../../state/appThunk';
import type { TaskChange, TasksAction } from './actionRecords';
import { SPLIT_TASK, SPLIT_TASK_FAILURE, SPLIT_TASK_START } from './actionTypes';

/**
 * Cuts a task in two: the first change is of the task, the second of its new part. Gives nothing
 * while the task is being split already.
 */
export const splitTask =
  (changes: readonly TaskChange[]): AppThunk<Promise<SplitReply | undefined>> =>
  async (dispatch, getState) => {
    const [split, added] = changes;
    const taskId = split?.entity.task_id ?? '';
    // Read before the request: the live update of the new part may come before the answer.
    const { tasks: known, splitting } = getState().tasks;
    if (splitting[taskId]) return undefined;
    if (!split || !added?.entity.start_date) throw new Error('Missing split date');

    dispatch<TasksAction>({ type: SPLIT_TASK_START, taskId, changes });
    const receive = awaitAnswer(dispatch);
    try {
      const date = asDateText(added.entity.start_date);
      const reply = await scheduledTasks.splitTask(taskId, date);
      const isSplit = (row: RawTask) => String(row.task_id) === taskId;
      const { task: tasks } = reply;
      const unknown = tasks.filter((row) => !isSplit(row) && !known[row.task_id]);
      // Linked tasks outside the loaded weeks are unknown, too.
      const created = unknown.findLast((row) => row.start_date === date) ?? unknown.at(-1);
      receive<TasksAction>({
        type: SPLIT_TASK,
        newTask: created && { ...created, createdTs: added.entity.task_id },
        updatedTask: tasks.find(isSplit),
        updatedTaskId: taskId,
        previous: split.originalEntity,
        otherAffectedTasks: tasks.filter((row) => !isSplit(row) && row !== created),
        undoBatchId: split.undoBatchId,
      });
      return reply;
    } catch (error) {
      dispatch<TasksAction>({ type: SPLIT_TASK_FAILURE, taskId, error });
      throw error;
    }
  };
