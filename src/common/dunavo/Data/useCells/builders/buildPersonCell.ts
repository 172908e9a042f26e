import { collate } from '../../../../lib/sort';
import type { Cell } from '../../../types/cell';
import type { BuildOptions } from '../../../types/engine';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addPersonTimeoffs } from './addPersonTimeoffs';
import { addSelection } from './addSelection';
import { addStatuses } from './addStatuses';
import { addTasks } from './addTasks';
import { addTeamHolidays } from './addTeamHolidays';
import type { CellBuild } from './createCellBuild';
import { sortCellItemsY } from './sortCellItemsY';
import { sortPersonCellPerTypeAndPriority } from './sortPersonCellPerTypeAndPriority';

const addOneOffs = ({ cell, cellKey, firstCellDay, lastCellDay, fns, props }: CellBuild) => {
  for (const id of getIdsInCell(props.bimaps.oneOff, cellKey)) {
    const entity = props.maps.oneOff[id];
    if (!entity) continue;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    const key = `${cellKey}:oneOff:${id}`;
    if (w > 0) cell.items.push({ cellKey, key, type: 'oneOff', entity, entityId: id, x, w });
  }
};

/** Fills a new cell with one person's week in the schedule. */
export const buildPersonCell = (build: CellBuild, options: BuildOptions): Cell => {
  const { cell, count, fns, props } = build;
  cell.dayHours = Array(count).fill(0);
  addOneOffs(build);
  addTeamHolidays(build);
  addStatuses(build);
  addPersonTimeoffs(build);
  addTasks(build);
  addSelection(build);

  sortPersonCellPerTypeAndPriority(cell, options, fns.getPriority, props.dates);
  sortCellItemsY(cell, fns.overlaps);
  // Screens draw the items in this order, so that an item keeps its place while it is re-stacked.
  cell.items.sort((a, b) => collate(a.key, b.key));
  return cell;
};
