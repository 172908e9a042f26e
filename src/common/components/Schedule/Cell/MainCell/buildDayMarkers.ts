/*
 * Turns a person's week into the marks of its days: locked days, non-work days, days outside
 * employment and overtime. The daily work hours are read once and cut to the visible days; the
 * employment and overtime checks both walk that list, so an index in it is a day of the week. What
 * they find goes through buildItem, which gives null where the cell lacks the row or data that a
 * mark needs.
 */
import type { ReactElement } from 'react';
import type { Cell, CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { RowMeta, RowNonWorkDay } from '@/common/dunavo/types/rowMeta';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import buildItem from './buildItem';
import type { CellProps, DrawnItem, ViewProps } from './ItemProps';

const DAYS_OF_WEEK = 7;

type Week = {
  cellProps: CellProps;
  rowMeta: RowMeta;
  /** None where the engine has no cell. */
  cell: Partial<Cell>;
  colIdx: number;
  numDays: number;
  dates: DatesManager;
  /** Also whether the days of logged time can be locked. */
  view: Pick<ViewProps, 'suvSingleDay' | 'singleUserView' | 'logMyTimeView'> & {
    logTimeView: boolean;
  };
};

const isResizedVertically = ({ entity }: CellItem): boolean =>
  Boolean((entity as ScheduleEntity).isResizingVertically);

/**
 * The span is half-open: x 1 with w 2 covers days 1 and 2, but not 3.
 */
const covers = ({ x = 0, w }: CellItem, day: number): boolean => x <= day && x + w > day;

/** Whether the person is employed on a visible day of the week; hours alone don't tell. */
const createEmploymentTest = ({ rowMeta, colIdx, dates }: Week) => {
  const { start_date, end_date } = rowMeta;
  // Day numbers are compared at seven to a column, whatever numDays is, so column 10 begins at 70.
  // A start at 70 or earlier leaves the lower bound open.
  const firstNum = colIdx * DAYS_OF_WEEK;
  let first = Number.NEGATIVE_INFINITY;
  let last = Number.POSITIVE_INFINITY;
  if (start_date && dates.toNum(start_date) > firstNum) {
    const [column, day] = dates.toDescriptor(start_date);
    // A start in a later column rules out the whole week; one on day 3 of this column rules out
    // days 0 to 2.
    first = column > colIdx ? Number.POSITIVE_INFINITY : day;
  }
  if (end_date && dates.toNum(end_date) < firstNum + DAYS_OF_WEEK) {
    const [column, day] = dates.toDescriptor(end_date);
    last = column < colIdx ? Number.NEGATIVE_INFINITY : day;
  }
  return (day: number) => day >= first && day <= last;
};

const getUnemployedDays = (week: Week, workHours: readonly number[]): RowNonWorkDay[] => {
  const { start_date, end_date } = week.rowMeta;
  if (!start_date && !end_date) return [];
  const isEmployed = createEmploymentTest(week);
  // Days of zero hours are passed over, so this adds marks only for days that would otherwise
  // count as work.
  return workHours.flatMap((hours, x): RowNonWorkDay[] =>
    hours === 0 || isEmployed(x) ? [] : [{ type: 'nonWorkDay', key: `nonWorkDay:${x}`, x, w: 1 }],
  );
};

type OvertimeDay = { day: number; isForced: boolean };

const getOvertimeDays = ({ cell }: Week, workHours: readonly number[]): OvertimeDay[] => {
  const { dayHours, items = [] } = cell;
  if (!dayHours) return [];
  const resized = items.filter(isResizedVertically);
  return workHours.flatMap((hours, day) => {
    // Only more than the work hours is over: 9 against 8 is, 8 against 8 is not. Such an 8-hour
    // day still passes, as forced, while an item being resized vertically covers it.
    const isOver = (dayHours[day] ?? 0) > hours;
    if (!isOver && !resized.some((item) => covers(item, day))) return [];
    // An extra work day is overtime as a whole.
    const isExtraDay = items.some((item) => item.type === 'oneOff' && covers(item, day));
    return isExtraDay ? [] : [{ day, isForced: !isOver }];
  });
};

/** The marks of a person's days, which lie below the items of the week. */
export const buildDayMarkers = (week: Week, firstDay: DateText): (ReactElement | null)[] => {
  const { cellProps, rowMeta, cell, numDays, view } = week;
  const workHours = rowMeta.getDailyWorkHours(firstDay).slice(0, numDays);
  const build = (item: DrawnItem, extras?: ViewProps) =>
    buildItem(cellProps, item, { ...view, ...extras });

  const buildLockedDays = () => {
    const lockPeriod = cellProps.reduxData?.loggedTimeLockPeriodDates;
    const resized = cell.items?.filter(isResizedVertically) ?? [];
    return rowMeta
      .getLockedDayItems(firstDay, lockPeriod)
      .map((item) => build(item, { isEntityResizing: resized.some(({ x }) => x === item.x) }));
  };

  const buildOvertime = () => {
    const days = getOvertimeDays(week, workHours);
    // Where it begins takes some sorting, and hardly any week has it.
    if (days.length === 0) return [];
    // An empty cell doesn't get this far, since getOvertimeDays finds no days without dayHours.
    const bands = rowMeta.getOvertimeItems(firstDay, cell as Cell);
    return days.flatMap(({ day, isForced }) => {
      const band = bands[day];
      return band ? [build(band, { isForced })] : [];
    });
  };

  return [
    ...(view.logTimeView ? buildLockedDays() : []),
    ...rowMeta.getNonWorkDayItems(firstDay).map((item) => build(item)),
    ...getUnemployedDays(week, workHours).map((item) => build(item)),
    ...buildOvertime(),
  ];
};
