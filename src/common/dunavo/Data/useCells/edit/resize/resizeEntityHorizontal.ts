/*
 * Moves one edge of a record to the day that the pointer has reached and lets the records that
 * depend on it follow. A step takes the record up through beginResize and works out the target day
 * from the dates at the press, not from the last step. Then takeStep gets a callback that moves
 * the edge, places the record and renews its length.
 */
import type { EditHandler } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { getCellKeyRowId } from '../../keys/cellKeys';
import { getWorkDayDelta } from '../getWorkDayDelta';
import { hasCalendarDays } from '../hasCalendarDays';
import { takeStep } from '../takeStep';
import { beginResize } from './beginResize';
import { moveEdge } from './moveEdge';

export const resizeEntityHorizontal: EditHandler<'RESIZE_ENTITY_HORIZONTAL'> = (
  props,
  state,
  { item, originalEntity: pressed, edge, dayDelta },
) => {
  const { cellHelpers, dates } = props;
  const { cells } = state;
  const { type, entityId: id, cellKey } = item;
  const resized = beginResize(props, item, edge);
  if (id === undefined || !resized) return state;

  const { drawn: entity, originalEntity, isRenewed } = resized;
  const rowId = getCellKeyRowId(cellKey);
  const hasWorkDays = !hasCalendarDays(type);
  const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
  // Back where it was pressed, the edge is where somebody else may have put it since.
  const { start_date = '', end_date } = dayDelta === 0 ? originalEntity : pressed;
  const day = dates.addDays(edge === 'R' ? end_date || start_date : start_date, dayDelta);

  // The edge stays on the last work day while the pointer passes over others.
  const { start_date: shownStart = '', end_date: shownEnd } = entity;
  const isReversed = edge === 'R' ? day < shownStart : day > (shownEnd || shownStart);
  const isHeld =
    isReversed || (hasWorkDays && !cellHelpers.isWorkDay(cells, rowId, day, ignoreTimeoff));
  // A record renewed by a load goes on even with its edge held, so that its effect on others is
  // worked out again.
  if (isHeld && !isRenewed) return state;

  const formerEnd = originalEntity.end_date || originalEntity.start_date || '';
  // A function, because entity.end_date gets its new day only inside the step.
  const getDayDelta = () =>
    edge === 'R'
      ? getWorkDayDelta(props, cells, rowId, formerEnd, entity.end_date ?? '', ignoreTimeoff)
      : 0;
  const record = { type, id, entity, former: originalEntity, getDayDelta };
  return takeStep(props, state, [record], (place) => {
    // Where somebody else has put the record, it concerns others than before.
    if (isHeld) return;
    setEntityMeta(entity, 'isResizingHorizontally', true);
    moveEdge(props, entity, edge, day);
    place(record);
    // Bars count both ends: from the 7th to the 16th is a difference of 9, so 10 days.
    entity.length = hasWorkDays
      ? cellHelpers.calcEntityLength(cells, rowId, entity)
      : dates.diffDays(entity.start_date ?? '', entity.end_date ?? '') + 1;
  });
};
