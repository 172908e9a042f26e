import type { Cell, CellItem } from '../../../../types/cell';
import type { CellStore } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';
import type { EditActionOf, EditHandler, ReducerProps } from '../../../../types/reducer';
import { toCellKey } from '../../keys/cellKeys';
import { findRecord } from '../findRecord';
import { refreshCells } from '../refreshCells';
import { changePriority } from './changePriority';

/** Priorities are whole numbers, with room for later items between them. */
const GAP = 10;

export const floorAverage = (a: number, b: number): number => Math.floor((a + b) / 2);

/** The dragged item is in the next week when it doesn't fit under the pointer. */
const findPlaceholder = (
  cells: CellStore,
  { rowId, colIdx, direction }: EditActionOf<'DRAG_SORT'>,
): { cell: Cell; item: CellItem } | undefined => {
  for (let column = colIdx; ; column += direction === 'R' ? 1 : -1) {
    const key = toCellKey(rowId, column);
    const cell = cells[key];
    if (!cell) return undefined;
    const item = cell.items.find(({ isPlaceholder }) => isPlaceholder);
    if (item) return { cell, item };
  }
};

/** What stands on the same days and has a priority in this view, from top to bottom. */
const getNeighbours = ({ cellHelpers }: ReducerProps, cell: Cell, placeholder: CellItem) =>
  cellHelpers
    .getOverlappingItems(cell, placeholder)
    .filter(({ h }) => h)
    .filter(
      (item) =>
        placeholder.type !== 'loggedTime' || (item.type === 'loggedTime' && !item.isTaskReference),
    );

const getMiddle = ({ y = 0, h = 0 }: CellItem) => y + h / 2;

export const dragSort: EditHandler<'DRAG_SORT'> = (props, state, action) => {
  const { rowId, cellHour } = action;
  const { bimaps, cellHelpers, maps } = props;
  const { cells, priorityChangedItems = [] } = state;
  const found = findPlaceholder(cells, action);
  if (!found) return state;

  const neighbours = getNeighbours(props, found.cell, found.item);
  const above = neighbours.findLast((item) => getMiddle(item) < cellHour);
  const below = neighbours.find((item) => getMiddle(item) > cellHour);

  const getRecord = ({ type, entityId, entity }: CellItem): ScheduleEntity =>
    (entityId !== undefined && findRecord(maps, type, entityId)) || entity;
  const getPriority = (item: CellItem) => cellHelpers.getPriority(rowId, getRecord(item));

  const changed = new Map<ScheduleEntity, CellItem>();
  const earlier = new Set(priorityChangedItems.map(getRecord));
  const change = (item: CellItem, priority: number) => {
    const entity = getRecord(item);
    // A record cut in two by a day off is there twice.
    if (changed.has(entity) || priority === getPriority(item)) return;
    changePriority(props, rowId, entity, priority, !earlier.has(entity));
    changed.set(entity, item);
  };

  if (above && below) {
    const [upper, lower] = [getPriority(above), getPriority(below)];
    if (lower - upper >= 2) {
      change(found.item, floorAverage(upper, lower));
    } else {
      change(found.item, upper + GAP / 2);
      for (const item of neighbours.slice(neighbours.indexOf(above) + 1)) {
        change(item, getPriority(item) + GAP);
      }
    }
  } else if (below) {
    change(found.item, getPriority(below) - GAP);
  } else if (above) {
    change(found.item, getPriority(above) + GAP);
  }
  if (changed.size === 0) return state;

  const items = [...changed.values()];
  const keys = items.flatMap(({ type, entityId }) =>
    entityId === undefined ? [] : bimaps[type].getFwd(entityId),
  );
  refreshCells(props, cells, keys);
  // What an earlier step has changed has to be saved as well.
  const stillChanged = priorityChangedItems.filter((item) => !changed.has(getRecord(item)));
  return { ...state, priorityChangedItems: [...stillChanged, ...items] };
};
