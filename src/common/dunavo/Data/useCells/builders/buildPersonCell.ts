/*
 * Builds a person's cell by handing one build object from step to step. The day totals are set to
 * zero before the first step, and stacking waits until the last has run, because it works on the
 * finished list of items.
 */
import type { Cell, CellKey } from '../../../types/cell';
import type { BuilderFunctions, BuildOptions, CellStore, EngineProps } from '../../../types/engine';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addPersonTimeoffs } from './addPersonTimeoffs';
import { addSelection } from './addSelection';
import { addStatuses } from './addStatuses';
import { addTasks } from './addTasks';
import { addTeamHolidays } from './addTeamHolidays';
import { type CellBuild, createCellBuild } from './createCellBuild';
import { orderItems } from './orderItems';

const addOneOffs = ({ cell, cellKey, firstCellDay, lastCellDay, fns, props }: CellBuild) => {
  for (const id of getIdsInCell(props.bimaps.oneOff, cellKey)) {
    const entity = props.maps.oneOff[id];
    if (!entity) continue;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    const key = `${cellKey}:oneOff:${id}`;
    // A record without a visible day in this week has a width of 0 and gets no item. A Saturday in
    // a week that begins on Sunday gives x 6 and w 1.
    if (w > 0) cell.items.push({ cellKey, key, type: 'oneOff', entity, entityId: id, x, w });
  }
};

/** Fills a new cell with one person's week in the schedule. */
export const buildPersonCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  opts: BuildOptions,
  fns: BuilderFunctions,
): Cell => {
  const build = createCellBuild(props, cells, cellKey, fns);
  build.cell.dayHours = Array(build.count).fill(0);
  addOneOffs(build);
  addTeamHolidays(build);
  addStatuses(build);
  addPersonTimeoffs(build);
  addTasks(build, opts);
  addSelection(build);
  return orderItems('person', build, opts);
};
