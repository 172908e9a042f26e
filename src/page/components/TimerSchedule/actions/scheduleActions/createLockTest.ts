import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { isDateInLockPeriod } from '@/common/dunavo/util/isDateInLockPeriod';
import { entityLoggable } from '@/common/lib/rights/entities';
import type { DateText } from '@/libs/types/dateText';
import type { ScheduleReduxData } from '../ScheduleActionsProps';

/** Whether the day is locked for whoever wants to log time in the row. */
export const createLockTest =
  (reduxData: ScheduleReduxData) =>
  (row: ScheduleRow, date: DateText): boolean => {
    if (!isDateInLockPeriod(date, reduxData.loggedTimeLockPeriodDates.latest)) return false;
    const people_id = row.type === 'person' ? row.peopleId : undefined;
    return !entityLoggable({ people_id }, reduxData, true);
  };
