import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { PersonType } from '@/libs/types/person';
import type { RowMeta, RowNonWorkDay, RowParams } from '../../types/rowMeta';
import { getTimeBasedWorkHours } from '../../util/getTimeBasedWorkHours';
import { isDateInLockPeriod } from '../../util/isDateInLockPeriod';
import { getOvertimeStart } from './getOvertimeStart';
import { groupScheduledItemsPerDay } from './groupScheduledItemsPerDay';

type WithParams = { _serializedParams: RowParams };
type WithHours = Pick<RowMeta, 'getDailyWorkHours'>;

export const createGetDailyWorkHours =
  ({ _serializedParams }: WithParams): RowMeta['getDailyWorkHours'] =>
  (day) => {
    const { person, user, mondayStart, leftHiddenDays, rightHiddenDays } = _serializedParams;
    const [sunday = 0, ...others] = getTimeBasedWorkHours(day, person, user);
    const week = mondayStart ? [...others, sunday] : [sunday, ...others];
    return week.slice(leftHiddenDays, Math.max(leftHiddenDays, 7 - rightHiddenDays));
  };

export const createGetNonWorkDayItems =
  ({ getDailyWorkHours }: WithHours): RowMeta['getNonWorkDayItems'] =>
  (day) =>
    getDailyWorkHours(day).flatMap((hours, x): RowNonWorkDay[] =>
      hours === 0 ? [{ type: 'nonWorkDay', key: `nonWorkDay:${x}`, x, w: 1 }] : [],
    );

/** One item for each visible day; whether overtime is reached there is for the reader to see. */
export const createGetOvertimeItems =
  ({
    getDailyWorkHours,
    people_type_id,
  }: WithHours & Pick<RowMeta, 'people_type_id'>): RowMeta['getOvertimeItems'] =>
  (day, cell) => {
    if (!cell || people_type_id === PersonType.PLACEHOLDER) return [];
    const itemsPerDay = groupScheduledItemsPerDay(cell.items);
    return getDailyWorkHours(day).map((workHours, x) => ({
      type: 'overtime',
      key: `overtime:${x}`,
      x,
      w: 1,
      y: getOvertimeStart(itemsPerDay[x] ?? [], workHours),
    }));
  };

/** Days without work hours are never marked as locked. */
export const createLockedDayItems =
  ({ getDailyWorkHours }: WithHours): RowMeta['getLockedDayItems'] =>
  (day, lockPeriodDates) => {
    const latest = lockPeriodDates?.latest;
    if (!latest) return [];
    const isLocked = (x: number) => isDateInLockPeriod(toDateText(toEpochDay(day) + x), latest);
    return getDailyWorkHours(day).flatMap((hours, x) =>
      hours > 0 && isLocked(x) ? [{ type: 'lockedDay' as const, key: `lockedDay:${x}`, x }] : [],
    );
  };
