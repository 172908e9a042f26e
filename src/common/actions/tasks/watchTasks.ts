import type { RawTask } from '@/libs/types/task';
import { createRecordWatch } from '../../lib/createRecordWatch';
import { formatTaskId } from '../../lib/formatters';
import { type TasksState, taskChanges } from '../../reducers/tasks';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import type { ReduxState } from '../../store/reduxState';

const watchSlice = createRecordWatch<TasksState, RawTask>({
  changes: taskChanges,
  getId: formatTaskId,
  getStored: ({ tasks }, id) => {
    const task = tasks[id];
    return isFullTask(task) ? task : undefined;
  },
});

export const watchTasks = (getState: () => Pick<ReduxState, 'tasks'>) =>
  watchSlice(() => getState().tasks);
