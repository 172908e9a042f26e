import type { DateText } from '@/libs/types/dateText';
import type { Cell, DayMarker, RowId } from '../../../types/cell';
import type { CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import type { EntityId, ScheduleEntity } from '../../../types/entities';
import { COMPANY_ROW } from '../../rowMetas/RowMetas';
import { TOP_ROW, toCellKey } from '../keys/cellKeys';
import { getHolidayKey } from '../keys/getHolidayKey';
import type { DayFacts } from './createDayFacts';
import { getVisibleDays } from './getVisibleDays';
import { isEmployedOn } from './isEmployedOn';
import { NON_WORK_DAY, WORK_DAY } from './workDayMarkers';

const NO_IDS: readonly EntityId[] = [];

/** Tells the work days of each row from its work hours and from the records of its cells. */
export const createWorkDayCalendar = (
  props: EngineProps,
  { isHoliday, isOneOffDay, getFullDayTimeoff }: DayFacts,
) => {
  const { bimaps, dates, logTimeView, rowMetas } = props;

  const getWorkHours = (rowId: RowId, day: DateText): number | undefined =>
    rowMetas.get(rowId)?.getDailyWorkHours(day)[dates.toDescriptor(day)[1]];

  const hasWorkHours = (rowId: RowId, day: DateText) => (getWorkHours(rowId, day) ?? 0) > 0;

  const isCompanyWorkDay = (day: DateText) => {
    const topKey = toCellKey(TOP_ROW, dates.toDescriptor(day)[0]);
    return !isHoliday(bimaps.holiday.getRev(topKey), NO_IDS, day) && hasWorkHours(COMPANY_ROW, day);
  };

  /** A time off that is being placed never blocks itself, and one of whole days isn't blocked. */
  const isFreeFor = (marker: DayMarker | undefined, timeoff: ScheduleEntity | undefined) =>
    Boolean(timeoff?.full_day) || (marker !== undefined && marker === timeoff?.timeoff_id);

  return {
    getWorkHours,

    /** Fills in the markers of a new cell. */
    calcWorkDays(rowId: RowId, cell: Cell): void {
      const key = toCellKey(rowId, cell.colIdx);
      const oneOffIds = bimaps.oneOff.getRev(key);
      const loggedTimeIds = logTimeView ? bimaps.loggedTime.getRev(key) : NO_IDS;
      const holidayIds = bimaps.holiday.getRev(getHolidayKey(key));
      const timeoffIds = bimaps.timeoff.getRev(key);
      const { firstCellDay, count } = getVisibleDays(cell.colIdx, props);

      const toMarker = (day: DateText): DayMarker => {
        if (isOneOffDay(oneOffIds, loggedTimeIds, day)) return WORK_DAY;
        if (isHoliday(holidayIds, timeoffIds, day)) return NON_WORK_DAY;
        if (getWorkHours(rowId, day) === 0) return NON_WORK_DAY;
        return getFullDayTimeoff(key, day)?.timeoff_id ?? WORK_DAY;
      };
      cell.workDays = Array.from({ length: Math.max(0, count) }, (_day, x) =>
        toMarker(dates.fromNum(firstCellDay + x)),
      );
    },

    isWorkDay(
      cells: CellStore,
      rowId: RowId,
      day: DateText,
      ignoreTimeoff?: ScheduleEntity,
    ): boolean {
      if (rowId === COMPANY_ROW) return isCompanyWorkDay(day);
      const meta = rowMetas.get(rowId);
      if (!meta) return true;
      const [colIdx, x] = dates.toDescriptor(day);
      // Read in any case: a week that was asked about is told when the employment changes.
      const workDays = cells._getWorkDays(toCellKey(rowId, colIdx));
      if (!isEmployedOn(meta, day)) return false;
      if (!workDays) return hasWorkHours(rowId, day);
      const marker = workDays[x];
      if (marker === WORK_DAY) return true;
      return marker !== NON_WORK_DAY && isFreeFor(marker, ignoreTimeoff);
    },

    /** The calendar without regard to extra work days and to time off. */
    isLoggedTimeWorkDay(rowId: RowId, day: DateText): boolean {
      const meta = rowMetas.get(rowId);
      if (!meta) return true;
      if (!isEmployedOn(meta, day)) return false;
      const key = toCellKey(rowId, dates.toDescriptor(day)[0]);
      const isOff = isHoliday(
        bimaps.holiday.getRev(getHolidayKey(key)),
        bimaps.timeoff.getRev(key),
        day,
      );
      return !isOff && hasWorkHours(rowId, day);
    },

    isFullDayTimeoff: ((_cells, rowId, day) =>
      Boolean(
        getFullDayTimeoff(toCellKey(rowId, dates.toDescriptor(day)[0]), day),
      )) satisfies CellHelpers['isFullDayTimeoff'],
  };
};

export type WorkDayCalendar = ReturnType<typeof createWorkDayCalendar>;
