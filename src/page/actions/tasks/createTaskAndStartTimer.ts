import type { EditedTask } from '@/common/actions/tasks/actionRecords';
import type { TimerAppThunk } from '../../state/timerAppState';
import { type PendingTimerStart, startTimerOnWork } from '../startTimerOnWork';
import { createTask } from './createTask';

/** Resolves once the task is there; rejects, and starts nothing, when the service refuses it. */
export const createTaskAndStartTimer =
  (task: EditedTask): TimerAppThunk<Promise<PendingTimerStart>> =>
  async (dispatch) => {
    const created = await dispatch(createTask(task));
    const { people_id, people_ids, project_id, start_date, task_id, task_meta_id } = created;
    return dispatch(
      startTimerOnWork({
        people_id,
        people_ids,
        project_id,
        date: start_date,
        task_id,
        task_meta_id,
      }),
    );
  };
