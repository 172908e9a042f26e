import type { EditHandler } from '../../../../types/reducer';
import { takeStep } from '../takeStep';
import { findDraggedEntity, toDraggedRecord } from './DraggedRecord';
import { takeUp } from './takeUp';

/** Milestones, phases and time ranges move by calendar days. */
export const dragMilestone: EditHandler<'DRAG_ENTITY'> = (props, state, { items, dayDelta }) => {
  const { dates } = props;
  const [item] = items;
  const entity = item && findDraggedEntity(props, item);
  if (!entity) return state;

  takeUp(props, state, item, entity, true);
  const record = toDraggedRecord(props, state.cells, item, entity);
  const { baseStart, length } = record;
  // Back where the pointer took it, it stands where somebody else may have put it since.
  const from = dayDelta === 0 ? baseStart : (item.takenAt ?? baseStart);
  return takeStep(props, state, [record], (place) => {
    const start = dates.addDays(from, dayDelta);
    entity.start_date = start;
    if (entity.date) entity.date = start;
    entity.end_date = dates.addDays(start, length - 1);
    place(record);
  });
};
