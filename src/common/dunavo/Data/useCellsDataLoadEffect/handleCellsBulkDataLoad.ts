import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { getArchivedProjectsIdsSet } from '../../../selectors/projects/projectsSlice';
import type { DataType } from '../../types/entities';
import type { DataMap } from '../../types/load';
import type { CellsDispatch } from '../../types/reducer';
import { selectBulkData } from './selectBulkData';

/** Of each type that is ready and another map than before. */
const getChangedTypes = (last: DataMap, next: DataMap): DataMap => {
  const changed: DataMap = {};
  for (const [key, data] of Object.entries(next)) {
    const dataType = key as DataType;
    if (data && data !== last[dataType]) changed[dataType] = data;
  }
  return changed;
};

export type LastBulkLoad = { data?: DataMap; archivedProjectsIds?: ReadonlySet<number> };

/**
 * Sends the maps of the record types that have changed. Missing logged time stays: a deleted entry
 * comes as a placeholder, and the offers to log a task stand in no map of the store.
 */
export const handleCellsBulkDataLoad = (
  state: ScheduleReduxState,
  dispatch: CellsDispatch,
  last: LastBulkLoad,
): LastBulkLoad => {
  const data = selectBulkData(state);
  const archivedProjectsIds = getArchivedProjectsIdsSet(state);
  const dataMap = getChangedTypes(last.data ?? {}, data);
  // Nobody is offered a task of an archived project for logging.
  if (archivedProjectsIds !== last.archivedProjectsIds) dataMap.loggedTime = data.loggedTime;
  if (Object.keys(dataMap).length > 0) {
    dispatch({
      type: 'LOAD_BULK_DATA',
      dataMap,
      lazyProcessing: true,
      ignoreMissing: { loggedTime: true },
    });
  }
  return { data, archivedProjectsIds };
};
