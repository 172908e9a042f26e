import type { LoggedTime, LoggedTimeRequest } from '@/libs/types/loggedTime';
import { loggedTimes as service } from '../../api3/loggedTimes';
import { readPatiently } from '../../lib/answers/readPatiently';
import { hadHours } from '../../reducers/loggedTimes/earlierHours';
import { getLoggedTime } from '../../selectors/loggedTimes';
import type { ReduxState } from '../../state/reduxState';

/** Milliseconds: the save waits for it, and the connection may hang. */
const FIRST_LIMIT = 5_000;
/** The service itself may be that slow. */
const NEXT_LIMIT = 20_000;

/** An entry before its change. */
export type EntryBefore = Partial<Pick<LoggedTime, 'hours' | 'people_id' | 'date'>>;

type Change = { request: LoggedTimeRequest; previous: EntryBefore | null | undefined };

/**
 * Whether a save tells of hours only because it sends the entry whole. A save of notes comes without
 * the entry from before it, and what it says of the hours may be out of date.
 */
export const areHoursUntouched = (
  { request: { logged_time_id = '', hours }, previous }: Change,
  state: ReduxState,
): boolean => {
  if (hours === undefined) return false;
  if (previous?.hours !== undefined) return Number(previous.hours) === Number(hours);
  const stored = getLoggedTime(state, logged_time_id);
  if (!stored) return false;
  return Number(stored.hours) === Number(hours) || hadHours(stored, hours);
};

/** The entry's hours at the service: another device may have logged time that no update told of. */
export const fetchCurrentHours = async (
  { request, previous }: Change,
  state: ReduxState,
): Promise<number | undefined> => {
  const { logged_time_id = '' } = request;
  const stored = getLoggedTime(state, logged_time_id);
  const { people_id, date } = { ...request, ...stored, ...previous };
  if (!people_id || !date) return request.hours;
  const days = { people_id, start_date: date, end_date: date };
  const entries = await readPatiently((attempt) =>
    service.fetchLoggedTimes(days, attempt === 0 ? FIRST_LIMIT : NEXT_LIMIT),
  );
  const entry = entries.find((each) => each.logged_time_id === logged_time_id) ?? stored;
  return entry?.hours ?? request.hours;
};
