import type { RawTask } from '@/libs/types/task';
import type { createSignedInStore } from '../../../store/testing/createSignedInStore';
import type { TasksAction } from '../actionRecords';
import { CREATE_TASK_SUCCESS, DELETE_TASK_SUCCESS, UPDATE_TASK } from '../actionTypes';

type TaskRow = RawTask & { creator_id?: number };
type Activity = {
  activity_type: string;
  before_data: TaskRow;
  after_data: TaskRow | null;
};

const toTask = ({ creator_id, repeat_end, task_name, task_notes, ...row }: TaskRow): RawTask => ({
  ...row,
  created_by: creator_id,
  repeat_end_date: repeat_end,
  name: task_name,
  notes: task_notes,
});

/** Changes the store as the page does when the update arrives on the live channel. */
export const applyLiveTask = (
  { dispatch }: ReturnType<typeof createSignedInStore>,
  update: { notification?: { type: string; af_item: unknown } } | undefined,
): void => {
  if (update?.notification?.type !== 'task') return;
  const { activity_type, before_data, after_data } = update.notification.af_item as Activity;
  const item = toTask(activity_type === 'delete' ? before_data : (after_data ?? before_data));
  if (activity_type === 'create') {
    dispatch<TasksAction>({ type: CREATE_TASK_SUCCESS, item, isLiveUpdate: true });
  } else if (activity_type === 'delete') {
    dispatch<TasksAction>({ type: DELETE_TASK_SUCCESS, item, isLiveUpdate: true });
  } else {
    dispatch<TasksAction>({ type: UPDATE_TASK, item, isLiveUpdate: true });
  }
};
