import type { ScheduleEntity } from '../../../../types/entities';
import type { EditHandler } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { findRecord } from '../findRecord';
import { getWorkDayDelta } from '../getWorkDayDelta';
import { hasCalendarDays } from '../hasCalendarDays';
import { takeStep } from '../takeStep';
import { beginResize } from './beginResize';
import { moveEdge } from './moveEdge';

export const resizeEntityHorizontal: EditHandler<'RESIZE_ENTITY_HORIZONTAL'> = (
  props,
  state,
  { item, originalEntity, edge, dayDelta },
) => {
  const { cellHelpers, dates, maps } = props;
  const { cells } = state;
  const { type, entityId: id, cellKey } = item;
  const stored = id === undefined ? undefined : findRecord(maps, type, id);
  if (id === undefined || !stored) return state;

  const rowId = getCellKeyRowId(cellKey);
  const hasWorkDays = !hasCalendarDays(type);
  const ignoreTimeoff = stored.timeoff_id ? stored : undefined;
  const { start_date: formerStart = '', end_date } = originalEntity;
  const formerEnd = end_date || formerStart;
  const day = dates.addDays(edge === 'R' ? formerEnd : formerStart, dayDelta);

  // The edge stays on the last work day while the pointer passes over others.
  const shown: ScheduleEntity = stored.adjusted ? stored : item.entity;
  const { start_date: shownStart = '' } = shown;
  const isReversed = edge === 'R' ? day < shownStart : day > (shown.end_date || shownStart);
  if (isReversed) return state;
  if (hasWorkDays && !cellHelpers.isWorkDay(cells, rowId, day, ignoreTimeoff)) return state;

  const entity = beginResize(props, item, id, stored, edge);
  setEntityMeta(item.entity, 'isResizingHorizontally', true);
  const getDayDelta = () =>
    edge === 'R'
      ? getWorkDayDelta(props, cells, rowId, formerEnd, entity.end_date ?? '', ignoreTimeoff)
      : 0;
  const record = { type, id, entity, getDayDelta };
  return takeStep(props, state, [record], (place) => {
    moveEdge(props, entity, edge, day);
    place(record);
    entity.length = hasWorkDays
      ? cellHelpers.calcEntityLength(cells, rowId, entity)
      : dates.diffDays(entity.start_date ?? '', entity.end_date ?? '') + 1;
  });
};
