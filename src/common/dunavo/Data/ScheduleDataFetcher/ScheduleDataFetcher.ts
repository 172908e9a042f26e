import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { ScheduleState } from '@/libs/types/scheduleState';
import { logFailure } from '../../../lib/logFailure';
import { batch } from '../../../lib/pageStore/batch';
import { delay } from '../../../lib/promise';
import { getJWTAccessToken } from '../../../lib/request/tokens/getJWTAccessToken';
import type { AppDispatch, AppThunk } from '../../../state/appThunk';
import type { ReduxState } from '../../../state/reduxState';
import type { ScheduleAction } from '../../state/actionRecords';
import {
  FETCH_SCHED_RANGE,
  FETCH_SCHED_RANGE_FAILURE,
  FETCH_SCHED_RANGE_SUCCESS,
} from '../../state/actionTypes';
import { compareWithStore } from './compareWithStore';
import { getPageAccess } from './getPageAccess';
import { getRangeStart } from './getRangeStart';
import { groupBlocks } from './groupBlocks';
import type { FetchPayload, FetchResult, ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';
import { watchLoadedRecords } from './watchLoadedRecords';

/** Milliseconds until what failed is asked for again; a service in trouble isn't to be flooded. */
const RETRY_PAUSE = 5000;

/** `endDate` is the first day after the blocks. */
export type DateRange = { startDate: DateText; endDate: DateText; ranges: readonly number[] };

/** Week columns, both included. */
export type ColumnRange = {
  colStart: number;
  colStop: number;
  personId?: number | null | undefined;
  withLoggedTimes?: boolean | undefined;
  /** Whether the first blocks to arrive may take the place of all that the store holds. */
  canBeRefreshed?: boolean | undefined;
};

export type FetcherState = ReduxState & { schedule: ScheduleState };

/** Loads the week blocks of a schedule, each once. */
export class ScheduleDataFetcher {
  constructor(
    readonly api: ScheduleDataFetcherAPI,
    readonly datesRef: { readonly current: DatesManager },
    /** The blocks taken in hand; a reset puts another list in the place of this one. */
    readonly fetchedRangesRef: { readonly current: number[] },
    readonly weeksPerFetch: number,
    readonly dispatch: AppDispatch<FetcherState>,
  ) {}

  readonly workerFetch = async (payload: FetchPayload): Promise<FetchResult> => {
    const [tasks, timeoffs, oneOffs, statuses, loggedTimes, timers] = await Promise.all([
      this.api.fetchTasks(payload),
      this.api.fetchTimeoffs(payload),
      this.api.fetchOneOffs(payload),
      this.api.fetchStatuses(payload),
      this.api.fetchLoggedTimes(payload),
      this.api.fetchTimers(payload),
    ]);
    return { tasks, timeoffs, oneOffs, statuses, loggedTimes, timers };
  };

  /** Resolves with what it asks for, once it has begun to. */
  readonly fetchScheduleRanges =
    (
      blocks: readonly number[],
      personId?: number | null,
      withLoggedTimes = false,
      canBeRefreshed = false,
    ): AppThunk<Promise<DateRange[]>, FetcherState> =>
    async (dispatch, getState) => {
      const { fetchedRanges, fetchRequestedRanges } = getState().schedule;
      const pageAccess = getPageAccess(getState());
      const ownList = this.fetchedRangesRef.current;
      const isReset = () => this.fetchedRangesRef.current !== ownList;

      const wanted = blocks
        .filter((block) => !fetchRequestedRanges.includes(block))
        .sort((a, b) => a - b);
      if (wanted.length === 0) {
        console.log('Canceling range loading', blocks);
        return [];
      }
      const jwtAccessToken = await dispatch(getJWTAccessToken());
      if (isReset()) return [];

      const load = async ({ startDate, endDate, ranges }: DateRange) => {
        const getActions = watchLoadedRecords(getState);
        try {
          const loaded = await this.workerFetch({
            startDate,
            endDate,
            personId,
            withLoggedTimes,
            withTimers: withLoggedTimes,
            jwtAccessToken,
            ...pageAccess,
          });
          // The timer's day waits for its tasks, and there are few that it could know.
          const pickNews = pageAccess.isNativeTimerApp
            ? () => loaded
            : await compareWithStore(loaded, getState);
          // By then it may be another company's store.
          if (isReset()) return;
          const isFirst =
            fetchedRanges.length === 0 && getState().schedule.fetchedRanges.length === 0;
          batch(() => {
            // A refresh takes away what it doesn't name.
            const shouldRefresh = canBeRefreshed && isFirst;
            const actions = getActions(shouldRefresh ? loaded : pickNews(), shouldRefresh);
            for (const action of actions) dispatch(action);
            dispatch<ScheduleAction>({
              type: FETCH_SCHED_RANGE_SUCCESS,
              ranges,
              startDate,
              endDate,
            });
          });
        } catch (error) {
          if (isReset()) return;
          logFailure('Failed to fetch a range of the schedule', error);
          await delay(RETRY_PAUSE);
          if (isReset()) return;
          this.release(ranges);
          dispatch<ScheduleAction>({ type: FETCH_SCHED_RANGE_FAILURE, ranges });
        }
      };

      const dateRanges = groupBlocks(wanted, this.weeksPerFetch).map((run) => this.toDates(run));
      dispatch<ScheduleAction>({ type: FETCH_SCHED_RANGE, ranges: wanted });
      for (const dateRange of dateRanges) load(dateRange);
      return dateRanges;
    };

  /** Loads what is missing of the columns. Resolves as `fetchScheduleRanges` does. */
  readonly ensureRangeFetched = async ({
    colStart,
    colStop,
    personId,
    withLoggedTimes,
    canBeRefreshed,
  }: ColumnRange): Promise<DateRange[]> => {
    if (colStart === 0 && colStop === 0) return [];
    const ownList = this.fetchedRangesRef.current;
    const blocks: number[] = [];
    const last = getRangeStart(colStop, this.weeksPerFetch);
    let block = getRangeStart(Math.max(0, colStart), this.weeksPerFetch);
    for (; block <= last; block += this.weeksPerFetch) {
      if (!ownList.includes(block)) blocks.push(block);
    }
    if (blocks.length === 0) return [];

    // At once, so that a call that comes before the first answer doesn't ask again.
    ownList.push(...blocks);
    return this.dispatch(
      this.fetchScheduleRanges(blocks, personId, withLoggedTimes, canBeRefreshed),
    );
  };

  private toDates(ranges: readonly number[]): DateRange {
    const dates = this.datesRef.current;
    const [start = 0] = ranges;
    const end = (ranges.at(-1) ?? start) + this.weeksPerFetch;
    return { startDate: dates.fromNum(start * 7), endDate: dates.fromNum(end * 7), ranges };
  }

  /** The blocks can be asked for again. */
  private release(blocks: readonly number[]) {
    const ownList = this.fetchedRangesRef.current;
    const kept = ownList.filter((block) => !blocks.includes(block));
    ownList.splice(0, ownList.length, ...kept);
  }
}
