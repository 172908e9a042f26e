import type { DataType, ScheduleEntity } from '../../../types/entities';

/** Whether the record has what it takes to stand in a cell. */
export const isRenderable = (entity: ScheduleEntity, dataType: DataType): boolean => {
  const { start_date, date } = entity;
  if (dataType === 'phase') return Boolean(entity.phase_id && start_date && entity.end_date);
  return Boolean(
    (start_date && (entity.task_id || entity.timeoff_id || entity.status_id)) ||
      (date &&
        (entity.oneoff_id || entity.holiday_id || entity.milestone_id || entity.logged_time_id)) ||
      entity.time_range_id,
  );
};
