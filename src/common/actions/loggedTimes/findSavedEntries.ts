import { accumulateDecimalHours } from '@/libs/hours/decimalHours';
import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { isSameEntry } from '../../reducers/loggedTimes/isSameEntry';
import { getTimedHours } from './getTimedHours';
import { LOOK_LIMIT, requestLoggedTimes } from './loadLoggedTimes';

const isSavedAs = (
  entry: RawLoggedTime,
  // The service gives a new entry a place of its own.
  { task_name, task_meta_id, priority: _priority, ...request }: LoggedTimeRequest,
  timers: readonly Timer[],
) => {
  const isTask = task_meta_id ? entry.task_meta_id === task_meta_id : entry.task_name === task_name;
  // A new entry may have got time since.
  const timed = request.logged_time_id ? 0 : getTimedHours(entry.logged_time_id, timers);
  const hours = timed ? accumulateDecimalHours(request.hours ?? 0, timed) : request.hours;
  return isTask && isSameEntry(entry, { ...entry, ...request, hours: hours ?? entry.hours });
};

/** What the service holds of the days that the requests are for. */
export const requestDaysOf = async (
  requests: readonly Pick<LoggedTimeRequest, 'people_id' | 'date'>[],
): Promise<RawLoggedTime[]> => {
  const days = requests.map(({ date = '' }) => date).sort();
  const [start_date] = days;
  const end_date = days.at(-1);
  if (!start_date || !end_date) return [];
  const [people_id, ...others] = new Set(requests.map((request) => request.people_id));
  const person = people_id && others.length === 0 && { people_id };
  return requestLoggedTimes({ ...person, start_date, end_date }, LOOK_LIMIT);
};

/**
 * What came of a save that got no answer, if all of it is among the entries. `isNew` tells whether
 * an entry may have come from the save.
 */
export const findSavedEntries = (
  requests: readonly LoggedTimeRequest[],
  among: readonly RawLoggedTime[],
  timers: readonly Timer[],
  isNew: (id: string) => boolean,
): RawLoggedTime[] | undefined => {
  const entries = new Set(among);
  const saved = requests.flatMap((request) => {
    const isCandidate = ({ logged_time_id }: RawLoggedTime) =>
      request.logged_time_id ? request.logged_time_id === logged_time_id : isNew(logged_time_id);
    const found = [...entries].find(
      (entry) => isCandidate(entry) && isSavedAs(entry, request, timers),
    );
    if (!found) return [];
    // The same hours may be logged twice on purpose.
    entries.delete(found);
    return found;
  });
  return saved.length === requests.length ? saved : undefined;
};
