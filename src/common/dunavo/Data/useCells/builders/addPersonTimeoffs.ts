/*
 * Adds a person's time off to the cell, with a height and day totals only where getHours gives a
 * number. Whole days and public holidays are still added, but without either.
 */
import { isTentativeTimeoff } from '../../../../lib/timeoffs';
import type { CellItemOf } from '../../../types/cell';
import { addDayHours } from './addDayHours';
import type { CellBuild } from './createCellBuild';
import { getPersonItemHeight } from './getPersonItemHeight';
import { placeTimeoffs } from './placeTimeoffs';

/** None for whole days, which fill their column. A request without hours asks for a work day. */
const getHours = (
  { cell, firstCellDay, props: { dates, rowMetas } }: CellBuild,
  { entity, x }: CellItemOf<'timeoff'>,
): number | undefined => {
  if (entity.region_holiday_id) return undefined;
  if (!isTentativeTimeoff(entity)) return entity.full_day ? undefined : (entity.hours ?? 0);
  const day = dates.fromNum(firstCellDay + x);
  // The work hours come as a list for the week, from which x picks the day. A row without metadata
  // gives undefined, and the request is then treated like a whole day.
  return entity.hours ?? rowMetas.get(cell.rowId)?.getDailyWorkHours(day)[x];
};

export const addPersonTimeoffs = (build: CellBuild): void => {
  for (const { item } of placeTimeoffs(build)) {
    const hours = getHours(build, item);
    if (hours !== undefined) {
      item.h = getPersonItemHeight(hours, build.props);
      addDayHours(build.cell, item, hours);
    }
    build.cell.items.push(item);
  }
};
