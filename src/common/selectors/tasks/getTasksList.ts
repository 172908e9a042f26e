import { createSelector } from 'reselect';
import { getRecords } from '../../lib/recordMap';
import type { ReduxState } from '../../store/reduxState';

/** Also what only the search knows of. */
export const getTasksMapRaw = (state: Pick<ReduxState, 'tasks'>) => state.tasks.tasks;

export const getTasksList = createSelector([getTasksMapRaw], (tasks) => getRecords(tasks));
