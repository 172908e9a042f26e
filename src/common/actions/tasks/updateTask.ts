import type { RawTask, StoredTask, Task } from '@/libs/types/task';
import type { TaskRequest } from '@/libs/types/taskRequest';
import { scheduledTasks } from '../../api3/scheduledTasks';
import { followEdit } from '../../lib/answers/followEdit';
import { formatTaskId } from '../../lib/formatters';
import { isExcerpt } from '../../lib/notes';
import { cleanUpRepeatState } from '../../lib/scheduled/cleanUpRepeatState';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import type { AppThunk } from '../../state/appThunk';
import type {
  SavedTask,
  TaskUpdateAction,
  TaskUpdatedAction,
  TaskUpdateFailedAction,
} from './actionRecords';
import { UPDATE_TASK, UPDATE_TASK_FAILURE, UPDATE_TASK_SUCCESS } from './actionTypes';
import { handleTaskBillableStatusChange } from './handleTaskBillableStatusChange';
import { formatTaskForRequest, getNotesFields } from './taskRequest';

export const startUpdateTask = (task: SavedTask): TaskUpdateAction => ({
  type: UPDATE_TASK,
  item: task,
});

export const updateTaskSuccess = (
  task: TaskUpdatedAction['item'],
  previous: StoredTask | undefined,
): TaskUpdatedAction => ({ type: UPDATE_TASK_SUCCESS, item: task, previous });

export const updateTaskFailure = (
  error: unknown,
  task: Pick<Task, 'task_id'>,
  previous: StoredTask | undefined,
): TaskUpdateFailedAction => ({ type: UPDATE_TASK_FAILURE, error, item: task, previous });

/** A repetition on the schedule lists the task that it repeats, then all repetitions. */
type ScheduleTask = StoredTask & { allInstances?: readonly StoredTask[] };

type UpdateOptions = {
  /** The task before the edit; the schedule changes the stored record while it is dragged. */
  originalEntity?: ScheduleTask;
  /** The service has the change already. */
  taskWasntUpdated?: boolean;
  isSplitTask?: boolean;
};

/** Notes as long as an excerpt are sent when the task before the edit shows that they are new. */
const buildRequest = (task: SavedTask, originalEntity: StoredTask | undefined): TaskRequest => {
  const taskRequest = formatTaskForRequest(task);
  const areNew =
    isFullTask(originalEntity) &&
    !isExcerpt(originalEntity.notes) &&
    !originalEntity.notes.startsWith(task.notes ?? '');
  return areNew ? { ...taskRequest, ...getNotesFields(task) } : taskRequest;
};

/** Notes that aren't sent stay as they are. */
const withNotesOf = (stored: StoredTask | undefined, task: SavedTask): SavedTask =>
  isFullTask(stored) ? { ...task, notes: stored.notes, notes_meta: stored.notes_meta } : task;

const send = async (taskRequest: TaskRequest, id: string): Promise<RawTask | undefined> => {
  if (!taskRequest.root_task_id) return scheduledTasks.updateTask(taskRequest, id);
  const [task] = await scheduledTasks.updateLinkedTask(taskRequest, id);
  return task;
};

/** Shows the edit at once, and takes it back when the service refuses it. */
export const updateTask =
  (
    edited: SavedTask,
    { originalEntity, taskWasntUpdated = false, isSplitTask = false }: UpdateOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { projects, phases } = getState();
    const getStored = (id: string) => getState().tasks.tasks[id];
    const id = formatTaskId(edited);
    const replaced = getStored(id);
    const previous = originalEntity?.allInstances?.[0] ?? originalEntity ?? replaced;
    const task = handleTaskBillableStatusChange(
      previous,
      cleanUpRepeatState(edited),
      projects.projects,
      phases.phases,
    );
    const taskRequest = buildRequest(task, originalEntity);

    const rootId = task.root_task_id ?? '';
    const root = getStored(rootId);
    dispatch(startUpdateTask('notes' in taskRequest ? task : withNotesOf(replaced, task)));
    const linkedRoot = getStored(rootId);
    // A task that somebody deleted while it was being edited doesn't come back.
    const edit = followEdit({ previous: replaced && previous, replaced, shown: getStored(id) });
    try {
      const answer = taskWasntUpdated ? task : await send(taskRequest, id);
      edit.save();
      if (!isSplitTask) dispatch(updateTaskSuccess(answer, previous));
    } catch (error) {
      dispatch(updateTaskFailure(error, task, edit.refuse(getStored(id))));
      // The first link of a chain marks its root, too.
      if (root && root !== linkedRoot && getStored(rootId) === linkedRoot) {
        dispatch(updateTaskFailure(error, { task_id: rootId }, root));
      }
      throw error;
    }
  };
