import { useEffect } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useReferencedElement } from '@/libs/hooks/useReferencedElement';

/** Begins each view of the grid where it is read first. */
export const useScrollResets = (actions: { scrollToToday: () => void }) => {
  const { scrollWrapperRef, logMyTimeView, suvWeek, dayWidth, viewType } = useScheduleContext();
  const scrollWrapper = useReferencedElement(scrollWrapperRef);
  const scrollToToday = useCallbackRef(() => actions.scrollToToday());

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each week
  useEffect(() => {
    if (scrollWrapper && logMyTimeView) scrollWrapper.scrollLeft = 0;
  }, [scrollWrapper, logMyTimeView, suvWeek]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: wider days stand elsewhere
  useEffect(() => {
    if (scrollWrapper && !logMyTimeView) scrollToToday();
  }, [scrollWrapper, logMyTimeView, dayWidth, scrollToToday]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each kind of rows
  useEffect(() => {
    if (scrollWrapper) scrollWrapper.scrollTop = 0;
  }, [scrollWrapper, viewType]);
};
