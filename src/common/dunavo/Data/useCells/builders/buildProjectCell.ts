/*
 * Builds one week of a project's row from its milestones and phases. Bars are first placed within
 * the week and then given a y from sort data that is kept per project, not per week, so a bar
 * stays on the same line from week to week. The height follows the lowest bar that shows here.
 */
import { collate } from '../../../../lib/sort';
import type { Cell, CellItemOf, CellKey } from '../../../types/cell';
import type { BuilderFunctions, CellStore, EngineProps } from '../../../types/engine';
import { getProjectId } from '../keys/cellKeys';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addBarSelection } from './addBarSelection';
import { type CellBuild, createCellBuild } from './createCellBuild';
import { placeBar } from './placeBar';
import { getProjectRowSortData, getSortKey } from './projectRowSortData';

type Bar = CellItemOf<'milestone'> | CellItemOf<'phase'>;

const getBars = (build: CellBuild): Bar[] => {
  const { cellKey, props } = build;
  const { bimaps, maps } = props;
  const bars: Bar[] = [];
  for (const id of getIdsInCell(bimaps.milestone, cellKey)) {
    const entity = maps.milestone[id];
    if (!entity) continue;
    const key = `${cellKey}:milestone:${id}`;
    bars.push({ type: 'milestone', key, entity, entityId: id, ...placeBar(build, entity) });
  }
  for (const id of getIdsInCell(bimaps.phase, cellKey)) {
    const entity = maps.phase[id];
    if (!entity) continue;
    const key = `${cellKey}:phase:${id}`;
    bars.push({ type: 'phase', key, entity, entityId: id, ...placeBar(build, entity) });
  }
  // Bars out of sight are dropped only now, because placeBar has to enter the column they are
  // drawn from in dependsOnCols even for them.
  return bars.filter(({ w }) => w > 0);
};

/** Fills a new cell with one week of a project's milestones and phases. */
export const buildProjectCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  fns: BuilderFunctions,
): Cell => {
  const build = createCellBuild(props, cells, cellKey, fns);
  const { cell } = build;
  const sortData = getProjectRowSortData(cells, getProjectId(cell.rowId), props.maps);
  for (const item of getBars(build)) {
    item.y = sortData[getSortKey(item.entity)];
    // A bar that the sort data doesn't know goes to y 0 and leaves the height as it is.
    if (item.y === undefined) {
      console.log('Missing sort data for item', sortData, item);
      item.y = 0;
    } else {
      // Lines count from 0, so a bar at y 1 needs a height of 2.
      cell.height = Math.max(cell.height, item.y + 1);
    }
    cell.items.push(item);
  }
  addBarSelection(build);
  cell.items.sort((a, b) => collate(a.key, b.key));
  return cell;
};
