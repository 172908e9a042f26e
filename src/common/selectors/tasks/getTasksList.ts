import { createSelector } from 'reselect';
import { getRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';

/** Also what only the search knows of. */
export const getTasksMapRaw = (state: Pick<ReduxState, 'tasks'>) => state.tasks.tasks;

export const getTasksList = createSelector([getTasksMapRaw], (tasks) => getRecords(tasks));
