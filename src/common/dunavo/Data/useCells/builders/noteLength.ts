import type { ScheduleEntity } from '../../../types/entities';
import type { CellBuild } from './createCellBuild';

/** Keeps the record's length in work days on it and on its repetitions. */
export const noteLength = (
  { cell, cells, fns }: CellBuild,
  entity: ScheduleEntity,
  isMeasuredHere = true,
): void => {
  if (isMeasuredHere) entity.length ??= fns.calcEntityLength(cells, cell.rowId, entity);
  for (const instance of fns.getAllInstances(entity)) instance.length = entity.length;
};
