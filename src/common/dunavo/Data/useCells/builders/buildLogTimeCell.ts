/*
 * Builds one log-time cell by running a fixed row of steps over a single build object, which holds
 * the cell and what the steps tell each other. Ordering comes last, since it can stack only the
 * items that are already there.
 */
import type { Cell, CellKey } from '../../../types/cell';
import type { BuilderFunctions, BuildOptions, CellStore, EngineProps } from '../../../types/engine';
import { addLoggedTime } from './addLoggedTime';
import { addSelection } from './addSelection';
import { addSuggestedTasks } from './addSuggestedTasks';
import { addTeamHolidays } from './addTeamHolidays';
import { addTimeoffs } from './addTimeoffs';
import { createLogTimeCellBuild } from './createLogTimeCellBuild';
import { orderItems } from './orderItems';

/** Fills a new cell with what one person has logged in a week, and with what they could log. */
export const buildLogTimeCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  opts: BuildOptions,
  fns: BuilderFunctions,
): Cell => {
  const build = createLogTimeCellBuild(props, cells, cellKey, opts, fns);
  // Both lists get a zero for each visible day, so a day without entries reads 0 rather than
  // undefined.
  build.cell.dayHours = Array(build.count).fill(0);
  build.cell.loggedHours = Array(build.count).fill(0);
  addTeamHolidays(build);
  addTimeoffs(build);
  addSuggestedTasks(build);
  addLoggedTime(build);
  addSelection(build);
  return orderItems('logtime', build, opts);
};
