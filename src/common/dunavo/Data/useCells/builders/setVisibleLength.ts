import type { EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { countDaysBefore } from '../../../util/dayColumns';
import { getWeekBounds } from '../calendar/getWeekBounds';

type Inputs = Pick<EngineProps, 'dates' | 'leftHiddenDays' | 'rightHiddenDays'>;

/** Writes down how many visible days the record has in all of its weeks. */
export const setVisibleLength = (props: Inputs, entity: ScheduleEntity): void => {
  const { start_date = '', end_date } = entity;
  const { dates } = props;
  const week = { dates, numDays: getWeekBounds(0, props).count };
  entity.visibleLength =
    countDaysBefore(week, dates.addDays(end_date || start_date, 1)) -
    countDaysBefore(week, start_date);
};
