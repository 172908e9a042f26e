import { type RefObject, useEffect, useState } from 'react';
import { getDayAt } from '@/common/dunavo/util/dayColumns';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

/** The day at the grid's left edge, whose month is shown; today until it is scrolled. */
export const useActiveMonth = (
  baseColOffset: number,
  dates: DatesManager,
  dayWidth: number,
  numDays: number,
  scrollWrapperRef: RefObject<HTMLElement | null>,
  today = new Date(),
) => {
  const [activeMonth, setActiveMonth] = useState(() => formatToTavroDate(today));
  const [container, setContainer] = useState(scrollWrapperRef.current);

  // After each drawing, as the reference may hold another element by then.
  useEffect(() => setContainer(scrollWrapperRef.current));

  const followScroll = useCallbackRef(() => {
    const left = scrollWrapperRef.current?.scrollLeft;
    if (left === undefined) return;
    const date = getDayAt({ baseColOffset, dates, dayWidth, numDays }, left);
    if (date) setActiveMonth(date);
  });

  // Stays while the container does: a scroll that draws new weeks would miss a replaced listener.
  useEffect(() => {
    container?.addEventListener('scroll', followScroll, { passive: true });
    return () => container?.removeEventListener('scroll', followScroll);
  }, [container, followScroll]);

  // The grid has found its place before the band is there, and other columns move without a scroll.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each set of columns
  useEffect(() => {
    if (container?.scrollLeft) followScroll();
  }, [container, baseColOffset, dates, dayWidth, numDays]);

  return { activeMonth, setActiveMonth };
};
