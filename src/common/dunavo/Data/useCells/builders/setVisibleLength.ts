import type { EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import { getVisibleDays } from '../calendar/getVisibleDays';

type Inputs = Pick<EngineProps, 'dates' | 'leftHiddenDays' | 'rightHiddenDays'>;

/** Writes down how many visible days the record has in all of its weeks. */
export const setVisibleLength = (props: Inputs, entity: ScheduleEntity): void => {
  const { start_date = '', end_date } = entity;
  const { dates } = props;
  const { count } = getVisibleDays(0, props);
  /** From the first week on, up to the week's position. */
  const countVisibleDays = (column: number, position: number) =>
    column * count + Math.min(Math.max(position, 0), count);

  const [startColumn, start] = dates.toDescriptor(start_date);
  const [endColumn, end] = dates.toDescriptor(end_date || start_date);
  entity.visibleLength =
    countVisibleDays(endColumn, end + 1) - countVisibleDays(startColumn, start);
};
