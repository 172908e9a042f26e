import type { DateText } from '@/libs/types/dateText';
import type { CellStore } from '../../../../types/engine';
import type { ReducerProps } from '../../../../types/reducer';
import type { DraggedRecord } from './DraggedRecord';

/** The record keeps its length in work days; back at its place, it ends as it did, even on a day off. */
export const setDraggedStart = (
  { cellHelpers }: ReducerProps,
  cells: CellStore,
  { entity, item, rowId, baseStart, length }: DraggedRecord,
  start: DateText,
): void => {
  entity.start_date = start;
  if (entity.date) entity.date = start;
  entity.end_date = item.baseValues?.end_date ?? start;
  const isBack =
    start === baseStart && cellHelpers.calcEntityLength(cells, rowId, entity) === length;
  entity.length = length;
  if (!isBack) entity.end_date = cellHelpers.calcEntityEndDate(cells, rowId, entity);
};
