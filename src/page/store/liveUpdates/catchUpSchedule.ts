/*
 * Fetches the tasks and time off of the shown days and merges them into the store as two replacing
 * actions. The watches on both slices are opened before the first wait, and are asked for their
 * loaded records only once the answers are in. catchUpRecords then combines these with what is
 * stored, using the two row converters below. Two checks guard the writing: a changed session
 * drops the answer, and changed days start the whole run over. Both actions go out in one batch.
 */
import { deepEqual } from 'fast-equals';
import type { TasksAction } from '@/common/actions/tasks/actionRecords';
import { FETCH_TASKS_SUCCESS } from '@/common/actions/tasks/actionTypes';
import type { TimeoffsAction } from '@/common/actions/timeoffs/actionRecords';
import { FETCH_TIMEOFFS_SUCCESS } from '@/common/actions/timeoffs/actionTypes';
import { getPageAccess } from '@/common/dunavo/Data/ScheduleDataFetcher/getPageAccess';
import { ScheduleDataFetcherAPI } from '@/common/dunavo/Data/ScheduleDataFetcher/ScheduleDataFetcherAPI';
import { keyBy } from '@/common/lib/keyBy';
import { batch } from '@/common/lib/pageStore/batch';
import { isKnown } from '@/common/lib/records/isKnown';
import { rememberSession } from '@/common/lib/request/sessionCaches';
import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import { shownDays } from '@/common/lib/scheduled/shownDays';
import { taskChanges } from '@/common/reducers/tasks';
import { timeoffChanges } from '@/common/reducers/timeoffs';
import { findFullTimeoff } from '@/common/reducers/timeoffs/timeoffRecords';
import { addDaysToDateText } from '@/libs/dates/dateText';
import type { Task, TaskSearchRow } from '@/libs/types/task';
import type { Timeoff, TimeoffSearchRow } from '@/libs/types/timeoff';
import type { TimerAppState, TimerAppThunk } from '@/page/state/timerAppState';
import { catchUpNotes } from './catchUpNotes';
import { catchUpRecords, type Days } from './catchUpRecords';

const api = new ScheduleDataFetcherAPI();

/** The days of a grid, or the one week that the timer shows; none before the first load. */
export const getShownDays = ({ schedule }: Pick<TimerAppState, 'schedule'>): Days | undefined => {
  const { startDate, endDate } = schedule;
  if (startDate && endDate) return { startDate, endDate };
  // The week of the timer is kept outside the store, in shownDays. While it is unset,
  // catchUpSchedule returns without a request.
  if (!shownDays.latest) return undefined;
  const { start_date, end_date } = shownDays.latest;
  // The end moves one day on, so a week with the end_date 2024-03-17 gives the endDate 2024-03-18.
  return { startDate: start_date, endDate: addDaysToDateText(end_date, 1) };
};

const toTaskSearchRow = (task: Task): TaskSearchRow => {
  const { task_id, name, people_ids, project_id, phase_id, billable, status } = task;
  return {
    data_type: 'search',
    task_id,
    name,
    people_ids,
    project_id,
    phase_id,
    billable,
    status,
  };
};

/**
 * The id becomes a number here whatever form the stored record has, and a missing type name
 * becomes empty text.
 */
const toTimeoffSearchRow = (timeoff: Timeoff): TimeoffSearchRow => ({
  data_type: 'search',
  timeoff_id: Number(timeoff.timeoff_id),
  timeoff_type_name: timeoff.timeoff_type_name ?? '',
  people_ids: timeoff.people_ids,
});

/** Brings the tasks and the time off of the shown days to what the service holds of them. */
export const catchUpSchedule =
  (isRetry: boolean): TimerAppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const days = getShownDays(getState());
    if (!days) return;
    // Must be taken before the first await, since the check after the answers is about the session
    // in which the work began.
    const isSameSession = rememberSession();
    const tasks = taskChanges.watch(getState);
    const timeoffs = timeoffChanges.watch(getState);
    const jwtAccessToken = await dispatch(getJWTAccessToken(isRetry));
    const request = { ...days, ...getPageAccess(getState()), jwtAccessToken };
    // If either request fails, the promise rejects before any dispatch, and both slices keep what
    // they had.
    const [listedTasks, listedTimeoffs] = await Promise.all([
      api.fetchTasks(request),
      api.fetchTimeoffs(request),
    ]);
    const allTasks = await catchUpNotes(Object.values(listedTasks), getState().tasks.tasks);
    if (!isSameSession()) return;
    // getShownDays builds a new object on each call, so the days are compared by content. The new
    // run opens its own watches and asks for the new days.
    if (!deepEqual(days, getShownDays(getState()))) return dispatch(catchUpSchedule(isRetry));

    // Where isKnown accepts the stored full record for the fetched one, the stored object itself
    // is passed on instead of the fetched one.
    const allTimeoffs = Object.values(listedTimeoffs).map((timeoff) => {
      const known = findFullTimeoff(getState().timeoffs.timeoffs, String(timeoff.timeoff_id));
      return known && isKnown(timeoff, known) ? known : timeoff;
    });
    const loadedTasks = keyBy(tasks.getLoaded(allTasks) as Task[], 'task_id');
    const loadedTimeoffs = keyBy(timeoffs.getLoaded(allTimeoffs) as Timeoff[], 'timeoff_id');
    const replacing = { skipFormatting: true, shouldRefresh: true } as const;
    batch(() => {
      // Read after the last await, so the merge starts from what the store holds now and not from
      // what it held when the requests went out.
      const stored = getState();
      dispatch<TasksAction>({
        type: FETCH_TASKS_SUCCESS,
        ...replacing,
        items: catchUpRecords(stored.tasks.tasks, loadedTasks, days, toTaskSearchRow),
      });
      dispatch<TimeoffsAction>({
        type: FETCH_TIMEOFFS_SUCCESS,
        ...replacing,
        items: catchUpRecords(stored.timeoffs.timeoffs, loadedTimeoffs, days, toTimeoffSearchRow),
      });
    });
  };
