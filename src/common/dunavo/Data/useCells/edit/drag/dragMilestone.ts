import type { EditHandler } from '../../../../types/reducer';
import { deepCopy } from '../../../../util/deepCopy';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { takeStep } from '../takeStep';
import { findDraggedEntity, toDraggedRecord } from './DraggedRecord';
import { isTakenInLaterWeek } from './isTakenInLaterWeek';

/** Milestones, phases and time ranges move by calendar days. */
export const dragMilestone: EditHandler<'DRAG_ENTITY'> = (props, state, { items, dayDelta }) => {
  const { dates } = props;
  const [item] = items;
  const entity = item && findDraggedEntity(props, item);
  if (!entity) return state;

  if (!item.baseValues) {
    item.originalEntity = deepCopy(entity);
    setEntityMeta(entity, 'isPlaceholder', true);
    const { start_date = '', end_date } = entity;
    const length = entity.length || dates.diffDays(start_date, end_date || start_date) + 1;
    const start = isTakenInLaterWeek(dates, item, entity)
      ? dates.fromNum(7 * (item.colIdx ?? 0))
      : start_date;
    item.baseValues = { length, start_date: start, end_date: end_date || start };
  }
  const record = toDraggedRecord(props, state.cells, item, entity);
  return takeStep(props, state, [record], (place) => {
    const start = dates.addDays(record.baseStart, dayDelta);
    entity.start_date = start;
    if (entity.date) entity.date = start;
    entity.end_date = dates.addDays(start, record.length - 1);
    place(record);
  });
};
