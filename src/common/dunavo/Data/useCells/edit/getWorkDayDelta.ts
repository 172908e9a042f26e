import type { DateText } from '@/libs/types/dateText';
import type { RowId } from '../../../types/cell';
import type { CellStore } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import type { ReducerProps } from '../../../types/reducer';

/** Work days from one day to another, negative to the left. */
export const getWorkDayDelta = (
  { cellHelpers }: Pick<ReducerProps, 'cellHelpers'>,
  cells: CellStore,
  rowId: RowId,
  from: DateText,
  to: DateText,
  ignoreTimeoff?: ScheduleEntity,
): number =>
  from <= to
    ? cellHelpers.countWorkDays(cells, rowId, from, to, ignoreTimeoff)
    : 0 - cellHelpers.countWorkDays(cells, rowId, to, from, ignoreTimeoff);
