/*
 * Lists the stored one-off days, and makes the list again only when their map changes.
 */
import { createSelector } from 'reselect';
import { getRecords } from '../lib/records/recordMap';
import type { ReduxState } from '../state/reduxState';

export const getOneOffDays = createSelector(
  [(state: Pick<ReduxState, 'oneOffs'>) => state.oneOffs.oneOffs],
  (oneOffs) => getRecords(oneOffs),
);
