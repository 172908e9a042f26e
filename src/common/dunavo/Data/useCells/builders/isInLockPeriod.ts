import type { DatesManager } from '@/libs/dates/DatesManager';
import type { LockedUntil } from '../../../types/rowMeta';
import { isDateInLockPeriod } from '../../../util/isDateInLockPeriod';

/** Whether logged time is locked on the week's visible day `x`. */
export const isInLockPeriod = (
  x: number,
  lockPeriodDates: LockedUntil | undefined,
  dates: Pick<DatesManager, 'fromDescriptor'>,
  colIdx: number,
): boolean => isDateInLockPeriod(dates.fromDescriptor(colIdx, x), lockPeriodDates?.latest);
