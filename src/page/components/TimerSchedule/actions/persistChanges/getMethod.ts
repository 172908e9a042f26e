import { createMilestone, updateMilestone } from '@/common/actions/milestones/milestones';
import { createOneOff, removeOneOff } from '@/common/actions/oneOffs/oneOffs';
import { createPhase, shiftPhaseTimeline, updatePhase } from '@/common/actions/phases/phases';
import { createStatus, removeStatus, updateStatus } from '@/common/actions/statuses/statuses';
import {
  deleteTask,
  insertTask,
  replaceTask,
  updateLinkedTasks,
} from '@/common/actions/tasks/changeSchedule';
import { updateTask } from '@/common/actions/tasks/updateTask';
import { insertTimeoff, replaceTimeoff } from '@/common/actions/timeoffs/changeSchedule';
import { createTimeoff, deleteTimeoff, updateTimeoff } from '@/common/actions/timeoffs/timeoffs';
import { removeTimeRange, updateTimeRange } from '@/common/actions/timeRange/timeRange';
import { TaskEditMode } from '@/libs/constants/tasks';
import { createTask } from '@/page/actions/tasks/createTask';
import { updateTaskStatusForRepeatingTask } from '@/page/actions/tasks/updateTaskStatus';
import type { RecordEdit } from '../ScheduleEdit';
import type { LinkedTasksEdit } from './groupLinkedTaskChanges';

/** Takes the record of its own kind, and the change for its options. */
export type SaveMethod = (record: never, change: never) => unknown;

type Change = RecordEdit | LinkedTasksEdit;

const getPhaseMethod = (change: RecordEdit): SaveMethod => {
  if (change.isCreate) return createPhase;
  if (change.trigger === 'DRAG_ENTITY_STOP') return shiftPhaseTimeline;
  change.opts = { isResize: true };
  return updatePhase;
};

const getTaskMethod = (actionMode: TaskEditMode, change: RecordEdit): SaveMethod => {
  if (actionMode === TaskEditMode.SPLIT) Object.assign(change.entity, { actionMode });
  if (change.isRemove) return deleteTask;
  if (change.isOnlyTaskStatusUpdate) return updateTaskStatusForRepeatingTask;
  if (!change.isCreate) return updateTask;
  if (actionMode === TaskEditMode.INSERT) return insertTask;
  return actionMode === TaskEditMode.REPLACE ? replaceTask : createTask;
};

const getTimeoffMethod = (
  actionMode: TaskEditMode,
  { isCreate, isRemove }: RecordEdit,
): SaveMethod => {
  if (isRemove) return deleteTimeoff;
  if (!isCreate) return updateTimeoff;
  if (actionMode === TaskEditMode.INSERT) return insertTimeoff;
  return actionMode === TaskEditMode.REPLACE ? replaceTimeoff : createTimeoff;
};

/** The store operation that saves the change. Notes on the change what the operation has to know. */
export const getMethod = (actionMode: TaskEditMode, change: Change): SaveMethod => {
  if (change.type === 'linkedTasks') return updateLinkedTasks;
  const { type, isCreate, isRemove } = change;
  switch (type) {
    case 'milestone':
      return isCreate ? createMilestone : updateMilestone;
    case 'phase':
      return getPhaseMethod(change);
    case 'task':
      return getTaskMethod(actionMode, change);
    case 'timeoff':
      return getTimeoffMethod(actionMode, change);
    case 'status':
      if (isRemove) return removeStatus;
      return isCreate ? createStatus : updateStatus;
    case 'timeRange':
      return isRemove ? removeTimeRange : updateTimeRange;
    case 'oneOff':
      if (isCreate) return createOneOff;
      if (isRemove) return removeOneOff;
  }
  throw new Error(`Unknown method ${type}, ${isCreate}, ${isRemove}`);
};
