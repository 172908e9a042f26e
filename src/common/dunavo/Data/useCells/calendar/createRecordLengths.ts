import type { CellKey } from '../../../types/cell';
import type { CellHelpers, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { getPersonRowId } from '../keys/cellKeys';
import { getPeopleIds } from '../keys/getPeopleIds';

type Inputs = Pick<EngineProps, 'bimaps' | 'maps' | 'rowMetas'> &
  Pick<CellHelpers, 'calcEntityLength'>;

/** Keeps the length in work days on the tasks and time off that have been looked at. */
export const createRecordLengths = ({ bimaps, maps, rowMetas, calcEntityLength }: Inputs) => {
  /** On the row of the last person who has one, whichever row asks first. */
  const calcOwnLength: CellHelpers['calcEntityLength'] = (cells, _rowId, entity) => {
    const rowIds = getPeopleIds(entity).map(getPersonRowId);
    const rowId = rowIds.findLast((each) => rowMetas.get(each)) ?? rowIds[0] ?? '';
    return calcEntityLength(cells, rowId, entity);
  };

  const listMeasured = (keys: Iterable<CellKey>): ScheduleEntity[] => {
    const measured = new Set<ScheduleEntity>();
    const add = (entity: ScheduleEntity | undefined) => {
      if (entity?.length !== undefined) measured.add(entity);
    };
    for (const key of keys) {
      for (const id of bimaps.task.getLinked(key)) add(maps.task[id]);
      for (const id of bimaps.timeoff.getRev(key)) add(maps.timeoff[id]);
    }
    return [...measured];
  };

  return {
    calcOwnLength,
    /** In the last person cell of a rebuild that holds the task. */
    shouldComputeTaskLength: ((cellKey, { task_id }, { lastAffectedCellKeyByTaskId: lastKeys }) =>
      lastKeys?.[task_id ?? ''] === cellKey) satisfies CellHelpers['shouldComputeTaskLength'],
    /**
     * Measures the records again whose cells may have other work days now. Whoever has drawn one of
     * them may ask for its length while the others stay unread.
     */
    measureAfter:
      (buildCells: CellHelpers['buildCells']): CellHelpers['buildCells'] =>
      (cells, keys, options) => {
        const affectedKeys = [...keys];
        const measured = listMeasured(affectedKeys);
        buildCells(cells, affectedKeys, options);
        for (const entity of measured) {
          entity.length = calcOwnLength(cells, '', entity);
          for (const instance of entity.allInstances ?? []) instance.length = entity.length;
        }
      },
  };
};
