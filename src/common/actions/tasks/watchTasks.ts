import type { RawTask } from '@/libs/types/task';
import { createRecordWatch } from '../../lib/createRecordWatch';
import { formatTaskId } from '../../lib/formatters';
import { type TasksState, taskChanges } from '../../reducers/tasks';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import type { ReduxState } from '../../store/reduxState';

const getStored = ({ tasks }: TasksState, id: string): RawTask | undefined => {
  const task = tasks[id];
  return isFullTask(task) ? task : undefined;
};

const watchSlice = createRecordWatch<TasksState, RawTask>({
  changes: taskChanges,
  getId: formatTaskId,
  getStored,
});

/** Follows, from now on, which tasks change while a request is under way. */
export const watchTasks = (getState: () => Pick<ReduxState, 'tasks'>) => {
  const { getLoaded, getSaved } = watchSlice(() => getState().tasks);
  return {
    getLoaded,
    getSaved,
    /** The saved task, or the store's own record where that knows better; none once it is deleted. */
    getNewest: (saved: RawTask): RawTask | undefined =>
      getSaved([saved])[0] ?? getStored(getState().tasks, formatTaskId(saved)),
  };
};
