import type { DatesManager } from '@/libs/dates/DatesManager';
import type { ScheduleEntity } from '../../../../types/entities';
import type { DragItem } from '../../../../types/reducer';

/** The pointer took a piece behind the record's first week; in that one, days off cut pieces as well. */
export const isTakenInLaterWeek = (
  dates: Pick<DatesManager, 'toDescriptor'>,
  { isStart, colIdx }: DragItem,
  { start_date = '' }: ScheduleEntity,
): boolean =>
  isStart === false && colIdx !== undefined && colIdx > dates.toDescriptor(start_date)[0];
