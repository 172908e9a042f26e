/*
 * Joins each status with its type, so that a status can be shown without a second lookup; a change
 * in either map rebuilds the joined records.
 */
import { createSelector } from 'reselect';
import { DEFAULT_STATUS_COLOR } from '@/libs/constants/colors';
import type { StatusType } from '@/libs/types/statusType';
import { keyBy } from '../lib/keyBy';
import { getRecords } from '../lib/records/recordMap';
import type { ReduxState } from '../state/reduxState';

export const getStatusTypes = (state: Pick<ReduxState, 'statusTypes'>) =>
  state.statusTypes.statusTypes;

/** By id, each with its type's name and colour. */
export const getStatuses = createSelector(
  [(state: Pick<ReduxState, 'statuses'>) => state.statuses.statuses, getStatusTypes],
  (statuses, types) => {
    const enriched = getRecords(statuses).map((status) => {
      // The type can be missing. The name is then undefined and the default colour steps in, as it
      // also does for a type with an empty colour.
      const type: StatusType | undefined = types[status.status_type_id];
      return {
        ...status,
        status_type_name: type?.status_type_name,
        color: type?.color || DEFAULT_STATUS_COLOR,
      };
    });
    return keyBy(enriched, 'status_id');
  },
);
