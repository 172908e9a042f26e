import type { CellStore } from '../../../../types/engine';
import type { EditHandler, ReducerProps } from '../../../../types/reducer';
import { getWorkDayDelta } from '../getWorkDayDelta';
import { takeStep } from '../takeStep';
import { whileEmployed } from '../whileEmployed';
import { type DraggedRecord, findDraggedEntity, toDraggedRecord } from './DraggedRecord';
import { findActiveStart } from './findActiveStart';
import { getLatestStart } from './getLatestStart';
import { moveToPerson } from './moveToPerson';
import { setDraggedStart } from './setDraggedStart';
import { takeUp } from './takeUp';

/** Back where the pointer took it, the record is what somebody else has made of it since. */
const putBack = (props: ReducerProps, cells: CellStore, record: DraggedRecord) => {
  const { entity, item, baseStart } = record;
  const { people_id, people_ids } = item.originalEntity ?? entity;
  Object.assign(entity, { people_id, people_ids });
  setDraggedStart(props, cells, record, baseStart);
};

/** A selected record follows the one under the pointer by as many work days, on its own row. */
const follow = (props: ReducerProps, cells: CellStore, record: DraggedRecord, dayDelta: number) => {
  const { entity, rowId, baseStart, ignoreTimeoff } = record;
  const { cellHelpers, dates, rowMetas } = props;
  let start =
    whileEmployed(() =>
      cellHelpers.findNthWorkDay(cells, rowId, baseStart, dayDelta, ignoreTimeoff),
    ) ??
    entity.start_date ??
    baseStart;
  const lastDay = rowMetas.get(rowId)?.end_date;
  if (lastDay) start = dates.min(start, getLatestStart(props, cells, record, lastDay) ?? start);
  setDraggedStart(props, cells, record, start);
};

export const dragEntity: EditHandler<'DRAG_ENTITY'> = (props, state, action) => {
  const { cells } = state;
  const { items, rowId, dayDelta } = action;
  if (!items[0]?.activeDragged) throw new Error('The first item must be the activeDragged item');
  const isAlone = items.length === 1;

  const records: DraggedRecord[] = [];
  for (const item of items) {
    const entity = findDraggedEntity(props, item);
    if (!entity) {
      // Of one that somebody has deleted, the end of the drag tells.
      if (!item.entity) console.error('No activeEntity for item', item);
      return state;
    }
    takeUp(props, state, item, entity, isAlone);
    records.push(toDraggedRecord(props, cells, item, entity, isAlone ? rowId : item.rowId));
  }
  const [active, ...others] = records as [DraggedRecord, ...DraggedRecord[]];
  const { isRenewed, rowId: ownRowId, takenAt = active.baseStart } = active.item;
  const isBack = isRenewed && dayDelta === 0 && active.rowId === ownRowId;

  return takeStep(props, state, records, (place) => {
    const start = isBack ? undefined : findActiveStart(props, cells, active, action);
    if (isBack) putBack(props, cells, active);
    if (start) {
      setDraggedStart(props, cells, active, start);
      if (isAlone) moveToPerson(props, cells, active);
    }
    place(active);
    const { entity, ignoreTimeoff } = active;
    const numDays = isBack
      ? 0
      : getWorkDayDelta(props, cells, ownRowId, takenAt, entity.start_date ?? '', ignoreTimeoff);
    for (const record of others) {
      follow(props, cells, record, numDays);
      place(record);
    }
  });
};
