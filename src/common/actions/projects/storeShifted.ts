/*
 * Spreads the reply of a shift over the store: the tasks in one action, even if there are none,
 * then each milestone in its own. Absent lists count as empty. `shiftProject` runs this inside a
 * batch.
 */
import type { ShiftReply } from '../../api3/phases';
import type { AppThunk } from '../../state/appThunk';
import type { MilestonesAction } from '../milestones/actionRecords';
import { MILESTONES_UPDATE_START } from '../milestones/actionTypes';
import type { TasksAction } from '../tasks/actionRecords';
import { UPDATE_TASK_BATCH } from '../tasks/actionTypes';

/** Stores what has moved together with a project or a phase. */
export const storeShifted =
  ({ task: tasks = [], milestone: milestones = [] }: ShiftReply): AppThunk<void> =>
  (dispatch) => {
    dispatch<TasksAction>({ type: UPDATE_TASK_BATCH, tasks });
    for (const milestone of milestones) {
      dispatch<MilestonesAction>({ type: MILESTONES_UPDATE_START, milestone });
    }
  };
