import { createSelector } from 'reselect';
import { getRecords } from '../lib/recordMap';
import type { ReduxState } from '../store/reduxState';

export const getOneOffDays = createSelector(
  [(state: Pick<ReduxState, 'oneOffs'>) => state.oneOffs.oneOffs],
  (oneOffs) => getRecords(oneOffs),
);
