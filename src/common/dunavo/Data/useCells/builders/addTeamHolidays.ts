import { getHolidayKey } from '../keys/getHolidayKey';
import { getIdsInCell } from '../keys/getIdsInCell';
import type { CellBuild } from './createCellBuild';

export const addTeamHolidays = ({
  cell,
  cellKey,
  firstCellDay,
  lastCellDay,
  fns,
  props: { maps, bimaps },
}: CellBuild): void => {
  for (const id of getIdsInCell(bimaps.holiday, getHolidayKey(cellKey))) {
    const entity = maps.holiday[id];
    if (!entity) continue;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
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
