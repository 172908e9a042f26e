/*
 * Sets a record's hours while its edge is pulled up or down. Every step starts from the hours the
 * record had before, adds the whole hourDelta and rounds the sum, so rounding doesn't pile up from
 * step to step. takeStep wraps the change and brings the records it concerns into line.
 */
import type { ScheduleEntity } from '../../../../types/entities';
import type { EditHandler, ReducerProps } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { takeStep } from '../takeStep';
import { beginResize } from './beginResize';

const MAX_HOURS = 24;
/** A quarter of an hour. */
const STEP = 0.25;

/** Nobody is off for longer than they work. */
const getMostHours = ({ cellHelpers }: ReducerProps, entity: ScheduleEntity): number => {
  const { timeoff_id, start_date, end_date } = entity;
  if (!timeoff_id || !start_date) return MAX_HOURS;
  const range = { ...entity, start_date, end_date: end_date || start_date };
  return Math.min(MAX_HOURS, cellHelpers.getMinWorkHoursInRange(range));
};

/**
 * Rounding to hundredths first keeps 2.999 from falling to 2.75. The floor comes after the clamp,
 * so 9 hours with a most of 7.6 end as 7.5.
 */
const roundHours = (hours: number, most: number): number => {
  const rounded = Math.round(hours * 100) / 100;
  const clamped = Math.max(STEP, Math.min(rounded, most));
  return Math.floor(clamped / STEP) * STEP;
};

export const resizeEntityVertical: EditHandler<'RESIZE_ENTITY_VERTICAL'> = (
  props,
  state,
  { item, hourDelta, originalEntity: pressed },
) => {
  const { type, entityId: id } = item;
  const resized = beginResize(props, item);
  if (id === undefined || !resized) return state;
  const { entity, originalEntity } = resized;
  // The days stay as they are, hence a shift of 0 and no call of place.
  const record = { type, id, entity, getDayDelta: () => 0 };
  return takeStep(props, state, [record], () => {
    setEntityMeta(entity, 'isResizingVertically', true);
    // Back where it was pressed, the edge is where somebody else may have put it since.
    const { hours: formerHours } = hourDelta === 0 ? originalEntity : pressed;
    const hours = (formerHours ?? 0) + hourDelta;
    entity.hours = roundHours(hours, getMostHours(props, entity));
  });
};
