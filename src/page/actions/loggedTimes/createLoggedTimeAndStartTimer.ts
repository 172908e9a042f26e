import type { LoggedTimeRequest } from '@/libs/types/loggedTime';
import type { TimerAppThunk } from '../../state/timerAppState';
import { type PendingTimerStart, startTimerOnWork } from '../startTimerOnWork';

/** Work that nothing was logged on yet. */
type NewWork = Pick<LoggedTimeRequest, 'people_id' | 'project_id' | 'phase_id' | 'task_name'> & {
  people_ids?: readonly number[];
  date: NonNullable<LoggedTimeRequest['date']>;
  notes?: string | null;
  task_meta_id?: number | null;
};

/** The service makes the entry when the timer starts. Rejects work without project or phase. */
export const createLoggedTimeAndStartTimer =
  (loggedTime: NewWork): TimerAppThunk<Promise<PendingTimerStart>> =>
  async (dispatch) => {
    const { people_id, people_ids, project_id, phase_id, date, task_name, notes, task_meta_id } =
      loggedTime;
    if (phase_id == null) throw new Error('A timer on new work needs a phase, or 0 for none');
    return dispatch(
      startTimerOnWork({
        people_id,
        people_ids,
        project_id,
        phase_id: String(phase_id),
        date,
        task_name,
        notes,
        task_meta_id,
      }),
    );
  };
