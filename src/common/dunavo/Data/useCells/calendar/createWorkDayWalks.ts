/*
 * Moves through the calendar one day at a time and asks isWorkDay about each. findNthWorkDay and
 * findWorkDay look for a day and throw when the person's employment or the limit of free days is
 * passed; findOtherEnd, behind the start and end calculations, stops at the boundary and returns a
 * date instead. The counting methods share one loop over an inclusive range. A time off passed as
 * ignoreTimeoff goes to isWorkDay, so that it needn't block its own days.
 */
import type { DateText } from '@/libs/types/dateText';
import { entityLoggable } from '../../../../lib/rights/entities';
import type { RowId } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { ScheduleEntity } from '../../../types/entities';
import type { LockedUntil, RowMeta } from '../../../types/rowMeta';
import { isDateInLockPeriod } from '../../../util/isDateInLockPeriod';
import { isEmployedOn } from './isEmployedOn';
import { PERSON_DATE_OUT_OF_RANGE } from './personDateError';

type Inputs = Pick<EngineProps, 'dates' | 'rowMetas'> & Pick<CellHelpers, 'isWorkDay'>;

/** Longer than any time off. Whoever doesn't work for so long works on no later day either. */
const MAX_FREE_DAYS = 3 * 365;

/**
 * A day within the lock period stays open if the entity may be logged all the same.
 */
const hasLogTimeCellAccess = (
  day: DateText,
  entity: ScheduleEntity | undefined,
  { _helperData }: CellStore,
  lockPeriodDates: LockedUntil | undefined,
): boolean =>
  !isDateInLockPeriod(day, lockPeriodDates?.latest) ||
  entityLoggable(entity ?? {}, _helperData, true);

/** Steps from work day to work day, within a person's employment. */
export const createWorkDayWalks = ({ dates, rowMetas, isWorkDay }: Inputs) => {
  const getEmployment = (rowId: RowId): Pick<RowMeta, 'start_date' | 'end_date'> =>
    rowMetas.get(rowId) ?? {};

  // The start is neither tested nor counted. With weekends off, delta 1 from a Friday passes
  // Saturday and Sunday and returns Monday; -1 from that Monday returns Friday. A delta of 0
  // returns the start even if it is a free day.
  const findNthWorkDay: CellHelpers['findNthWorkDay'] = (
    cells,
    rowId,
    start,
    delta,
    ignoreTimeoff,
  ) => {
    const employment = getEmployment(rowId);
    const step = Math.sign(delta);
    let day = start;
    let left = Math.abs(delta);
    let freeDays = 0;
    while (left > 0) {
      day = dates.addDays(day, step);
      // Checked before the work day test, so that leaving the employment ends the walk at once and
      // not only after the limit of free days.
      if (freeDays > MAX_FREE_DAYS || !isEmployedOn(employment, day)) {
        throw new Error(PERSON_DATE_OUT_OF_RANGE);
      }
      const isWork = isWorkDay(cells, rowId, day, ignoreTimeoff);
      // Only free days in a row count towards the limit; a work day starts the count again.
      freeDays = isWork ? 0 : freeDays + 1;
      if (isWork) left -= 1;
    }
    return day;
  };

  const findWorkDay: CellHelpers['findWorkDay'] = (
    cells,
    rowId,
    start,
    direction,
    ignoreTimeoff,
    logTimeView,
    entity,
    lockPeriodDates,
  ) => {
    // A start that is a work day is kept; otherwise the nearest one in the given direction is
    // taken, which can throw.
    let day = isWorkDay(cells, rowId, start, ignoreTimeoff)
      ? start
      : findNthWorkDay(cells, rowId, start, direction === 'R' ? 1 : -1, ignoreTimeoff);
    if (!logTimeView) return day;
    // Locked days are left by going forward one calendar day at a time, whichever direction was
    // asked for.
    while (!hasLogTimeCellAccess(day, entity, cells, lockPeriodDates)) day = dates.addDays(day, 1);
    return day;
  };

  /** The far end of a record that has so many work days, the day at its near end included. */
  const findOtherEnd = (
    cells: CellStore,
    rowId: RowId,
    nearEnd: DateText,
    step: 1 | -1,
    entity: ScheduleEntity,
  ): DateText => {
    const { start_date, end_date } = getEmployment(rowId);
    // The boundary depends on the direction: the last day of employment going forward, the first
    // going back. An open-ended employment sets none.
    const isLastDay = (day: DateText) =>
      step > 0 ? Boolean(end_date && day >= end_date) : Boolean(start_date && day <= start_date);
    const ignoreTimeoff = entity.timeoff_id ? entity : undefined;
    let day = nearEnd;
    let lastWorkDay = nearEnd;
    let freeDays = 0;
    // Counting starts at 1 because the near end is taken as a work day untested. Length 3 from a
    // Thursday with weekends off counts Friday as 2, skips the weekend and ends on Monday as 3. A
    // length of 1 or none returns the near end.
    for (let count = 1; count < (entity.length ?? 1) && !isLastDay(day); ) {
      day = dates.addDays(day, step);
      if (isWorkDay(cells, rowId, day, ignoreTimeoff)) {
        count += 1;
        lastWorkDay = day;
        freeDays = 0;
      } else {
        freeDays += 1;
        // Drops the long run of free days and goes back to the last day that was counted.
        if (freeDays > MAX_FREE_DAYS) return lastWorkDay;
      }
    }
    return day;
  };

  // Both ends are included, and a range whose end lies before its start gives 0. Going by day
  // number avoids comparing texts. countWorkDays passes the day before its end, so its own end is
  // left out: Monday to Friday there counts at most four days.
  const countDays = (from: DateText, to: DateText, isCounted: (day: DateText) => boolean) => {
    let count = 0;
    for (let num = dates.toNum(from); num <= dates.toNum(to); num += 1) {
      if (isCounted(dates.fromNum(num))) count += 1;
    }
    return count;
  };

  const countNonWorks: CellHelpers['countNonWorks'] = (cells, rowId, start, end, ignoreTimeoff) =>
    countDays(start, end, (day) => !isWorkDay(cells, rowId, day, ignoreTimeoff));

  return {
    findNthWorkDay,
    findWorkDay,
    countNonWorks,

    firstWorkDay: ((cells, rowId, colIdx, ignoreTimeoff) =>
      findWorkDay(
        cells,
        rowId,
        dates.fromNum(7 * colIdx),
        'R',
        ignoreTimeoff,
      )) satisfies CellHelpers['firstWorkDay'],

    countWorkDays: ((cells, rowId, start, end, ignoreTimeoff) =>
      countDays(start, dates.addDays(end, -1), (day) =>
        isWorkDay(cells, rowId, day, ignoreTimeoff),
      )) satisfies CellHelpers['countWorkDays'],

    calcEntityStartDate: ((cells, rowId, entity) =>
      findOtherEnd(
        cells,
        rowId,
        entity.end_date ?? '',
        -1,
        entity,
      )) satisfies CellHelpers['calcEntityStartDate'],

    calcEntityEndDate: ((cells, rowId, entity) =>
      findOtherEnd(
        cells,
        rowId,
        entity.start_date ?? '',
        1,
        entity,
      )) satisfies CellHelpers['calcEntityEndDate'],

    calcEntityLength: ((cells, rowId, entity) =>
      countDays(entity.start_date ?? '', entity.end_date ?? '', (day) =>
        isWorkDay(cells, rowId, day, entity.timeoff_id ? entity : undefined),
      )) satisfies CellHelpers['calcEntityLength'],
  };
};
