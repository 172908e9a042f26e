import type { DateText } from '@/libs/types/dateText';
import type { CellItem } from '../../../../types/cell';
import type { EntityId, EntityMap, ScheduleEntity } from '../../../../types/entities';
import type { CellsState, EditHandler, ReducerProps } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { removeRecord } from '../../load/storeRecords';
import { getUnshortened, shorten } from '../associated/shortenedRecords';
import { findRecord } from '../findRecord';
import { place } from '../place';
import { refreshCells } from '../refreshCells';
import { whileEmployed } from '../whileEmployed';

type Cut = { firstEnd: DateText; secondStart: DateText };

/** The work days next to the cut; nothing where none is left on a side. */
const findCut = (
  { cellHelpers, dates }: ReducerProps,
  { cells }: CellsState,
  item: CellItem,
  { entity, end, day }: { entity: ScheduleEntity; end: DateText; day: DateText },
): Cut | undefined => {
  const rowId = getCellKeyRowId(item.cellKey);
  const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
  const find = (from: DateText, direction: 'L' | 'R') =>
    whileEmployed(() => cellHelpers.findWorkDay(cells, rowId, from, direction, ignoreTimeoff));
  const firstEnd = find(dates.addDays(day, -1), 'L');
  const secondStart = find(day, 'R');
  if (!firstEnd || !secondStart || firstEnd < (entity.start_date ?? '')) return undefined;
  return { firstEnd, secondStart: dates.min(secondStart, end) };
};

/** The second piece is the record as it is now, under an id of its own and in no chain. */
const copyTo = ({ type, entity: piece }: CellItem, entity: ScheduleEntity): void => {
  const { temporaryId, originalId, task_id, timeoff_id }: ScheduleEntity = piece;
  const ids = type === 'task' ? { task_id } : { timeoff_id };
  const { allInstances, repeatInstances, instanceCount, ...fields } = deepCopy(entity);
  const links = { root_task_id: null, parent_task_id: null };
  Object.assign(piece, fields, links, ids, { temporaryId, originalId });
};

const load = (
  { cellHelpers, maps }: ReducerProps,
  { cells }: CellsState,
  { type, entity }: CellItem,
  id: EntityId,
): ScheduleEntity => {
  const data = { [id]: entity };
  const options = { ignoreMissing: true, lazyProcessing: true };
  cellHelpers.loadData(cells, { dataType: type, data, ...options });
  return findRecord(maps, type, id) ?? entity;
};

/** Joins the pieces again. */
const withdraw = (
  props: ReducerProps,
  state: CellsState,
  { type, entityId: id = '' }: CellItem,
  secondItem: CellItem,
): CellsState => {
  const { entityId: secondId = '' } = secondItem;
  const { bimaps, maps } = props;
  const map: EntityMap = maps[type];
  const shown = map[id];
  if (!map[secondId]) return state;
  removeRecord(map, secondId);
  const keys = [...bimaps[type].delete(secondId)];
  // Somebody may have deleted the record meanwhile.
  if (shown) {
    const entity = getUnshortened(shown);
    map[id] = entity;
    keys.push(...place(props, type, id, entity));
  }
  refreshCells(props, state.cells, keys);
  return { ...state };
};

/**
 * Shows the record in two pieces, cut before the day; on its first day behind it. The first is a copy:
 * the store may make a newer record from its own at any time.
 */
export const split: EditHandler<'SPLIT'> = (props, state, { item, duplicateItem, day }) => {
  const { dates, maps } = props;
  const { type, entityId: id } = item;
  const secondId = duplicateItem?.entityId;
  // The pointer may be over a piece that isn't saved yet.
  if (id === undefined || !duplicateItem || secondId === undefined) return state;
  const map: EntityMap = maps[type];
  const shown = map[id];
  if (!shown) return withdraw(props, state, item, duplicateItem);

  const entity = getUnshortened(shown);
  // Before the first cut, and once a load has brought the record again.
  const isWhole = shown === entity;
  if (day && isWhole && entity !== item.entity) copyTo(duplicateItem, entity);
  const { start_date: start = '' } = entity;
  const { end_date }: ScheduleEntity = duplicateItem.entity;
  const end = end_date || start;
  const cutDay = day === start ? dates.addDays(day, 1) : day;
  if (!cutDay || cutDay <= start) return withdraw(props, state, item, duplicateItem);

  const cut = cutDay <= end ? findCut(props, state, item, { entity, end, day: cutDay }) : undefined;
  if (!cut) return isWhole ? withdraw(props, state, item, duplicateItem) : state;
  const second = map[secondId] ?? load(props, state, duplicateItem, secondId);
  const first = shorten(entity, { end_date: cut.firstEnd });
  second.start_date = cut.secondStart;
  for (const piece of [first, second]) {
    setEntityMeta(piece, 'isSplitting', true);
    Object.assign(piece, { preSplitStart: start, preSplitEnd: end });
  }
  map[id] = first;
  const keys = [...place(props, type, id, first), ...place(props, type, secondId, second)];
  refreshCells(props, state.cells, keys, { useSplitSort: true });
  return { ...state };
};
