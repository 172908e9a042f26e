import { collate } from '../../../../lib/sort';
import type { Cell } from '../../../types/cell';
import type { LoggedTimeEntity, TaskReference } from '../../../types/entities';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addLoggedTime } from './addLoggedTime';
import { addSelection } from './addSelection';
import { addSuggestedTasks } from './addSuggestedTasks';
import { addTeamHolidays } from './addTeamHolidays';
import { addTimeoffs } from './addTimeoffs';
import type { CellBuild } from './createCellBuild';
import { sortCellItemsY } from './sortCellItemsY';
import { sortLogTimePerTypeAndPriority } from './sortLogTimePerTypeAndPriority';

const isEntry = (
  entity: LoggedTimeEntity | TaskReference | undefined,
): entity is LoggedTimeEntity => Boolean(entity) && !entity?.isTaskReference;

/** Fills a new cell with what one person has logged in a week, and with what they could log. */
export const buildLogTimeCell = (build: CellBuild): Cell => {
  const { cell, cellKey, count, fns, props } = build;
  const { bimaps, maps } = props;
  cell.dayHours = Array(count).fill(0);
  cell.loggedHours = Array(count).fill(0);

  // Also those that were logged in another week for a day of this one.
  const loggedTime = getIdsInCell(bimaps.loggedTime, cellKey)
    .map((id) => maps.loggedTime[id])
    .filter(isEntry);
  addTeamHolidays(build);
  addTimeoffs(build);
  addSuggestedTasks(build, loggedTime);
  addLoggedTime(build, loggedTime);
  addSelection(build);

  sortLogTimePerTypeAndPriority(cell, fns.getPriority);
  sortCellItemsY(cell, fns.overlaps);
  cell.items.sort((a, b) => collate(a.key, b.key));
  return cell;
};
