import type { ScheduleEntity } from '../../../types/entities';
import type { CellBuild } from './createCellBuild';
import { getNonWorkSubCols } from './getNonWorkSubCols';

/** An unbroken run of a record's work days. */
export type Part = { x: number; w: number; isStart: boolean; isEnd: boolean };

/**
 * What the cell shows of the record: its span, cut at each day off. A part that a day off ends is
 * never the record's end, even where the record ends on that very day.
 */
export const placeParts = (
  { cell, cells, firstCellDay, lastCellDay, fns, props: { dates } }: CellBuild,
  entity: ScheduleEntity,
  ignoreTimeoff?: ScheduleEntity,
): Part[] => {
  const { start_date = '', end_date } = entity;
  const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
  const daysOff = new Set(
    getNonWorkSubCols(cell.rowId, firstCellDay, x, w, dates, cells, fns.isWorkDay, ignoreTimeoff),
  );
  const startsHere = dates.toNum(start_date) >= firstCellDay;
  const endsHere = dates.toNum(end_date || start_date) <= lastCellDay;

  const parts: Part[] = [];
  let partX = x;
  while (partX < x + w) {
    let partEnd = partX;
    while (partEnd < x + w && !daysOff.has(partEnd)) partEnd += 1;
    if (partEnd > partX) {
      parts.push({
        x: partX,
        w: partEnd - partX,
        isStart: startsHere && parts.length === 0,
        isEnd: endsHere && partEnd === x + w,
      });
    }
    partX = partEnd + 1;
  }
  return parts;
};
