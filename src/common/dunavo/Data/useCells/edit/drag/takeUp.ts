import type { CellStore } from '../../../../types/engine';
import type { ScheduleEntity } from '../../../../types/entities';
import type { CellsState, DragBase, DragItem, ReducerProps } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { hasCalendarDays } from '../hasCalendarDays';
import { takeBackStep } from '../takeBackStep';
import { whileEmployed } from '../whileEmployed';
import { keepPriority } from './changePriority';
import { isTakenInLaterWeek } from './isTakenInLaterWeek';

/** Draws one occurrence of a repeating record alone. */
const singleOut = (entity: ScheduleEntity, instanceCount: number | undefined) => {
  const occurrence = entity.allInstances?.[instanceCount ?? -1];
  if (!occurrence) return;
  entity.start_date = occurrence.start_date;
  entity.end_date = occurrence.end_date;
  setEntityMeta(entity, 'repeatInstances', undefined);
};

const measureBar = ({ dates }: ReducerProps, item: DragItem, entity: ScheduleEntity): DragBase => {
  const { start_date = '', end_date } = entity;
  const length = entity.length || dates.diffDays(start_date, end_date || start_date) + 1;
  const start = isTakenInLaterWeek(dates, item, entity)
    ? dates.fromNum(7 * (item.colIdx ?? 0))
    : start_date;
  return { length, start_date: start, end_date: end_date || start };
};

const measure = (
  { cellHelpers, dates }: ReducerProps,
  cells: CellStore,
  item: DragItem,
  entity: ScheduleEntity,
  isAlone: boolean,
): DragBase => {
  const { rowId, colIdx = 0, instanceCount } = item;
  if (entity.isTaskReference) setEntityMeta(entity, 'isTaskReference', false);
  singleOut(entity, instanceCount);

  // The length of a copy doesn't follow the time off that it passes over.
  const isCopy = Boolean(entity.temporaryId && entity.length);
  const isShared = isAlone && (entity.people_ids?.length ?? 0) > 1;
  if (!isCopy || isShared) entity.length = cellHelpers.calcEntityLength(cells, rowId, entity);

  if (isAlone && isTakenInLaterWeek(dates, item, entity)) {
    const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
    entity.start_date =
      whileEmployed(() => cellHelpers.firstWorkDay(cells, rowId, colIdx, ignoreTimeoff)) ??
      entity.start_date;
    entity.end_date = cellHelpers.calcEntityEndDate(cells, rowId, entity);
  }
  const { length, start_date, end_date, date } = entity;
  return { length, start_date, end_date: end_date || start_date, ...(date && { date }) };
};

/** What each grid's pointer has taken up last. */
const lastItems = new WeakMap<CellStore, DragItem>();

/**
 * At the first step of a drag, and whenever a load has brought a newer record: makes the record the
 * drop placeholder and notes on the item where it stands. Side panels note that themselves.
 */
export const takeUp = (
  props: ReducerProps,
  { cells, pendingChanges }: CellsState,
  item: DragItem,
  entity: ScheduleEntity,
  isAlone: boolean,
): void => {
  const { record: former, originalEntity, baseValues } = item;
  if (former === entity) return;
  if (former && originalEntity) takeBackStep(props, entity, former, originalEntity);
  item.record = entity;
  item.originalEntity = deepCopy(entity);
  if (former || !baseValues) {
    setEntityMeta(entity, 'isPlaceholder', true);
    item.baseValues = hasCalendarDays(item.type)
      ? measureBar(props, item, entity)
      : measure(props, cells, item, entity, isAlone);
  }
  if (former) {
    item.isRenewed = true;
    keepPriority(entity, former, originalEntity);
  }
  item.takenAt ??= item.baseValues?.start_date;
  if (former) return;

  const last = lastItems.get(cells);
  if (last) last.next = item;
  lastItems.set(cells, item);
  // A drop that waits for its chain may have moved it along: from here on, this drag does that, too.
  for (const change of pendingChanges) {
    if (change.type === 'error' || change.entity !== entity || !change.originalEntity) continue;
    item.originalEntity = change.originalEntity;
    const { start_date, end_date } = change.originalEntity;
    Object.assign(item.baseValues ?? {}, { start_date, end_date });
  }
};
