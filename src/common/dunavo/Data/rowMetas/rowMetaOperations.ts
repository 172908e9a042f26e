import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { PersonType } from '@/libs/types/person';
import type { RowMeta, RowNonWorkDay, RowParams } from '../../types/rowMeta';
import { getTimeBasedWorkHours, USUAL_WEEK } from '../../util/getTimeBasedWorkHours';
import { isDateInLockPeriod } from '../../util/isDateInLockPeriod';
import { getOvertimeStart } from './getOvertimeStart';
import { groupScheduledItemsPerDay } from './groupScheduledItemsPerDay';

/** All that the operations read of a meta, so that they can be made again from a serialised one. */
type MetaFields = { _serializedParams: RowParams } & Pick<RowMeta, 'people_type_id'>;

export const createGetDailyWorkHours =
  ({ _serializedParams }: MetaFields): RowMeta['getDailyWorkHours'] =>
  (day) => {
    const {
      person,
      user,
      mondayStart,
      leftHiddenDays = 0,
      rightHiddenDays = 0,
    } = _serializedParams;
    const week = getTimeBasedWorkHours(day, person, user, USUAL_WEEK);
    // Asked for each day of each cell, so that it makes no list but the answer.
    const hours: number[] = [];
    for (let place = leftHiddenDays; place < 7 - rightHiddenDays; place += 1) {
      hours.push(week[mondayStart ? (place + 1) % 7 : place] ?? 0);
    }
    return hours;
  };

export const createGetNonWorkDayItems = (meta: MetaFields): RowMeta['getNonWorkDayItems'] => {
  const getDailyWorkHours = createGetDailyWorkHours(meta);
  return (day) =>
    getDailyWorkHours(day).flatMap((hours, x): RowNonWorkDay[] =>
      hours === 0 ? [{ type: 'nonWorkDay', key: `nonWorkDay:${x}`, x, w: 1 }] : [],
    );
};

/** One item for each visible day; whether overtime is reached there is for the reader to see. */
export const createGetOvertimeItems = (meta: MetaFields): RowMeta['getOvertimeItems'] => {
  const getDailyWorkHours = createGetDailyWorkHours(meta);
  return (day, cell) => {
    if (!cell || meta.people_type_id === PersonType.PLACEHOLDER) return [];
    const itemsPerDay = groupScheduledItemsPerDay(cell.items);
    return getDailyWorkHours(day).map((workHours, x) => ({
      type: 'overtime',
      key: `overtime:${x}`,
      x,
      w: 1,
      y: getOvertimeStart(itemsPerDay[x] ?? [], workHours),
    }));
  };
};

/** Days without work hours are never marked as locked. */
export const createLockedDayItems = (meta: MetaFields): RowMeta['getLockedDayItems'] => {
  const getDailyWorkHours = createGetDailyWorkHours(meta);
  return (day, lockPeriodDates) => {
    const latest = lockPeriodDates?.latest;
    if (!latest) return [];
    const isLocked = (x: number) => isDateInLockPeriod(toDateText(toEpochDay(day) + x), latest);
    return getDailyWorkHours(day).flatMap((hours, x) =>
      hours > 0 && isLocked(x) ? [{ type: 'lockedDay' as const, key: `lockedDay:${x}`, x }] : [],
    );
  };
};
