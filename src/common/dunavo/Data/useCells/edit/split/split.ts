import type { DateText } from '@/libs/types/dateText';
import type { CellItem } from '../../../../types/cell';
import type { EntityId, EntityMap, ScheduleEntity } from '../../../../types/entities';
import type { CellsState, EditHandler, ReducerProps } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { removeRecord } from '../../load/storeRecords';
import { findRecord } from '../findRecord';
import { place } from '../place';
import { refreshCells } from '../refreshCells';
import { takeBackStep } from '../takeBackStep';
import { whileEmployed } from '../whileEmployed';
import { endSplit } from './endSplit';

type Cut = { firstEnd: DateText; secondStart: DateText };

/** The record that is shown in pieces, and a copy of it from before. */
type Whole = {
  record: ScheduleEntity;
  originalEntity: ScheduleEntity;
  /** Somebody else has changed it since the pointer came to it. */
  isRenewed: boolean;
};

/** By the second piece: the host may copy its item. */
const wholes = new WeakMap<ScheduleEntity, Whole>();

export const getWhole = ({ entity }: CellItem): Whole | undefined => wholes.get(entity);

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

/** Before the first cut, and once a load has brought a newer record. */
const takeUp = (
  props: ReducerProps,
  item: CellItem,
  secondItem: CellItem,
  record: ScheduleEntity,
) => {
  const former = getWhole(secondItem);
  if (former) takeBackStep(props, record, former.record, former.originalEntity);
  const isRenewed = record !== item.entity;
  wholes.set(secondItem.entity, { record, originalEntity: deepCopy(record), isRenewed });
  if (isRenewed) copyTo(secondItem, record);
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
  wholes.delete(secondItem.entity);
  const { bimaps, maps } = props;
  const map: EntityMap = maps[type];
  const entity = map[id];
  const second = map[secondId];
  if (!second) return state;
  removeRecord(map, secondId);
  const keys = [...bimaps[type].delete(secondId)];
  // Somebody may have deleted the record meanwhile.
  if (entity) {
    endSplit(entity);
    entity.end_date = second.end_date;
    keys.push(...place(props, type, id, entity));
  }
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
  if (id === undefined || !duplicateItem || secondId === undefined) return state;
  if (!entity) return withdraw(props, state, item, duplicateItem);

  const isWhole = getWhole(duplicateItem)?.record !== entity;
  if (day && isWhole) takeUp(props, item, duplicateItem, entity);
  const { start_date: start = '' } = entity;
  const { end_date }: ScheduleEntity = duplicateItem.entity;
  const end = end_date || start;
  const cutDay = day === start ? dates.addDays(day, 1) : day;
  if (!cutDay || cutDay <= start) return withdraw(props, state, item, duplicateItem);

  const cut = cutDay <= end ? findCut(props, state, item, { entity, end, day: cutDay }) : undefined;
  if (!cut) return isWhole ? withdraw(props, state, item, duplicateItem) : state;
  const second = findRecord(maps, type, secondId) ?? load(props, state, duplicateItem, secondId);
  for (const piece of isWhole ? [entity, second] : []) {
    setEntityMeta(piece, 'isSplitting', true);
    Object.assign(piece, { preSplitStart: start, preSplitEnd: end });
  }
  entity.end_date = cut.firstEnd;
  second.start_date = cut.secondStart;
  const keys = [...place(props, type, id, entity), ...place(props, type, secondId, second)];
  refreshCells(props, state.cells, keys, { useSplitSort: true });
  return { ...state };
};
