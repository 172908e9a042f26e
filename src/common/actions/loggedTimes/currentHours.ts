import type { LoggedTime, LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { type LoggedTimeQuery, loggedTimes as service } from '../../api3/loggedTimes';
import { readPatiently } from '../../lib/answers/readPatiently';
import { hadHours } from '../../reducers/loggedTimes/earlierHours';
import { isSameEntry } from '../../reducers/loggedTimes/isSameEntry';
import { getLoggedTime } from '../../selectors/loggedTimes';
import type { ReduxState } from '../../state/reduxState';
import { formatForRequest } from './formatForRequest';
import { getDaysOfMove } from './loadLoggedTimes';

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

/** Whether a save of notes or hours leaves the entry on its day and its task. */
const isInPlace = (request: LoggedTimeRequest, entry: RawLoggedTime): boolean => {
  const { hours, notes } = entry;
  return isSameEntry(entry, { ...entry, ...request, hours, notes });
};

/** The entry at the service, also where it has moved. */
const fetchCurrentEntry = async (
  { request, previous }: Change,
  state: ReduxState,
): Promise<RawLoggedTime | undefined> => {
  const { logged_time_id = '' } = request;
  const stored = getLoggedTime(state, logged_time_id);
  const { people_id, date } = { ...request, ...stored, ...previous };
  if (!people_id || !date) return undefined;
  let limit = FIRST_LIMIT;
  const findWithin = async (days: LoggedTimeQuery) => {
    const entries = await readPatiently(() => {
      const reading = service.fetchLoggedTimes(days, limit);
      limit = NEXT_LIMIT;
      return reading;
    });
    return entries.find((each) => each.logged_time_id === logged_time_id);
  };
  return (
    (await findWithin({ people_id, start_date: date, end_date: date })) ??
    (await findWithin(getDaysOfMove({ people_id, date }))) ??
    stored
  );
};

/**
 * Gives what brings the request to the entry as the service has it by then, where the person has
 * changed neither hours nor place: another device may have, and no update told of it.
 */
export const followEntry = (change: Change, getState: () => ReduxState) => {
  const { request, previous } = change;
  const stored = getLoggedTime(getState(), request.logged_time_id ?? '');
  // A move may be in the store already.
  const isPlaceUntouched = !previous && stored !== undefined && isInPlace(request, stored);
  return async (): Promise<void> => {
    const current = await fetchCurrentEntry(change, getState());
    if (!current) return;
    request.hours = current.hours;
    if (!isPlaceUntouched || isInPlace(request, current)) return;
    delete request.task_name;
    delete request.task_meta_id;
    Object.assign(request, formatForRequest({ ...current, notes: request.notes }));
  };
};
