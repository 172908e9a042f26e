/*
 * Turns the results of one range load into six actions, one for each kind of record.
 * ScheduleDataFetcher calls watchLoadedRecords before it sends the requests and the returned
 * function once the answers are in, within a batch. In between, the watchers follow the store, so
 * that an answer doesn't overwrite a newer change. Tasks, time off and one-offs are keyed by id
 * again after their watcher has gone through the rows.
 */
import type { Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import type { LoggedTimeAction } from '../../../actions/loggedTimes/actionRecords';
import { LOGGED_TIME_LOAD_FINISH } from '../../../actions/loggedTimes/actionTypes';
import type { OneOffsAction } from '../../../actions/oneOffs/actionRecords';
import { ONEOFFS_LOAD_FINISH } from '../../../actions/oneOffs/actionTypes';
import type { StatusesAction } from '../../../actions/statuses/actionRecords';
import { STATUSES_LOAD_FINISH } from '../../../actions/statuses/actionTypes';
import type { TasksAction } from '../../../actions/tasks/actionRecords';
import { FETCH_TASKS_SUCCESS } from '../../../actions/tasks/actionTypes';
import type { TimeoffsAction } from '../../../actions/timeoffs/actionRecords';
import { FETCH_TIMEOFFS_SUCCESS } from '../../../actions/timeoffs/actionTypes';
import type { TimerAction } from '../../../actions/timer/actionRecords';
import { TIMER_FETCH_SUCCESS } from '../../../actions/timer/actionTypes';
import { keyBy } from '../../../lib/keyBy';
import { loggedTimeChanges } from '../../../reducers/loggedTimes';
import { oneOffChanges } from '../../../reducers/oneOffs';
import { statusChanges } from '../../../reducers/statuses';
import { taskChanges } from '../../../reducers/tasks';
import { timeoffChanges } from '../../../reducers/timeoffs';
import { timerChanges } from '../../../reducers/timer';
import type { ReduxState } from '../../../state/reduxState';
import type { FetchResult } from './ScheduleDataFetcherAPI';

type LoadedAction =
  TasksAction | TimeoffsAction | StatusesAction | OneOffsAction | LoggedTimeAction | TimerAction;

/**
 * Called when the requests go out. Gives what makes the actions of their results, in the order in
 * which the slices get them; what has changed meanwhile stays as the store has it.
 */
export const watchLoadedRecords = (getState: () => ReduxState) => {
  // The watches have to begin before the requests: one begun after the answer couldn't tell what
  // had changed during the wait. Each load has its own set, as several ranges can be under way at
  // once.
  const tasks = taskChanges.watch(getState);
  const timeoffs = timeoffChanges.watch(getState);
  const statuses = statusChanges.watch(getState);
  const oneOffs = oneOffChanges.watch(getState);
  const loggedTimes = loggedTimeChanges.watch(getState);
  const timers = timerChanges.watch(getState);

  // With shouldRefresh, the argument has to be the complete result and not just the news, or
  // records that the store already holds would be lost. An empty result still yields its action,
  // so there are six in each case.
  return (loaded: FetchResult, shouldRefresh: boolean): LoadedAction[] => [
    {
      type: FETCH_TASKS_SUCCESS,
      skipFormatting: true,
      shouldRefresh,
      // The loaded ones and those of the store have the store's form already.
      items: keyBy(tasks.getLoaded(Object.values(loaded.tasks)) as Task[], 'task_id'),
    },
    {
      type: FETCH_TIMEOFFS_SUCCESS,
      skipFormatting: true,
      shouldRefresh,
      items: keyBy(timeoffs.getLoaded(Object.values(loaded.timeoffs)) as Timeoff[], 'timeoff_id'),
    },
    {
      type: STATUSES_LOAD_FINISH,
      shouldRefresh,
      statuses: Array.isArray(loaded.statuses)
        ? statuses.getLoaded(loaded.statuses)
        : loaded.statuses,
    },
    {
      type: ONEOFFS_LOAD_FINISH,
      shouldRefresh,
      oneOffs: keyBy(oneOffs.getLoaded(Object.values(loaded.oneOffs)), 'oneoff_id'),
    },
    {
      type: LOGGED_TIME_LOAD_FINISH,
      shouldRefresh,
      loggedTimes: loggedTimes.getLoaded(loaded.loggedTimes),
    },
    {
      type: TIMER_FETCH_SUCCESS,
      shouldRefresh,
      timers: timers.getLoaded(loaded.timers),
    },
  ];
};
