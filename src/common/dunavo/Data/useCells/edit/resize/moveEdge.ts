import { calculateMaxEndDate, calculateMinStartDate } from '@/libs/timeRange/timeRangeLimits';
import type { DateText } from '@/libs/types/dateText';
import type { ScheduleEntity } from '../../../../types/entities';
import type { ReducerProps, Side } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';

/** No time range is longer than the limit, whichever end is pulled. */
const limitTimeRange = (entity: ScheduleEntity, edge: Side) => {
  const { start_date = '', end_date } = entity;
  if (edge === 'R') setEntityMeta(entity, 'max_end_date', calculateMaxEndDate(start_date));
  else setEntityMeta(entity, 'min_start_date', calculateMinStartDate(end_date || start_date));
};

const clamp = (day: DateText, earliest?: DateText, latest?: DateText): DateText => {
  const next = earliest && day < earliest ? earliest : day;
  return latest && next > latest ? latest : next;
};

/** Puts the edge on the day, or as near to it as what the record contains and follows allows. */
export const moveEdge = (
  { maps }: Pick<ReducerProps, 'maps'>,
  entity: ScheduleEntity,
  edge: Side,
  day: DateText,
): void => {
  if (entity.time_range_id) {
    entity.range_mode = 'custom';
    limitTimeRange(entity, edge);
  }
  if (edge === 'R') {
    entity.end_date = clamp(day, entity.min_end_date, entity.max_end_date);
    return;
  }
  const { min_start_date, max_start_date, parent_task_id } = entity;
  const parent = parent_task_id ? maps.task[parent_task_id] : undefined;
  const start = clamp(clamp(day, min_start_date, max_start_date), parent?.start_date);
  entity.start_date = start;
  if (entity.date) entity.date = start;
};
