/*
 * Builds the header's cells in two ways that don't touch each other. Holidays and milestones
 * become marks in a list indexed by visible day, while the time range becomes a bar item, which
 * depends on the week it starts in. The full header cell takes both, the plain time range cell
 * only the second.
 */
import type { Cell, CellKey, DayHighlight } from '../../../types/cell';
import type { BuilderFunctions, CellStore, EngineProps } from '../../../types/engine';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addBarSelection } from './addBarSelection';
import { type CellBuild, createCellBuild } from './createCellBuild';
import { placeBar } from './placeBar';

/** Team holidays, then public ones, then milestones, on each visible day that they cover. */
const getHighlights = (build: CellBuild): (DayHighlight[] | undefined)[] => {
  const { cellKey, firstCellDay, lastCellDay, fns } = build;
  const { bimaps, maps } = build.props;
  const highlights: (DayHighlight[] | undefined)[] = [];
  const mark = (entity: DayHighlight | undefined) => {
    if (!entity) return;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    // Days without a mark stay holes in the list. A span with x 4 and w 1 touches index 4 alone,
    // and a w of 0 marks nothing; within a day, records keep the order of the calls below.
    for (let day = x; day < x + w; day += 1) highlights[day] = [...(highlights[day] ?? []), entity];
  };
  for (const id of getIdsInCell(bimaps.holiday, cellKey)) mark(maps.holiday[id]);
  for (const id of getIdsInCell(bimaps.timeoff, cellKey)) {
    // Time off counts only as a public holiday; a person's own day off marks nothing here.
    if (maps.timeoff[id]?.region_holiday_id) mark(maps.timeoff[id]);
  }
  for (const id of getIdsInCell(bimaps.milestone, cellKey)) mark(maps.milestone[id]);
  return highlights;
};

type BuildHeaderCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  fns: BuilderFunctions,
) => Cell;

export const buildTimeRangeCell: BuildHeaderCell = (props, cells, cellKey, fns) => {
  const build = createCellBuild(props, cells, cellKey, fns);
  const { cell } = build;
  for (const id of getIdsInCell(props.bimaps.timeRange, cellKey)) {
    const entity = props.maps.timeRange[id];
    if (!entity) continue;
    const key = `${cellKey}:timeRange:${id}`;
    const place = placeBar(build, entity);
    // The check follows placeBar, as a range out of sight must still enter its column in
    // dependsOnCols.
    if (place.w > 0) cell.items.push({ type: 'timeRange', key, entity, entityId: id, ...place });
  }
  addBarSelection(build);
  return cell;
};

/** Fills a new cell with one week of the header: marked days, the time range and the selection. */
export const buildTopCell: BuildHeaderCell = (props, cells, cellKey, fns) => {
  const build = createCellBuild(props, cells, cellKey, fns);
  build.cell.highlights = getHighlights(build);
  // The same key leads to the same cell in the store, so the highlights set above stay on it.
  return buildTimeRangeCell(props, cells, cellKey, fns);
};
