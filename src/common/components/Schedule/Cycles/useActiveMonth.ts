import { type RefObject, useEffect, useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

/** A day of the month at the grid's left edge; today until the first scroll. */
export const useActiveMonth = (
  baseColOffset: number,
  dates: Pick<DatesManager, 'fromDescriptor'>,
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
    const day = Math.floor((scrollWrapperRef.current?.scrollLeft ?? 0) / dayWidth);
    const week = Math.floor(day / numDays);
    const date = dates.fromDescriptor(baseColOffset + week, day - week * numDays);
    if (date) setActiveMonth(date);
  });

  // Stays while the container does: a scroll that draws new weeks would miss a replaced listener.
  useEffect(() => {
    container?.addEventListener('scroll', followScroll, { passive: true });
    return () => container?.removeEventListener('scroll', followScroll);
  }, [container, followScroll]);

  return { activeMonth, setActiveMonth };
};
