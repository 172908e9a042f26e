/*
 * Stands in for the host in tests: finds shown items, sends the actions of a drag, resize or
 * split, and takes their changes back. drag, resize and split prepare what the whole gesture
 * shares and return functions for its steps and its end. Afterwards takeChanges empties the list
 * of changes, and takeBack restores the records from the copies in them.
 */
import type { DateText } from '@/libs/types/dateText';
import type { TestEngine } from '../../../../testing/createTestEngine';
import { PERSON_ID } from '../../../../testing/records';
import type { CellItem } from '../../../../types/cell';
import type { ScheduleChange } from '../../../../types/change';
import type { DataType, EntityId, ScheduleEntity } from '../../../../types/entities';
import type { CellsAction, DragItem, Side } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { getCellKeyColIdx, getCellKeyRowId } from '../../keys/cellKeys';
import { findRecord } from '../findRecord';

/** What the schedule's host does with an engine while the user works on the grid. */
export const createGestures = (engine: TestEngine) => {
  const { dispatch, dates } = engine;

  const findEntity = (type: DataType, id: EntityId): ScheduleEntity => {
    const entity = findRecord(engine.getProps().maps, type, id);
    if (!entity) throw new Error(`No ${type} ${id}`);
    return entity;
  };
  /** The first piece of the record's occurrence, as its row shows it. */
  const findItem = (type: DataType, id: EntityId, instance = 0): CellItem => {
    const { allInstances } = findEntity(type, id);
    // A record without such an occurrence stands for itself. The match below is by identity, so an
    // item of another occurrence isn't taken for this one.
    const shown = allInstances?.[instance] ?? findEntity(type, id);
    const keys = engine.getProps().bimaps[type].getFwd(id);
    const items = keys
      .toSorted((a, b) => getCellKeyColIdx(a) - getCellKeyColIdx(b))
      .flatMap((key) => engine.cells._getCell(key)?.items ?? []);
    const item = items.find((each) => each.type === type && each.entity === shown);
    if (!item) throw new Error(`No item shows ${type} ${id}`);
    return item;
  };
  const toDragItem = (item: CellItem, index = 0): DragItem => {
    const { type, entityId = '', cellKey, isStart } = item;
    const entity: ScheduleEntity = item.entity;
    const rowId = getCellKeyRowId(cellKey);
    const first = {
      activeDragged: true,
      isStart,
      colIdx: getCellKeyColIdx(cellKey),
      instanceCount: entity.instanceCount,
    };
    // The first item alone tells where the pointer took hold; for the others the spread of false
    // adds nothing.
    return { type, entityId, rowId, entity, ...(index === 0 && first) };
  };

  type DragStep = { dayDelta: number; rowId?: string; direction?: Side };
  /** Begins a drag of the items; each further call is a step. */
  const drag = (...dragged: CellItem[]) => {
    const items = dragged.map(toDragItem);
    return {
      items,
      // Without a direction the sign of dayDelta decides, and 0 counts as R.
      step: ({ dayDelta, rowId = items[0]?.rowId ?? '', direction }: DragStep) =>
        dispatch({
          type: 'DRAG_ENTITY',
          items,
          dayDelta,
          rowId,
          direction: direction ?? (dayDelta < 0 ? 'L' : 'R'),
        }),
      stop: () => dispatch({ type: 'DRAG_ENTITY_STOP', items }),
    };
  };

  const resize = (item: CellItem) => {
    // Copied before the first step, because the steps change the entity in place.
    const originalEntity = deepCopy(item.entity);
    const send = (action: object) =>
      dispatch({ item: { ...item }, originalEntity, ...action } as unknown as CellsAction);
    return {
      pull: (edge: Side, dayDelta: number) =>
        send({ type: 'RESIZE_ENTITY_HORIZONTAL', edge, dayDelta }),
      pullDown: (hourDelta: number) => send({ type: 'RESIZE_ENTITY_VERTICAL', hourDelta }),
      stop: () => send({ type: 'RESIZE_ENTITY_STOP' }),
    };
  };

  const split = (item: CellItem) => {
    const entity: ScheduleEntity = item.entity;
    const originalEntity = deepCopy(entity);
    // The random part keeps two splits of records with the same start date apart.
    const temporaryId = `${dates.toNum(entity.start_date ?? '')}.${Math.random()}`;
    // Occurrences belong to the whole record, so the copy goes without them.
    const { allInstances, repeatInstances, instanceCount, ...copied } = deepCopy(entity);
    const idProp = item.type === 'task' ? 'task_id' : 'timeoff_id';
    const copy = { ...copied, temporaryId, [idProp]: temporaryId, root_task_id: null };
    const duplicateItem = {
      ...item,
      entityId: temporaryId,
      entity: { ...copy, parent_task_id: null },
    } as CellItem;
    return {
      secondId: temporaryId,
      // The wrapper is new at each step, but the entity inside stays the same object, so what one
      // cut writes to it is there for the next and for confirm.
      cut: (day: DateText | null) =>
        dispatch({ type: 'SPLIT', item, duplicateItem: { ...duplicateItem }, day }),
      confirm: () => dispatch({ type: 'SPLIT_CONFIRM', item, originalEntity, duplicateItem }),
    };
  };

  /** Empties the engine's very list. */
  const takeChanges = (): ScheduleChange[] => {
    const { changes } = engine.getState();
    // The splice empties the array inside the state, so the next call doesn't return the same
    // changes again.
    return changes.splice(0);
  };
  /** What the host does when the changes can't be saved. */
  const takeBack = (changes: readonly ScheduleChange[]) => {
    for (const change of changes) {
      // These two kinds are passed over; the rest name a record to restore.
      if (change.type === 'error' || change.type === 'timeRange') continue;
      const { type, id, entity, originalEntity, isCreate } = change;
      const before = originalEntity?.allInstances?.[0] ?? originalEntity;
      // A created record is removed again; an edited one is loaded as it was before.
      engine.dispatch({
        type: 'LOAD_DATA',
        dataType: type,
        isRemove: isCreate,
        ignoreMissing: true,
        id,
        data: isCreate ? {} : { [id]: before },
      });
      // The caller's own object gets its former values back as well. Fields that the copy lacks
      // stay, and a created record without a copy is left as it is.
      Object.assign(entity, originalEntity);
    }
  };

  return { drag, findEntity, findItem, resize, split, takeBack, takeChanges };
};

export const PERSON_ROW = `person-${PERSON_ID}`;
