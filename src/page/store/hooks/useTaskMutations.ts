import type { EditedTask, SavedTask } from '@/common/actions/tasks/actionRecords';
import { omit } from '@/common/lib/records/omit';
import { createTaskAndStartTimer } from '../../actions';
import type { PendingTimerStart } from '../../actions/startTimerOnWork';
import { createTask, deleteTask, updateTask } from '../actions';
import { rememberProject } from './rememberProject';
import { type Dispatch, saveChange, saving, useMutations } from './saveChange';

/** The service infers both from the task's name, project and phase. */
const formatTaskOrLoggedTime = <Edited extends EditedTask>(task: Edited) =>
  omit(task, ['task_meta_id', 'billable']);

const createTaskMutations = (dispatch: Dispatch) => ({
  createTask: async (task: EditedTask): Promise<void> => {
    await saveChange(dispatch, createTask(formatTaskOrLoggedTime(task)));
    await rememberProject(dispatch, task.project_id);
  },
  /** The task is saved then; the timer may still fail. */
  createTaskAndStartTimer: async (task: EditedTask): Promise<PendingTimerStart> => {
    const payload = formatTaskOrLoggedTime(task);
    const start = await saveChange(dispatch, createTaskAndStartTimer(payload));
    await rememberProject(dispatch, task.project_id);
    return start;
  },
  updateTask: async (task: SavedTask): Promise<void> => {
    await saveChange(dispatch, updateTask(formatTaskOrLoggedTime(task)));
    await rememberProject(dispatch, task.project_id);
  },
  deleteTask: saving(dispatch, deleteTask),
});

/** The operations reject when the service refuses the change. */
export const useTaskMutations = () => useMutations(createTaskMutations);
