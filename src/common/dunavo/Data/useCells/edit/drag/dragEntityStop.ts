import type { CellItem } from '../../../../types/cell';
import type { RecordChange, ScheduleChange } from '../../../../types/change';
import type { ScheduleEntity } from '../../../../types/entities';
import type { EditHandler, ReducerProps } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { getEntityMeta, setEntityMeta } from '../../cellStore/entityMeta';
import { getUnshortened } from '../associated/shortenedRecords';
import { createChange } from '../createChange';
import { findRecord } from '../findRecord';
import { refuseAsLost } from '../refuseAsLost';
import { takeStep } from '../takeStep';
import { forgetOldPriority, isReordered, restoreOldPriority } from './changePriority';
import { type DraggedRecord, findDraggedEntity, toDraggedRecord } from './DraggedRecord';

/** Logged time exists once the service has given it an id; that of a copy has a full stop. */
const isNew = ({ entity, item }: DraggedRecord): boolean => {
  if (getEntityMeta(entity, 'temporaryId')) return true;
  if (item.type !== 'loggedTime') return false;
  const { isTaskReference, logged_time_id } = item.originalEntity ?? {};
  return Boolean(isTaskReference) || !logged_time_id || logged_time_id.includes('.');
};

const putDown = ({ entity, item }: DraggedRecord) => {
  setEntityMeta(entity, 'isPlaceholder', undefined);
  // Until the service confirms the entry.
  if (item.originalEntity?.isTaskReference) setEntityMeta(entity, 'isTaskReference', true);
  if (item.type === 'timeRange') entity.range_mode = 'custom';
};

const toChange = (record: DraggedRecord): RecordChange => {
  const { type, id, entity, item } = record;
  const { originalEntity, instanceCount } = item;
  const isCreate = isNew(record);
  const trigger = 'DRAG_ENTITY_STOP';
  return createChange({ type, id, entity, originalEntity, instanceCount, isCreate, trigger });
};

/** Of a record whose neighbour was dragged past it. What changes it already tells that as well. */
const toPriorityChange = (
  { maps }: ReducerProps,
  pendingChanges: readonly ScheduleChange[],
  { type, entityId: id }: CellItem,
): RecordChange[] => {
  const shown = id === undefined ? undefined : findRecord(maps, type, id);
  if (id === undefined || !shown) return [];
  const entity = getUnshortened(shown);
  if (!isReordered(entity)) return [];
  const isKnown = pendingChanges.some((each) => each.type !== 'error' && each.entity === entity);
  // The order is the whole series', whichever occurrence was passed.
  const { instanceCount } = entity;
  const change = { type, id, entity, originalEntity: deepCopy(entity), instanceCount };
  const changes = isKnown ? [] : [createChange(change)];
  for (const each of [...changes, ...pendingChanges]) {
    if (each.type !== type || each.id !== id || !each.originalEntity) continue;
    restoreOldPriority(each.originalEntity, entity);
  }
  forgetOldPriority(entity);
  return changes;
};

/**
 * An edit can change one record for two reasons: a dragged time off comes over a task that is dragged,
 * too, or follows one that is. Before the edit there was only one such record.
 */
const shareOriginals = (changes: readonly ScheduleChange[]) => {
  const originals = new Map<string, ScheduleEntity | undefined>();
  for (const change of changes) {
    if (change.type === 'error') continue;
    const record = `${change.type}:${change.id}`;
    if (originals.has(record)) change.originalEntity = originals.get(record);
    else originals.set(record, change.originalEntity);
  }
};

export const dragEntityStop: EditHandler<'DRAG_ENTITY_STOP'> = (props, state, { items }) => {
  // Without a step of the drag nothing has moved.
  const moved = items.filter(({ record }) => record);
  const records = moved.flatMap((item) => {
    const entity = findDraggedEntity(props, item);
    return entity ? [toDraggedRecord(props, state.cells, item, entity)] : [];
  });
  const isLost = records.length < moved.length;
  const { priorityChangedItems = [] } = state;
  const hasEdits = moved.length + state.pendingChanges.length + priorityChangedItems.length > 0;
  if (!hasEdits) return state;

  const { pendingChanges, ...dropped } = takeStep(props, state, records, (place) => {
    for (const record of records) {
      putDown(record);
      place(record);
    }
  });
  // What is dragged, perhaps by the next drag already, has a change of its own.
  const sorted = priorityChangedItems.filter(({ isPlaceholder }) => !isPlaceholder);
  for (const { entity } of records) forgetOldPriority(entity);
  const changes = records.map(toChange);
  shareOriginals([...changes, ...pendingChanges]);
  changes.push(...sorted.flatMap((item) => toPriorityChange(props, pendingChanges, item)));
  const allChanges = [...changes, ...pendingChanges];
  return {
    ...dropped,
    pendingChanges: [],
    priorityChangedItems: undefined,
    changes: isLost ? refuseAsLost(allChanges) : allChanges,
  };
};
