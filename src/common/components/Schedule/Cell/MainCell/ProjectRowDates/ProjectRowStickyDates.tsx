/*
 * Shows a label at the left edge of the view when a project starts on or before the first visible
 * day, and one at the right edge when it ends on or after the last. A project spanning the view
 * gets both. The dates are year-month-day texts, so comparing them as strings puts them in
 * calendar order.
 */
import { formatDateRangeWithYearIfNotCurrent } from '@/libs/dates/getDateRangeText';
import type { DateText } from '@/libs/types/dateText';
import { getDensity } from '../../../Window/projectRowGeometry';
import { StickyDateLeft, StickyDateRight } from './StickyDate';

/** The days at the edges of the view, and some way inside them. */
export type VisibleDates = {
  firstVisibleDate: DateText;
  lastVisibleDate: DateText;
  firstVisibleDateWithMargin: DateText;
  lastVisibleDateWithMargin: DateText;
};

type ProjectRowStickyDatesProps = VisibleDates & {
  startDate?: DateText | null;
  endDate?: DateText | null;
  hourHeight: number;
  scrollToDate: (date: DateText) => void;
};

/** Keeps a project's dates readable while its first or last day is out of sight. */
export const ProjectRowStickyDates = (props: ProjectRowStickyDatesProps) => {
  const { startDate, endDate, firstVisibleDate, lastVisibleDate, scrollToDate } = props;
  if (!startDate || !endDate) return null;

  const density = getDensity(props.hourHeight);
  // A project wholly at or beyond one edge is named by its full range there. The margin makes this
  // begin a little early, while the arrows go by the visible days themselves: they lead to the
  // project's nearer end once it is quite out of view.
  const isBeforeView = endDate <= props.firstVisibleDateWithMargin;
  const isAfterView = startDate >= props.lastVisibleDateWithMargin;
  return (
    <>
      {startDate <= firstVisibleDate && (
        <StickyDateLeft
          density={density}
          onClick={() => scrollToDate(endDate < firstVisibleDate ? endDate : startDate)}
        >
          {formatDateRangeWithYearIfNotCurrent(startDate, isBeforeView ? endDate : undefined)}
        </StickyDateLeft>
      )}
      {endDate >= lastVisibleDate && (
        <StickyDateRight
          density={density}
          onClick={() => scrollToDate(startDate > lastVisibleDate ? startDate : endDate)}
        >
          {formatDateRangeWithYearIfNotCurrent(isAfterView ? startDate : undefined, endDate)}
        </StickyDateRight>
      )}
    </>
  );
};
