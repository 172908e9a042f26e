import type { RawTask } from '@/libs/types/task';
import type { createSignedInStore } from '../../../store/testing/createSignedInStore';
import type { TaskMetaChangeAction, TasksAction } from '../actionRecords';
import {
  CREATE_TASK_META_SUCCESS,
  CREATE_TASK_SUCCESS,
  DELETE_TASK_META_SUCCESS,
  DELETE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_META_SUCCESS,
} from '../actionTypes';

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

const TASK_NAME_CHANGES: Record<string, TaskMetaChangeAction['type']> = {
  create: CREATE_TASK_META_SUCCESS,
  update: UPDATE_TASK_META_SUCCESS,
  delete: DELETE_TASK_META_SUCCESS,
};

type Update = {
  notification?: {
    type: string;
    action?: string;
    af_item?: unknown;
    item?: unknown;
    ids?: unknown;
  };
};

/** Changes the store as the page does when the update arrives on the live channel. */
export const applyLiveTask = (
  { dispatch }: ReturnType<typeof createSignedInStore>,
  { notification }: Update = {},
): void => {
  if (notification?.type === 'task_meta') {
    const { item, ids, action = '' } = notification;
    dispatch({ type: TASK_NAME_CHANGES[action], item, ids, isLiveUpdate: true } as TasksAction);
  }
  if (notification?.type !== 'task') return;
  const { activity_type, before_data, after_data } = notification.af_item as Activity;
  const item = toTask(activity_type === 'delete' ? before_data : (after_data ?? before_data));
  if (activity_type === 'create') {
    dispatch<TasksAction>({ type: CREATE_TASK_SUCCESS, item, isLiveUpdate: true });
  } else if (activity_type === 'delete') {
    dispatch<TasksAction>({ type: DELETE_TASK_SUCCESS, item, isLiveUpdate: true });
  } else {
    dispatch<TasksAction>({ type: UPDATE_TASK, item, isLiveUpdate: true });
  }
};
