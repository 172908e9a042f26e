import type { EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { countDaysBefore } from '../../../util/shownDays';
import { getVisibleDays } from '../calendar/getVisibleDays';

type Inputs = Pick<EngineProps, 'dates' | 'leftHiddenDays' | 'rightHiddenDays'>;

/** Writes down how many visible days the record has in all of its weeks. */
export const setVisibleLength = (props: Inputs, entity: ScheduleEntity): void => {
  const { start_date = '', end_date } = entity;
  const { dates } = props;
  const week = { dates, numDays: getVisibleDays(0, props).count };
  entity.visibleLength =
    countDaysBefore(week, dates.addDays(end_date || start_date, 1)) -
    countDaysBefore(week, start_date);
};
