import type { CellKey } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { getPersonRowId } from '../keys/cellKeys';
import { getPeopleIds } from '../keys/getPeopleIds';

type Inputs = Pick<EngineProps, 'bimaps' | 'maps' | 'rowMetas'> &
  Pick<CellHelpers, 'calcEntityLength'>;

/** Keeps the length in work days on the tasks and time off that have been looked at. */
export const createRecordLengths = ({ bimaps, maps, rowMetas, calcEntityLength }: Inputs) => {
  /** On the row of the last person who has one, whichever row is read first. */
  const ensureLength = (cells: CellStore, entity: ScheduleEntity): void => {
    if (entity.length !== undefined) return;
    const rowIds = getPeopleIds(entity).map(getPersonRowId);
    const rowId = rowIds.findLast((each) => rowMetas.get(each)) ?? rowIds[0] ?? '';
    const length = calcEntityLength(cells, rowId, entity);
    entity.length = length;
    for (const instance of entity.allInstances ?? []) instance.length = length;
  };

  const listMeasured = (keys: Iterable<CellKey>): ScheduleEntity[] => {
    const measured = new Set<ScheduleEntity>();
    const add = (entity: ScheduleEntity | undefined) => {
      if (entity?.length !== undefined) measured.add(entity);
    };
    for (const key of keys) {
      for (const id of bimaps.task.getRev(key)) add(maps.task[id]);
      for (const id of bimaps.timeoff.getRev(key)) add(maps.timeoff[id]);
    }
    return [...measured];
  };

  return {
    ensureLength,
    /** For records that stand in these cells, which may have other work days now. */
    updateLengths(cells: CellStore, keys: Iterable<CellKey>): void {
      for (const entity of listMeasured(keys)) {
        entity.length = undefined;
        ensureLength(cells, entity);
      }
    },
  };
};

export type RecordLengths = ReturnType<typeof createRecordLengths>;
