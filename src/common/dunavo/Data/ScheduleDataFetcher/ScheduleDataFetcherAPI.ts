/*
 * Loads six kinds of records for one range of days and gives them the form that the store keeps.
 * ScheduleDataFetcher calls the six methods together with one payload, and a rejection of one
 * fails the whole range. Tasks, time off and one-offs come back keyed by id. The flags of the
 * payload decide whether statuses, logged times and timers are requested at all.
 */
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { OneOff } from '@/libs/types/oneOff';
import type { RawStatus } from '@/libs/types/status';
import type { RawTask, Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import type { Timer } from '@/libs/types/timer';
import { type RangeRequest, scheduleRanges } from '../../../api3/scheduleRanges/scheduleRanges';
import { formatTask, formatTimeoff } from '../../../lib/formatters';
import { keyBy } from '../../../lib/keyBy';
import { mapInSlices } from '../../../lib/mapInSlices';

export type FetchPayload = RangeRequest & { withLoggedTimes: boolean; withTimers: boolean };

export type FetchResult = {
  tasks: Record<string, Task>;
  timeoffs: Record<string, Timeoff>;
  oneOffs: Record<string, OneOff>;
  /** An empty record in the desktop timer, which shows none. */
  statuses: RawStatus[] | Record<string, never>;
  loggedTimes: RawLoggedTime[];
  timers: Timer[];
};

/** Loads what a schedule shows of a range of days, in the form that the store keeps. */
export class ScheduleDataFetcherAPI {
  async fetchTasks(payload: RangeRequest): Promise<FetchResult['tasks']> {
    const rows = await scheduleRanges.fetchTasks(payload);
    const format = (row: RawTask) => formatTask(row);
    // Nobody scrolls the timer, whose day waits for its tasks.
    const tasks = payload.isNativeTimerApp ? rows.map(format) : await mapInSlices(rows, format);
    return keyBy(tasks, 'task_id');
  }

  async fetchTimeoffs(payload: RangeRequest): Promise<FetchResult['timeoffs']> {
    const rows = await scheduleRanges.fetchTimeoffs(payload);
    return keyBy(
      rows.map((row) => formatTimeoff(row)),
      'timeoff_id',
    );
  }

  async fetchOneOffs(payload: RangeRequest): Promise<FetchResult['oneOffs']> {
    return keyBy(await scheduleRanges.fetchOneOffs(payload), 'oneoff_id');
  }

  /**
   * The empty record isn't an array, and by that watchLoadedRecords knows to pass it on without
   * asking its watcher.
   */
  async fetchStatuses(payload: RangeRequest): Promise<FetchResult['statuses']> {
    return payload.isNativeTimerApp ? {} : scheduleRanges.fetchStatuses(payload);
  }

  /**
   * A shared link gets an empty list without a request, even when withLoggedTimes is true.
   */
  async fetchLoggedTimes(payload: FetchPayload): Promise<FetchResult['loggedTimes']> {
    const isWanted = payload.withLoggedTimes && !payload.sharedLink;
    return isWanted ? scheduleRanges.fetchLoggedTimes(payload) : [];
  }

  /**
   * ScheduleDataFetcher sets withTimers to the value of withLoggedTimes, so its loads request both
   * lists or neither.
   */
  async fetchTimers(payload: FetchPayload): Promise<FetchResult['timers']> {
    const isWanted = payload.withTimers && !payload.sharedLink;
    return isWanted ? scheduleRanges.fetchTimers(payload) : [];
  }
}
