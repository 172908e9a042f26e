/*
 * Turns a notification of the live channel into the task action that the reducers know and
 * dispatches it. Notifications of other types, or none at all, change nothing.
 */
import type { RawTask } from '@/libs/types/task';
import type { TestStore } from '../../../store/testing/createTestStore';
import type { TasksAction } from '../actionRecords';
import { CREATE_TASK_SUCCESS, DELETE_TASK_SUCCESS, UPDATE_TASK } from '../actionTypes';

type TaskRow = RawTask & { creator_id?: number };
type Activity = {
  activity_type: string;
  before_data: TaskRow;
  after_data: TaskRow;
};

/**
 * Live rows name some fields differently from a `RawTask`, so these are renamed and the others
 * pass through.
 */
const toTask = ({ creator_id, repeat_end, task_name, task_notes, ...row }: TaskRow): RawTask => ({
  ...row,
  created_by: creator_id,
  repeat_end_date: repeat_end,
  name: task_name,
  notes: task_notes,
});

const toAction = ({ activity_type, before_data, after_data }: Activity): TasksAction => {
  const isLiveUpdate = true;
  // A deletion is described by the row before it.
  if (activity_type === 'delete') {
    return { type: DELETE_TASK_SUCCESS, item: toTask(before_data), isLiveUpdate };
  }
  // Whatever is neither a deletion nor a creation counts as an update.
  const type = activity_type === 'create' ? CREATE_TASK_SUCCESS : UPDATE_TASK;
  return { type, item: toTask(after_data), isLiveUpdate };
};

/** Changes the store as the page does when the update arrives on the live channel. */
export const applyLiveTask = (
  { dispatch }: TestStore,
  { notification }: { notification?: { type: string; af_item: unknown } } = {},
): void => {
  if (notification?.type === 'task') dispatch(toAction(notification.af_item as Activity));
};
