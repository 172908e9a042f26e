import { toEpochDay } from '@/libs/dates/calendarDays';
import type { DateText } from '@/libs/types/dateText';

const isDay = (date: Date | DateText) =>
  !Number.isNaN(typeof date === 'string' ? toEpochDay(date) : date.getTime());

/** Both dates are of one kind. Nothing is locked without an end date. */
export const isDateInLockPeriod = <GivenDate extends Date | DateText>(
  date: GivenDate,
  lockPeriodEndDate: GivenDate | null | undefined,
): boolean => Boolean(lockPeriodEndDate && isDay(lockPeriodEndDate) && date <= lockPeriodEndDate);
