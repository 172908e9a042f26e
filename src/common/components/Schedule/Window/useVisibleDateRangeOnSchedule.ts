import { shallowEqual } from 'fast-equals';
import { useEffect, useMemo, useState } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { getDayAt } from '@/common/dunavo/util/dayColumns';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';
import { throttle } from '@/libs/utils/throttle';

const PASSIVE = { passive: true };
const MARGIN_GAP = 10;

type Options = {
  today?: Date;
  /** Width of the heads that cover the grid's left part. */
  leftStickyBoundary?: number;
  disabled?: boolean;
  throttleInterval?: number;
  /** How far the second pair of dates is taken from the edges, about. */
  margin?: number;
};

/** The margin in whole days and a half, so that a label changes away from a day's edge. */
const getRootMargin = (margin: number, dayWidth: number): number => {
  if (!margin) return 0;
  const days = Math.round(margin / dayWidth);
  if (days > 1) return dayWidth * (days + 0.5);
  const withinDay = dayWidth / 2 - MARGIN_GAP;
  return days === 1 ? withinDay : -withinDay;
};

/** The days at the grid's left and right edge; today's until it is scrolled. */
export const useVisibleDateRangeOnSchedule = ({
  today,
  leftStickyBoundary = 260,
  disabled = false,
  throttleInterval = 100,
  margin = 0,
}: Options = {}) => {
  const { baseColOffset, dates, dayWidth, numDays, scrollWrapperRef } = useScheduleContext();
  const [range, setRange] = useState(() => {
    const date = formatToTavroDate(today ?? new Date());
    return {
      firstVisibleDate: date,
      lastVisibleDate: date,
      firstVisibleDateWithMargin: date,
      lastVisibleDateWithMargin: date,
    };
  });

  const update = useCallbackRef(() => {
    const container = scrollWrapperRef.current;
    if (!container) return;
    const { scrollLeft, clientWidth } = container;
    const rootMargin = getRootMargin(margin, dayWidth);
    const end = scrollLeft + clientWidth - leftStickyBoundary;
    const getDate = (left: number) => getDayAt({ baseColOffset, dates, dayWidth, numDays }, left);
    const next = {
      firstVisibleDate: getDate(scrollLeft) || range.firstVisibleDate,
      lastVisibleDate: getDate(end) || range.lastVisibleDate,
      firstVisibleDateWithMargin:
        getDate(scrollLeft + rootMargin) || range.firstVisibleDateWithMargin,
      lastVisibleDateWithMargin: getDate(end - rootMargin) || range.lastVisibleDateWithMargin,
    };
    if (!shallowEqual(range, next)) setRange(next);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: other columns stand there without a scroll
  useEffect(() => {
    if (!disabled && scrollWrapperRef.current?.scrollLeft) update();
  }, [disabled, update, baseColOffset, dates, dayWidth]);

  const onScroll = useMemo(() => throttle(update, throttleInterval), [update, throttleInterval]);
  useEventListenerOnElement(scrollWrapperRef, 'scroll', onScroll, PASSIVE, { disabled });
  return range;
};
