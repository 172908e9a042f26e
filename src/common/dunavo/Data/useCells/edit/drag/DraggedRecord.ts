import type { DateText } from '@/libs/types/dateText';
import type { RowId } from '../../../../types/cell';
import type { CellStore } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';
import type { DragItem, ReducerProps } from '../../../../types/reducer';
import { getUnshortened } from '../associated/shortenedRecords';
import { findRecord } from '../findRecord';
import { getWorkDayDelta } from '../getWorkDayDelta';
import type { EditedRecord } from '../takeStep';

export type DraggedRecord = EditedRecord & {
  item: DragItem;
  /** The row that the record is dragged over. */
  rowId: RowId;
  /** Time off is never in its own way. */
  ignoreTimeoff: ScheduleEntity | undefined;
  /** The first day without the drag. */
  baseStart: DateText;
  /** In work days. */
  length: number;
};

/**
 * The newest record, also while a time off shortens it; none once somebody has deleted it. One that
 * isn't stored yet may be on the item alone.
 */
export const findDraggedEntity = (
  { cellHelpers, maps }: ReducerProps,
  { type, entityId, entity: own, instanceCount = 0, record }: DragItem,
): ScheduleEntity | undefined => {
  const shown = findRecord(maps, type, entityId);
  if (!shown) return !record || own?.temporaryId ? own : undefined;
  const entity = getUnshortened(shown);
  // A series may have become shorter.
  const isThere = entity === record || cellHelpers.getAllInstances(entity)[instanceCount];
  return isThere ? entity : undefined;
};

/** What has been taken up since, also while this drop waits for its chain. */
const listLater = (props: ReducerProps, { next }: DragItem): ScheduleEntity[] => {
  if (!next) return [];
  const entity = findRecord(props.maps, next.type, next.entityId) ?? next.entity;
  return [entity, ...listLater(props, next)];
};

/** Of an item that has been taken up. */
export const toDraggedRecord = (
  props: ReducerProps,
  cells: CellStore,
  item: DragItem,
  entity: ScheduleEntity,
  rowId: RowId = item.rowId,
): DraggedRecord => {
  const { start_date: baseStart = '', end_date, length = 1 } = item.baseValues ?? {};
  const { originalEntity } = item;
  const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
  return {
    item,
    type: item.type,
    id: item.entityId,
    entity,
    get former() {
      // A copy has stood nowhere before, but may be put back on its original.
      if (entity.temporaryId && entity.start_date !== baseStart) return undefined;
      // Of a series it has the dates of the first occurrence.
      return originalEntity?.repeat_state
        ? { ...originalEntity, start_date: baseStart, end_date }
        : originalEntity;
    },
    later: listLater(props, item),
    rowId,
    ignoreTimeoff,
    baseStart,
    length,
    getDayDelta: () =>
      getWorkDayDelta(props, cells, item.rowId, baseStart, entity.start_date ?? '', ignoreTimeoff),
  };
};
