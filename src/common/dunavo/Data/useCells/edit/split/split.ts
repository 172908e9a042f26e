import type { DateText } from '@/libs/types/dateText';
import type { CellItem } from '../../../../types/cell';
import type { EntityId, EntityMap, ScheduleEntity } from '../../../../types/entities';
import type { CellsState, EditHandler, ReducerProps } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { removeRecord } from '../../load/storeRecords';
import { findRecord } from '../findRecord';
import { place } from '../place';
import { refreshCells } from '../refreshCells';
import { whileEmployed } from '../whileEmployed';
import { endSplit } from './endSplit';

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
  secondId: EntityId,
): CellsState => {
  const { bimaps, maps } = props;
  const map: EntityMap = maps[type];
  const entity = map[id];
  const second = map[secondId];
  if (!entity || !second) return state;
  setEntityMeta(entity, 'isSplitting', false);
  entity.end_date = second.end_date;
  removeRecord(map, secondId);
  const keys = [...place(props, type, id, entity), ...bimaps[type].delete(secondId)];
  refreshCells(props, state.cells, keys);
  return { ...state };
};

/** Shows the record in two pieces, cut before the day; on its first day behind it. */
export const split: EditHandler<'SPLIT'> = (props, state, { item, duplicateItem, day }) => {
  const { dates, maps } = props;
  const { type, entityId: id } = item;
  const secondId = duplicateItem?.entityId;
  const entity = id === undefined ? undefined : findRecord(maps, type, id);
  // The pointer may be over a piece that isn't saved yet.
  if (id === undefined || !duplicateItem || secondId === undefined || !entity) return state;

  const { start_date: start = '' } = entity;
  const { end_date } = findRecord(maps, type, secondId) ?? (duplicateItem.entity as ScheduleEntity);
  const end = end_date || start;
  const cutDay = day === start ? dates.addDays(day, 1) : day;
  if (!day) endSplit(entity);
  if (!cutDay || cutDay <= start) return withdraw(props, state, item, secondId);

  const cut = cutDay <= end ? findCut(props, state, item, { entity, end, day: cutDay }) : undefined;
  if (!cut) return state;
  const second = findRecord(maps, type, secondId) ?? load(props, state, duplicateItem, secondId);
  setEntityMeta(entity, 'isSplitting', true);
  setEntityMeta(second, 'isSplitting', true);
  entity.end_date = cut.firstEnd;
  second.start_date = cut.secondStart;
  const keys = [...place(props, type, id, entity), ...place(props, type, secondId, second)];
  refreshCells(props, state.cells, keys, { useSplitSort: true });
  return { ...state };
};
