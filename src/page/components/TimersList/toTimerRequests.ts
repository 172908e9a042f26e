import type { TimerCreateRequest, TimerUpdateRequest } from '@/common/api3/timers/timers';
import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import type { Timer } from '@/libs/types/timer';
import type { TimeRequest } from '../../store/unsavedTimes';
import { NEW_TIMER_ID } from '../TimerRow/newTimerId';

export const toTimerCreateRequest = (
  entry: LoggedTimeEntity | TaskReference,
  { start_timestamp, end_timestamp }: Timer,
): TimerCreateRequest => {
  const { task_id, task_meta_id, task_name, phase_id, people_id, project_id, date } = entry;
  if (people_id === undefined) throw new Error('A timer needs a person');
  return {
    ...(entry.isTaskReference
      ? { task_id, task_meta_id, task_name, phase_id }
      : { logged_time_id: entry.logged_time_id }),
    people_id,
    project_id,
    date,
    start_timestamp,
    end_timestamp: end_timestamp ?? start_timestamp,
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  };
};

export const toTimerUpdateRequest = ({
  _id,
  start_timestamp,
  end_timestamp,
}: Timer): TimerUpdateRequest => ({ _id, start_timestamp, end_timestamp });

/** The finished timer that a request leads to. */
export const toRequestedTimer = (request: TimeRequest): Timer => ({
  _id: NEW_TIMER_ID,
  active: false,
  ...request,
});
