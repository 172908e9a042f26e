import type { CellStore } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';
import type { DragItem, ReducerProps } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { whileEmployed } from '../whileEmployed';
import { isTakenInLaterWeek } from './isTakenInLaterWeek';

/** Draws one occurrence of a repeating record alone. */
const singleOut = (entity: ScheduleEntity, instanceCount: number | undefined) => {
  const occurrence = entity.allInstances?.[instanceCount ?? -1];
  if (!occurrence) return;
  entity.start_date = occurrence.start_date;
  entity.end_date = occurrence.end_date;
  setEntityMeta(entity, 'repeatInstances', undefined);
};

/**
 * At the first step of a drag: makes the record the drop placeholder and notes on the item where it
 * stands. Side panels note that themselves.
 */
export const takeUp = (
  { cellHelpers, dates }: ReducerProps,
  cells: CellStore,
  item: DragItem,
  entity: ScheduleEntity,
  isAlone: boolean,
): void => {
  item.originalEntity ??= deepCopy(entity);
  if (item.baseValues) return;
  const { rowId, colIdx = 0 } = item;
  setEntityMeta(entity, 'isPlaceholder', true);
  if (entity.isTaskReference) setEntityMeta(entity, 'isTaskReference', false);
  singleOut(entity, item.instanceCount);

  // The length of a copy doesn't follow the time off that it passes over.
  const isCopy = Boolean(entity.temporaryId && entity.length);
  const isShared = isAlone && (entity.people_ids?.length ?? 0) > 1;
  if (!isCopy || isShared) entity.length = cellHelpers.calcEntityLength(cells, rowId, entity);

  if (isAlone && isTakenInLaterWeek(dates, item, entity)) {
    const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
    entity.start_date =
      whileEmployed(() => cellHelpers.firstWorkDay(cells, rowId, colIdx, ignoreTimeoff)) ??
      entity.start_date;
    entity.end_date = cellHelpers.calcEntityEndDate(cells, rowId, entity);
  }
  const { length, start_date, end_date, date } = entity;
  item.baseValues = { length, start_date, end_date: end_date || start_date };
  if (date) item.baseValues.date = date;
};
