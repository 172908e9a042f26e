import type { CellItemOf } from '../../../types/cell';
import type { ScheduleEntity } from '../../../types/entities';
import { getEntityMeta } from '../cellStore/entityMeta';
import type { CellBuild } from './createCellBuild';
import { setVisibleLength } from './setVisibleLength';

type BarPlace = Pick<
  CellItemOf<'phase'>,
  'cellKey' | 'x' | 'w' | 'isStart' | 'isEnd' | 'isPlaceholder'
>;

/**
 * Where the cell shows a record that is drawn as one bar, from its first cell across all of its
 * weeks. Wherever another of its cells is drawn, the first one has to be drawn with it.
 */
export const placeBar = (build: CellBuild, entity: ScheduleEntity): BarPlace => {
  const { cell, cellKey, firstCellDay, lastCellDay, count, fns, props } = build;
  const { dates } = props;
  const { start_date = '', end_date } = entity;
  entity.length ||= dates.diffDays(start_date, end_date || start_date) + 1;
  setVisibleLength(props, entity);

  const [column, position] = dates.toDescriptor(start_date);
  // On a day hidden at its week's end a bar begins out of sight.
  const firstColumn = position >= count ? column + 1 : column;
  const isStart = firstColumn === cell.colIdx;
  // The time range is the exception: the week of its first day counts, in sight or not.
  if (!isStart) cell.dependsOnCols.push(entity.time_range_id ? column : firstColumn);
  return {
    cellKey,
    ...fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay),
    isStart,
    isEnd: isStart,
    isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
  };
};
