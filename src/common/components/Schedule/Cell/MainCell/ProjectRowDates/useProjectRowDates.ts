/*
 * Turns a project's two dates into week column and day, and gives offsets and texts to the weeks
 * that hold one of them. The week of the first day gets the start, that of the last day the end,
 * and one week may get both.
 */
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import {
  formatDateRangeWithYearIfNotCurrent,
  formatDateWithYearIfNotCurrent,
} from '@/libs/dates/getDateRangeText';
import type { DateText } from '@/libs/types/dateText';
import { type Density, getDensity } from '../../../Window/projectRowGeometry';
import { keepInWeek } from '../keepInWeek';
import { shouldShowEndDateSeparately } from './shouldShowEndDateSeparately';

export type ProjectRowDatesProps = {
  /** The week column of the cell. */
  colIdx: number;
  dayWidth: number;
  startDate: DateText;
  endDate: DateText;
};

/** Positions are from the cell's left edge. */
type CellDates = {
  /** The project begins or ends in the week. */
  datesWithinViewPort: boolean;
  density: Density;
  /**
   * Stays a text even at the edge: '0px' is truthy, so a date on the first day is still drawn.
   */
  startPosition?: string;
  startDateText?: string;
  endPosition?: string;
  endDateText?: string;
};

/** Where one week of a project's row marks the project's dates, and with which texts. */
export const useProjectRowDates = (props: ProjectRowDatesProps): CellDates => {
  const { colIdx, dayWidth, startDate, endDate } = props;
  const { dates, hourHeight, numDays } = useScheduleContext();
  const density = getDensity(hourHeight);
  const [firstColumn, firstDay] = dates.toDescriptor(startDate);
  const [lastColumn, lastDay] = dates.toDescriptor(endDate);
  const [isStart, isEnd] = [colIdx === firstColumn, colIdx === lastColumn];
  if (!isStart && !isEnd) return { datesWithinViewPort: false, density };

  // When the dates are too close for two labels, the start's label names the range and the end
  // keeps just its line.
  const isApart = shouldShowEndDateSeparately(startDate, endDate, dayWidth);
  // The start stands at its day's left edge, the end at its day's right edge, hence the added day.
  // With 90px days, Wednesday to Friday gives 2 × 90 = 180px and 5 × 90 = 450px.
  return {
    datesWithinViewPort: true,
    density,
    ...(isStart && {
      startPosition: `${keepInWeek(firstDay, numDays) * dayWidth}px`,
      startDateText: isApart
        ? formatDateWithYearIfNotCurrent(startDate)
        : formatDateRangeWithYearIfNotCurrent(startDate, endDate),
    }),
    ...(isEnd && {
      endPosition: `${keepInWeek(lastDay + 1, numDays) * dayWidth}px`,
      endDateText: isApart ? formatDateWithYearIfNotCurrent(endDate) : undefined,
    }),
  };
};
