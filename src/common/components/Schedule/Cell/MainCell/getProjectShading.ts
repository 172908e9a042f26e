/*
 * Works out the background of one week in a project's row. Other rows, and projects missing either
 * date, get no shading. A week strictly between the two dates gets a flat colour; one that holds a
 * date gets a gradient with hard edges.
 */
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { keepInWeek } from './keepInWeek';

const CLEAR = 'transparent';
const DARK_ROW = 'rgba(0,0,0,0.024)';
const PROJECT = 'rgba(210, 210, 210, 0.3)';

type Week = {
  row: ScheduleRow;
  colIdx: number;
  dayWidth: number;
  numDays: number;
  dates: DatesManager;
};

type Shading = {
  background?: string;
  /** The whole week belongs to the project. */
  isWhole?: boolean;
  /** The project begins or ends in the week. */
  hasEdge?: boolean;
};

const OUTSIDE: Shading = {};

/** How a project's row shows which days of a week lie between the project's dates. */
export const getProjectShading = ({ row, colIdx, dayWidth, numDays, dates }: Week): Shading => {
  if (row.type !== 'project') return OUTSIDE;
  const { start_date, end_date } = row.data;
  if (!start_date || !end_date) return OUTSIDE;

  const [firstColumn, firstDay] = dates.toDescriptor(start_date);
  const [lastColumn, lastDay] = dates.toDescriptor(end_date);
  const [isFirst, isLast] = [colIdx === firstColumn, colIdx === lastColumn];
  if (!isFirst && !isLast) {
    // isWhole is reported even when the row isn't dark and the background stays transparent.
    const isWhole = colIdx > firstColumn && colIdx < lastColumn;
    return isWhole ? { isWhole, background: row.darkBackground ? PROJECT : CLEAR } : OUTSIDE;
  }

  const ground = row.darkBackground ? DARK_ROW : CLEAR;
  const start = isFirst ? `${keepInWeek(firstDay, numDays) * dayWidth}px` : '0px';
  // The last day is included, hence the + 1: days 2 to 4 at 100px shade 200px to 500px. A hidden
  // day 6 in a five-day week is held at 5.
  const end = isLast ? `${keepInWeek(lastDay + 1, numDays) * dayWidth}px` : '100%';
  const stops = [
    `${ground} 0`,
    `${ground} ${start}`,
    `${PROJECT} ${start}`,
    `${PROJECT} ${end}`,
    `${ground} ${end}`,
    `${ground} 100%`,
  ];
  return { hasEdge: true, background: `repeating-linear-gradient(90deg, ${stops.join(', ')})` };
};
