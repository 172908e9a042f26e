/*
 * Narrows the side cell's props to those a person's card uses, adding the row and its data.
 */
import type { PersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { SideCellProps } from '../../Window/renderers';

export type PersonCardProps = Pick<
  SideCellProps,
  | 'actions'
  | 'rowGroupTop'
  | 'rowHeight'
  | 'currentWeekCell'
  | 'dayOfWeek'
  | 'logTimeView'
  | 'timeRangeSettings'
> & {
  row: PersonRow;
  person: PersonRow['data'];
};
