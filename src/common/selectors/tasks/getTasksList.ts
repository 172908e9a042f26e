import { createSelector } from 'reselect';
import { getRecords } from '../../lib/recordMap';
import type { ReduxState } from '../../store/reduxState';

/** All that the store holds, also what only the search knows of. */
export const getTasksList = createSelector(
  [(state: Pick<ReduxState, 'tasks'>) => state.tasks.tasks],
  (tasks) => getRecords(tasks),
);
