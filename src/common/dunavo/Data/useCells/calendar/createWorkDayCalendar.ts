/*
 * Decides whether a row works on a given day. calcWorkDays folds one-off days, logged hours,
 * holidays, work hours and full-day time off into one marker per day of a cell, and isWorkDay
 * reads those markers instead of the records. Where a cell has none, work hours alone decide. The
 * logged-time and full-day time-off tests go past the markers to the records, and the company row
 * is judged without markers too.
 */
import type { DateText } from '@/libs/types/dateText';
import type { Cell, DayMarker, RowId } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { EntityId, ScheduleEntity } from '../../../types/entities';
import { COMPANY_ROW } from '../../rowMetas/RowMetas';
import { isLogTimeRow, TOP_ROW, toCellKey } from '../keys/cellKeys';
import { getTimeoffIds } from '../keys/getTimeoffIds';
import { getHolidayIds } from '../keys/holidayIds';
import type { DayFacts } from './createDayFacts';
import { getWeekBounds } from './getWeekBounds';
import { isEmployedOn } from './isEmployedOn';
import { NON_WORK_DAY, WORK_DAY } from './workDayMarkers';

const NO_IDS: readonly EntityId[] = [];

/** Tells the work days of each row from its work hours and from the records of its cells. */
export const createWorkDayCalendar = (
  props: EngineProps,
  { isHoliday, isOneOffDay, getFullDayTimeoff }: DayFacts,
) => {
  const { bimaps, dates, rowMetas } = props;

  // The second part of the descriptor is the day's place within its week, which is also the index
  // into the daily hours.
  const getWorkHours = (rowId: RowId, day: DateText): number | undefined =>
    rowMetas.get(rowId)?.getDailyWorkHours(day)[dates.toDescriptor(day)[1]];

  const hasWorkHours = (rowId: RowId, day: DateText) => (getWorkHours(rowId, day) ?? 0) > 0;

  // Company holidays are found through the top row's cell for that week, while the hours come from
  // the company row.
  const isCompanyWorkDay = (day: DateText) => {
    const topKey = toCellKey(TOP_ROW, dates.toDescriptor(day)[0]);
    return !isHoliday(bimaps.holiday.getRev(topKey), NO_IDS, day) && hasWorkHours(COMPANY_ROW, day);
  };

  /** A time off that is being placed never blocks itself, and one of whole days isn't blocked. */
  const isFreeFor = (marker: DayMarker | undefined, timeoff: ScheduleEntity | undefined) =>
    Boolean(timeoff?.full_day) || (marker !== undefined && marker === timeoff?.timeoff_id);

  return {
    getWorkHours,

    /** Fills in the markers of a new cell. Each load asks it of all cells that it concerns. */
    calcWorkDays(rowId: RowId, cell: Cell): void {
      const key = toCellKey(rowId, cell.colIdx);
      const meta = rowMetas.get(rowId);
      const oneOffIds = bimaps.oneOff.getRev(key);
      // By the row, not by the view: cells outlast a change of view.
      const loggedTimeIds = isLogTimeRow(rowId) ? bimaps.loggedTime.getRev(key) : NO_IDS;
      const holidayIds = getHolidayIds(bimaps, key);
      const timeoffIds = getTimeoffIds(props, key);
      const { firstCellDay, count } = getWeekBounds(cell.colIdx, props);

      // The first match wins: a one-off day is worked even on a holiday, and a holiday outranks
      // time off. Only hours of exactly 0 close the day, so a row without meta stays open at that
      // step.
      const toMarker = (day: DateText, x: number): DayMarker => {
        if (isOneOffDay(oneOffIds, loggedTimeIds, day)) return WORK_DAY;
        if (isHoliday(holidayIds, timeoffIds, day)) return NON_WORK_DAY;
        if (meta?.getDailyWorkHours(day)[x] === 0) return NON_WORK_DAY;
        // The marker is the id of the time off itself, so that isWorkDay can tell whether the day
        // is blocked by the very record being placed. Cells without time off skip the search.
        return (timeoffIds.length > 0 && getFullDayTimeoff(key, day)?.timeoff_id) || WORK_DAY;
      };
      const workDays: DayMarker[] = [];
      // Markers are pushed in day order, because isWorkDay finds them again by the day's place in
      // the week.
      for (let x = 0; x < count; x += 1)
        workDays.push(toMarker(dates.fromNum(firstCellDay + x), x));
      cell.workDays = workDays;
    },

    isWorkDay(
      cells: CellStore,
      rowId: RowId,
      day: DateText,
      ignoreTimeoff?: ScheduleEntity,
    ): boolean {
      if (rowId === COMPANY_ROW) return isCompanyWorkDay(day);
      const meta = rowMetas.get(rowId);
      // Rows that have no meta, and so no hours or employment, count as working every day.
      if (!meta) return true;
      if (!isEmployedOn(meta, day)) return false;
      const [colIdx, x] = dates.toDescriptor(day);
      const key = toCellKey(rowId, colIdx);
      const workDays = cells._getWorkDays?.(key) ?? cells[key]?.workDays;
      // Here missing hours count as none, so the day is free unless the row has hours above 0.
      if (!workDays) return hasWorkHours(rowId, day);
      const marker = workDays[x];
      if (marker === WORK_DAY) return true;
      // What is left is mostly the id of a time off. With id 7 in the marker, the day is free for
      // time off 7 and for any full-day time off, but not for a task.
      return marker !== NON_WORK_DAY && isFreeFor(marker, ignoreTimeoff);
    },

    /** The calendar without regard to extra work days and to time off. */
    isLoggedTimeWorkDay(_cells: CellStore, rowId: RowId, day: DateText): boolean {
      const meta = rowMetas.get(rowId);
      if (!meta) return true;
      if (!isEmployedOn(meta, day)) return false;
      const key = toCellKey(rowId, dates.toDescriptor(day)[0]);
      // The markers can't be used here, since one-off days and time off are already mixed into
      // them. The time-off ids are passed only for the regional holidays among them.
      const isOff = isHoliday(getHolidayIds(bimaps, key), getTimeoffIds(props, key), day);
      return !isOff && hasWorkHours(rowId, day);
    },

    isFullDayTimeoff: ((_cells, rowId, day) =>
      Boolean(
        getFullDayTimeoff(toCellKey(rowId, dates.toDescriptor(day)[0]), day),
      )) satisfies CellHelpers['isFullDayTimeoff'],
  };
};

export type WorkDayCalendar = ReturnType<typeof createWorkDayCalendar>;
