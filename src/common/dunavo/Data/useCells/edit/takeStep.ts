import type { CellKey } from '../../../types/cell';
import type { ScheduleChange } from '../../../types/change';
import type { DataType, EntityId, ScheduleEntity } from '../../../types/entities';
import type { CellsState, ReducerProps } from '../../../types/reducer';
import { refreshCells } from './refreshCells';
import { isOutOfEmployment } from './whileEmployed';

export type EditedRecord = {
  type: DataType;
  id: EntityId;
  entity: ScheduleEntity;
  /** As it was before the gesture. */
  former?: ScheduleEntity | undefined;
  /** What has had a gesture of its own since, and so follows this one no more. */
  later?: ScheduleEntity[];
  /** Work days by which the record has moved since the gesture began, as it stands now. */
  getDayDelta: () => number;
};

/**
 * Moves the records of a gesture, and then what they concern, which first goes back to where it stood
 * before the gesture. A step that would leave another record without a work day moves nothing. `move`
 * has to call `place` for each record whose days or people it has changed.
 */
export const takeStep = (
  props: ReducerProps,
  state: CellsState,
  edited: readonly EditedRecord[],
  move: (place: (record: EditedRecord) => void) => void,
): CellsState => {
  const { bimaps, cellHelpers } = props;
  const { cells } = state;
  const affected = new Set<CellKey>();
  const pendingChanges: ScheduleChange[] = [];
  const entities = new Set(edited.flatMap(({ entity, later = [] }) => [entity, ...later]));

  const getKeys = ({ type, id }: EditedRecord) => bimaps[type].getFwd(id);
  // Tasks leave the work days as they are; else the next question for them counts with the change.
  const changesWorkDays = edited.some(({ type }) => type !== 'task');
  const touch = (keys: readonly CellKey[]) => {
    for (const key of keys) {
      affected.add(key);
      if (changesWorkDays) cells._builder?.mark(cells, key);
    }
  };
  const putInto = (record: EditedRecord, keys: readonly CellKey[]) => {
    const formerKeys = getKeys(record);
    bimaps[record.type].replace(record.id, [...keys]);
    touch([...formerKeys, ...keys]);
  };

  /** Whether each other record keeps a work day; else none of them changes. */
  const associate = (): boolean => {
    try {
      for (const record of edited) {
        const { former } = record;
        const options = { dayDelta: record.getDayDelta(), edited: entities, former };
        const keys = getKeys(record);
        touch(cellHelpers.applyChanges(cells, keys, record.entity, pendingChanges, options));
      }
      return true;
    } catch (error) {
      if (!isOutOfEmployment(error)) throw error;
      touch(cellHelpers.unapplyChanges(pendingChanges.splice(0)));
      return false;
    }
  };

  touch(cellHelpers.unapplyChanges(state.pendingChanges));
  touch(edited.flatMap(getKeys));
  const former = edited.map((record) => ({ fields: { ...record.entity }, keys: getKeys(record) }));
  move((record) => putInto(record, cellHelpers.getApplicableCellKeys(record.entity)));
  if (!associate()) {
    for (const [index, record] of edited.entries()) {
      Object.assign(record.entity, former[index]?.fields);
      putInto(record, former[index]?.keys ?? []);
    }
    if (state.pendingChanges.length > 0) associate();
  }
  refreshCells(props, cells, affected);
  return { ...state, pendingChanges };
};
