import type { TimerCreateRequest, TimerUpdateRequest } from '@/common/api3/timers/timers';
import type { Timer } from '@/libs/types/timer';
import type { Times } from './unsavedWork';
import type { WorkEntry } from './workEntry';

export const toTimerCreateRequest = (
  entry: WorkEntry,
  { start_timestamp, end_timestamp }: Times,
): TimerCreateRequest => {
  const { task_id, task_meta_id, task_name, phase_id, people_id, project_id, date, notes } = entry;
  if (people_id === undefined) throw new Error('A timer needs a person');
  return {
    ...(entry.isTaskReference
      ? { task_id, task_meta_id, task_name, phase_id, notes }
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
}: Pick<Timer, '_id'> & Times): TimerUpdateRequest => ({ _id, start_timestamp, end_timestamp });
