/*
 * Scrolls the grid by weeks, rows or to today, and steps from one person to the next where a
 * single person is shown. Horizontal moves end in `scrollToCol`, which first widens the range of
 * columns if the target lies outside it and then sets the scroll position. The column indexes it
 * takes are absolute; `baseColOffset` is the first one that the grid holds.
 */
import { roundUpToWidening } from '@/common/components/Schedule/Window/useInfiniteSizerEffect';
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { AccountType } from '@/libs/constants/accounts';
import { todayManager } from '@/libs/dates/todayManager';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';

type ScrollProps = Pick<
  ScheduleActionsProps,
  | 'baseColOffset'
  | 'setBaseColOffset'
  | 'numCols'
  | 'setNumCols'
  | 'setFetchDataEnabled'
  | 'scrollWrapperRef'
  | 'visibleRangeRef'
  | 'dates'
  | 'dayWidth'
  | 'numDays'
  | 'height'
  | 'logMyTimeView'
  | 'reduxData'
  | 'suvPersonId'
  | 'setSuvPersonId'
>;

/** Moves the grid, or the view of one person to another. */
export const createScrollActions = (props: ScrollProps) => {
  const { baseColOffset, numCols, dates, dayWidth, numDays, scrollWrapperRef } = props;

  /** Else the last weeks couldn't be scrolled to the left edge. */
  const countWeeksInSight = () =>
    Math.ceil((scrollWrapperRef.current?.clientWidth ?? 0) / (numDays * dayWidth));

  /** Gives the first column of the widened grid; nothing when it has room for the week already. */
  const widenTo = (colIdx: number): number | undefined => {
    // Positive when the target lies before the grid: with the first column at 100, week 97 lacks
    // 3. The widening is rounded up, and the offset never falls below 0.
    const missingBefore = baseColOffset - colIdx;
    if (missingBefore > 0) {
      const offset = Math.max(0, baseColOffset - roundUpToWidening(missingBefore));
      props.setBaseColOffset(offset);
      return offset;
    }
    // A screenful has to fit after the target, too: columns 100 to 119 with 4 weeks in sight lack
    // 2 for week 118, as 118 + 4 - 120 = 2.
    const missingAfter = colIdx + countWeeksInSight() - (baseColOffset + numCols);
    if (missingAfter <= 0) return undefined;
    props.setNumCols(numCols + roundUpToWidening(missingAfter));
    // Columns added at the end leave the first one as it is; returning it still tells the caller
    // that the grid was widened.
    return baseColOffset;
  };

  const scrollToCol = (colIdx: number, subCol = 0): void => {
    const widenedOffset = widenTo(colIdx);
    // `baseColOffset` was read before the widening and keeps its old value here, so the new offset
    // has to be preferred.
    const column = colIdx - (widenedOffset ?? baseColOffset);
    const scroll = () => {
      const container = scrollWrapperRef.current;
      // For 7 days of 20 px, column 3 and day 2 give 420 + 40 + 1 = 461.
      if (container) container.scrollLeft = numDays * dayWidth * column + dayWidth * subCol + 1;
    };
    // Compared with `undefined` because 0 is a valid offset of a widened grid.
    if (widenedOffset === undefined) {
      scroll();
      return;
    }
    props.setFetchDataEnabled(false);
    // The new columns have to be drawn first.
    setTimeout(scroll, 0);
  };

  const scrollSuvPersonId = (num: number): void => {
    const { user, activePeople } = props.reduxData;
    if (Number(user.account_tid) === AccountType.Member) return;
    const current = activePeople.findIndex(({ people_id }) => people_id === props.suvPersonId);
    // Stops at both ends of the list. A person who isn't found counts as -1, so a step forward
    // leads to the first one; in an empty list no person results and nothing changes.
    const next = Math.min(Math.max(current + num, 0), activePeople.length - 1);
    const person = activePeople[next];
    if (person) props.setSuvPersonId(person.people_id);
  };

  return {
    scrollToCol,
    scrollSuvPersonId,

    scrollWeeks: (numWeeks: number): void => {
      const range = props.visibleRangeRef.current;
      if (range) scrollToCol(range.colStart + numWeeks + 1);
    },

    /** By half a screen each. */
    scrollRows: (num: number): void => {
      if (props.logMyTimeView) {
        scrollSuvPersonId(num);
        return;
      }
      const container = scrollWrapperRef.current;
      if (container) container.scrollTop += (num * props.height) / 2;
    },

    scrollToToday: (): void => {
      const [colIdx, subCol] = dates.toDescriptor(todayManager.getToday());
      // Only the zoom with the width of `DAY_WIDTH.DAY` goes to the day itself; the others go to
      // the start of its week.
      scrollToCol(colIdx, dayWidth === DAY_WIDTH.DAY ? subCol : 0);
    },
  };
};
