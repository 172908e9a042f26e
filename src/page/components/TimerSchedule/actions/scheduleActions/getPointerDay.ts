import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { MousePosition } from '../GestureRecords';

/** The day under the pointer; none while it has never been over the grid. */
export const getPointerDay = (
  dates: Pick<DatesManager, 'fromDescriptor'>,
  { colIdx, subCol }: MousePosition,
): DateText | undefined =>
  colIdx === undefined || subCol === undefined
    ? undefined
    : dates.fromDescriptor(colIdx, subCol) || undefined;
