/*
 * Adds the holidays found for the cell, in the order of their sorted ids. Each gets one bar, as
 * wide as its days within the week.
 */
import { sortIds } from '../keys/getIdsInCell';
import { getHolidayIds } from '../keys/holidayIds';
import type { CellBuild } from './createCellBuild';

export const addTeamHolidays = ({
  cell,
  cellKey,
  firstCellDay,
  lastCellDay,
  fns,
  props: { maps, bimaps },
}: CellBuild): void => {
  for (const id of sortIds(getHolidayIds(bimaps, cellKey))) {
    const entity = maps.holiday[id];
    if (!entity) continue;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    // A holiday without a day in this week has no width and gets no item.
    if (w <= 0) continue;
    cell.items.push({
      cellKey,
      key: `${cellKey}:holiday:${entity.holiday_id}`,
      type: 'holiday',
      entity,
      entityId: entity.holiday_id,
      x,
      w,
    });
  }
};
