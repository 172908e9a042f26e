/*
 * Thunks that load tasks by days, by id or by chain, and hand them to the store as
 * FETCH_TASKS_SUCCESS. Each starts watching the store before its request and passes the rows
 * through getLoaded when they arrive, so the watch spans the whole time they are under way. A load
 * by days records its failure, whereas the other two reject.
 */
import type { GivenDate } from '@/libs/types/dateText';
import type { RawTask } from '@/libs/types/task';
import { getDaysQuery } from '../../api3/helpers/getDaysQuery';
import { scheduledTasks } from '../../api3/scheduledTasks';
import { formatTaskId } from '../../lib/formatters';
import { logFailure } from '../../lib/logFailure';
import { batch } from '../../lib/pageStore/batch';
import { shownDays } from '../../lib/scheduled/shownDays';
import { taskChanges } from '../../reducers/tasks';
import { findFullTask } from '../../reducers/tasks/taskRecords';
import { timeoffChanges } from '../../reducers/timeoffs';
import type { AppThunk } from '../../state/appThunk';
import { fetchedTimeoffs } from '../timeoffs/loadTimeoffs';
import type { TasksAction } from './actionRecords';
import { FETCH_TASKS, FETCH_TASKS_FAILURE, FETCH_TASKS_SUCCESS } from './actionTypes';

export const fetchTasks = (): TasksAction => ({ type: FETCH_TASKS });

/** Loads everybody's tasks of these days, both included. Never rejects. */
export const fetchTasksWithDates =
  (start: GivenDate, end: GivenDate, rebuild?: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(fetchTasks());
    const { getLoaded } = taskChanges.watch(getState);
    try {
      // Set before the request, so it holds the days last asked for, even when their load fails.
      shownDays.latest = getDaysQuery(start, end);
      const rows = await scheduledTasks.fetchTasks(start, end);
      dispatch<TasksAction>({ type: FETCH_TASKS_SUCCESS, items: getLoaded(rows), rebuild });
    } catch (error) {
      dispatch<TasksAction>({ type: FETCH_TASKS_FAILURE, error });
      logFailure('Failed to fetch tasks with dates', error);
    }
  };

/** The task with its whole notes. */
export const fetchTask =
  (id: string | number): AppThunk<Promise<RawTask>> =>
  async (dispatch, getState) => {
    const { getLoaded } = taskChanges.watch(getState);
    const row = await scheduledTasks.fetchTask(formatTaskId({ task_id: id }));
    // The stored record may hold just an excerpt of the notes, so it has to be replaced by this
    // one.
    dispatch<TasksAction>({
      type: FETCH_TASKS_SUCCESS,
      items: getLoaded([row]),
      rebuild: true,
    });
    // The caller gets the row as the service sent it, not what getLoaded made of it.
    return row;
  };

/** Loads the chain of a linked task once. */
export const fetchLinkedEntities =
  (taskId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { tasks, fetchedRootIds } = getState().tasks;
    const rootTaskId = findFullTask(tasks, taskId)?.root_task_id;
    // Nothing is requested for a task that is not stored in full, has no chain, or whose chain is
    // marked as fetched.
    if (!rootTaskId || fetchedRootIds[rootTaskId]) return;

    const { getLoaded } = taskChanges.watch(getState);
    // The reply can bring time offs too, so their watch also has to start before the request.
    const timeoffs = timeoffChanges.watch(getState);
    const reply = await scheduledTasks.fetchLinkedTasks(rootTaskId);
    batch(() => {
      const items = getLoaded(reply.tasks);
      // The rootTaskId tells the store that this chain was loaded whole, which the check above
      // relies on.
      dispatch<TasksAction>({ type: FETCH_TASKS_SUCCESS, items, rootTaskId });
      if (reply.timeoffs?.length) {
        dispatch(fetchedTimeoffs(timeoffs.getLoaded(reply.timeoffs)));
      }
    });
  };
