import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import type { LoggedTimesState } from '../../reducers/loggedTimes';
import { isSameEntry } from '../../reducers/loggedTimes/isSameEntry';
import { requestPersonLoggedTimes } from './loadLoggedTimes';

/**
 * After a save that got no answer: what the service holds of it, if anything. A second attempt
 * would log the same time twice.
 */
export const findSavedEntry = async (
  // The service gives a new entry a place of its own.
  { task_name, task_meta_id, priority: _priority, ...request }: LoggedTimeRequest,
  known: LoggedTimesState['loggedTimes'],
): Promise<RawLoggedTime | undefined> => {
  const { logged_time_id, people_id, date } = request;
  if (!people_id || !date) return undefined;
  const entries = await requestPersonLoggedTimes(people_id, date, date).catch(() => []);
  return entries.find((entry) => {
    const isCandidate = logged_time_id
      ? entry.logged_time_id === logged_time_id
      : !known[entry.logged_time_id];
    const isTask = task_meta_id
      ? entry.task_meta_id === task_meta_id
      : entry.task_name === task_name;
    return isCandidate && isTask && isSameEntry(entry, { ...entry, ...request });
  });
};
