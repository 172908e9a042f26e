import { addDaysToDateText } from '@/libs/dates/dateText';
import type { DateText, GivenDate } from '@/libs/types/dateText';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { getDaysQuery } from '../../api3/helpers/getDaysQuery';
import { type LoggedTimeQuery, loggedTimes as service } from '../../api3/loggedTimes';
import { readPatiently } from '../../lib/answers/readPatiently';
import { chunkArray } from '../../lib/chunkArray';
import { logFailure } from '../../lib/logFailure';
import { delay } from '../../lib/promise';
import { isTaskReferenceId } from '../../lib/scheduled/taskReferenceId';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { getFullLoggedTimesList, getLoggedTime } from '../../selectors/loggedTimes';
import type { AppThunk } from '../../state/appThunk';
import type { LoggedTimeAction, LoggedTimeLoadFinishAction } from './actionRecords';
import {
  LOGGED_TIME_HOURS_LOAD_FAIL,
  LOGGED_TIME_HOURS_LOAD_FINISH,
  LOGGED_TIME_HOURS_LOAD_START,
  LOGGED_TIME_LOAD_FAILED,
  LOGGED_TIME_LOAD_FINISH,
  LOGGED_TIME_LOAD_START,
} from './actionTypes';

const BATCH_SIZE = 500;
const BATCH_PAUSE = 10;

const LOAD_FAILURE = 'Failed to load logged time';

/** Milliseconds for each attempt to find out what came of a change: the person waits for it. */
export const LOOK_LIMIT = 15_000;

export const requestLoggedTimes = (
  query: LoggedTimeQuery,
  timeout?: number,
): Promise<RawLoggedTime[]> => readPatiently(() => service.fetchLoggedTimes(query, timeout));

/** Loads everybody's entries, some at a time so that the page stays quick. Never rejects. */
export const fetchLoggedTimesWithDates =
  (start: GivenDate, end: GivenDate, rebuild = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_START });
    const { getLoaded } = loggedTimeChanges.watch(getState);
    try {
      const fetched = await service.fetchLoggedTimes(getDaysQuery(start, end));
      const [first = [], ...batches] = chunkArray(fetched, BATCH_SIZE);
      const finish = (batch: RawLoggedTime[], shouldRefresh: boolean) =>
        dispatch<LoggedTimeAction>({
          type: LOGGED_TIME_LOAD_FINISH,
          loggedTimes: getLoaded(batch),
          shouldRefresh,
        });
      finish(first, rebuild);
      for (const batch of batches) {
        await delay(BATCH_PAUSE);
        finish(batch, false);
      }
    } catch (error) {
      logFailure(LOAD_FAILURE, error);
      dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_FAILED });
    }
  };

/**
 * Brings a person's days to what the service holds of them: an entry that it no longer has was
 * deleted while no live update told of it. What changed since it was asked stays.
 */
const loadPersonDays =
  (
    personId: number,
    start: DateText,
    end: DateText,
    load?: Pick<LoggedTimeLoadFinishAction, 'fetchKey' | 'rebuild'>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOfDays = ({ people_id, date }: RawLoggedTime) =>
      Number(people_id) === personId && date >= start && date <= end;
    const { getLoaded, isUnclear } = loggedTimeChanges.watch(getState);
    const days = { people_id: personId, start_date: start, end_date: end };
    const answered = await requestLoggedTimes(days, load ? undefined : LOOK_LIMIT);
    const isDoubtful = answered.some(isUnclear);
    const loggedTimes = getLoaded(answered, isOfDays);
    const ids = new Set(loggedTimes.map(({ logged_time_id }) => logged_time_id));
    const deletedIds = getFullLoggedTimesList(getState())
      .filter(isOfDays)
      .map(({ logged_time_id }) => logged_time_id)
      .filter((id) => !ids.has(id));
    dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_FINISH, loggedTimes, deletedIds, ...load });
    // What changed since may come from an answer that is older than this one.
    if (isDoubtful) await dispatch(loadPersonDays(personId, start, end));
  };

/** Loads a person's entries once for each `start`, or again with `rebuild`. Never rejects. */
export const fetchLoggedTime =
  (
    personId: number | null | undefined,
    start: DateText,
    end: DateText,
    rebuild = false,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fetchKey = `${personId}:${start}`;
    if (!personId || (!rebuild && getState().loggedTimes.fetchedLoggedTime[fetchKey])) return;

    dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_START });
    try {
      await dispatch(loadPersonDays(personId, start, end, { fetchKey, rebuild }));
    } catch (error) {
      logFailure(LOAD_FAILURE, error);
      dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_FAILED });
    }
  };

/** Takes over what the service holds of one day, and resolves with whether it could. Never rejects. */
export const reloadPersonDay =
  ({ people_id, date }: Pick<RawLoggedTime, 'people_id' | 'date'>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      // Without a key: the day may begin a week that is still to be loaded.
      await dispatch(loadPersonDays(people_id, date, date));
      return true;
    } catch (error) {
      logFailure(LOAD_FAILURE, error);
      return false;
    }
  };

export type PersonDay = Pick<RawLoggedTime, 'people_id' | 'date'> & { logged_time_id?: string };

/** Days to either side of its own in which an entry is looked for that has moved. */
const FARTHEST_MOVE = 100;

export const getDaysOfMove = ({ people_id, date }: PersonDay) => ({
  people_id,
  start_date: addDaysToDateText(date, -FARTHEST_MOVE),
  end_date: addDaysToDateText(date, FARTHEST_MOVE),
});

/** As `reloadPersonDay`, also for an entry that has moved to another day or was deleted since. */
export const reloadEntry =
  ({ logged_time_id: id, ...day }: PersonDay): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(reloadPersonDay(day)))) return false;
    if (!id || isTaskReferenceId(id) || getLoggedTime(getState(), id)) return true;
    const { getLoaded } = loggedTimeChanges.watch(getState);
    try {
      const entries = await requestLoggedTimes(getDaysOfMove(day), LOOK_LIMIT);
      const loggedTimes = getLoaded(entries).filter(({ logged_time_id }) => logged_time_id === id);
      const deletedIds = loggedTimes.length > 0 ? [] : [id];
      dispatch<LoggedTimeAction>({ type: LOGGED_TIME_LOAD_FINISH, loggedTimes, deletedIds });
      return true;
    } catch (error) {
      logFailure(LOAD_FAILURE, error);
      return false;
    }
  };

type HoursRequest = { personId: number | null | undefined; start: DateText; end: DateText };

/** Loads the sums of a person's days once. Never rejects. */
export const ensureLoggedHoursLoaded =
  ({ personId, start, end }: HoursRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fetchKey = `${personId}:${start}`;
    const loading = getState().loggedTimes.loadingLoggedHours[fetchKey];
    if (!personId || loading === 'FETCHED' || loading === 'FETCHING') return;

    dispatch<LoggedTimeAction>({ type: LOGGED_TIME_HOURS_LOAD_START, fetchKey });
    try {
      const loggedHours = await service.fetchLoggedHours({
        people_id: personId,
        start_date: start,
        end_date: end,
      });
      dispatch<LoggedTimeAction>({ type: LOGGED_TIME_HOURS_LOAD_FINISH, loggedHours, fetchKey });
    } catch (error) {
      logFailure('Failed to load sums of logged time', error);
      dispatch<LoggedTimeAction>({ type: LOGGED_TIME_HOURS_LOAD_FAIL, fetchKey });
    }
  };
