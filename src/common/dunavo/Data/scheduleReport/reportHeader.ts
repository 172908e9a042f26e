import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import type { ReportRequest } from './ReportRequest';

type Header = { filters: ReportRequest['filters']; dates: DateText[] };

const listColumns = (startCol: number, endCol: number): number[] =>
  Array.from({ length: Math.max(0, endCol - startCol + 1) }, (_, index) => startCol + index);

/** The visible days of these weeks that lie in the report's range. */
export const buildDayHeader = (
  startCol: number,
  endCol: number,
  dates: DatesManager,
  { filters, startDate, endDate, leftHiddenDays, rightHiddenDays }: ReportRequest,
): Header => {
  const numDays = 7 - leftHiddenDays - rightHiddenDays;
  const days = listColumns(startCol, endCol).flatMap((column) =>
    Array.from({ length: numDays }, (_, index) => dates.fromDescriptor(column, index)),
  );
  return { filters, dates: days.filter((day) => day && day >= startDate && day <= endDate) };
};

/** The first visible day of each week, also of one that begins before the range. */
export const buildWeekHeader = (
  startCol: number,
  endCol: number,
  dates: DatesManager,
  { filters }: ReportRequest,
): Header => ({
  filters,
  dates: listColumns(startCol, endCol).map((column) => dates.fromDescriptor(column, 0)),
});
