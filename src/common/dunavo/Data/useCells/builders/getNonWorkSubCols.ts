/*
 * Turns visible indexes into dates, one by one, and collects those that isWorkDay denies for the
 * row.
 */
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { RowId } from '../../../types/cell';
import type { CellHelpers, CellStore } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';

/** The visible indexes from `x` on, `w` of them, that are no work days. */
export const getNonWorkSubCols = (
  rowId: RowId,
  firstCellDay: number,
  x: number,
  w: number,
  dates: DatesManager,
  cells: CellStore,
  isWorkDay: CellHelpers['isWorkDay'],
  ignoreTimeoff?: ScheduleEntity,
): number[] => {
  const subCols: number[] = [];
  for (let subCol = x; subCol < x + w; subCol += 1) {
    // With x 1 and w 5 this asks about firstCellDay + 1 to firstCellDay + 5; a w of 0 gives an
    // empty list.
    const day = dates.fromNum(firstCellDay + subCol);
    if (!isWorkDay(cells, rowId, day, ignoreTimeoff)) subCols.push(subCol);
  }
  return subCols;
};
