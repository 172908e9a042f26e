import { type RefObject, useEffect } from 'react';
import type { VisibleRange } from '@/common/components/Schedule/Window/useWindowRanges';
import type { ScheduleDataFetcherRecord } from '@/common/dunavo/Data/ScheduleDataFetcher/useScheduleDataFetcherGeneric';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { logFailure } from '@/common/lib/logFailure';

/** The grid scrolls to its place first. */
const SETTLING_MS = 150;

/** What the grid has shown last, and how. */
export type ShownRange = VisibleRange & { logTimeView: boolean; withLoggedTimes: boolean };

/** Loads the weeks that the grid's window reports to the function given back. */
export const useRangeFetch = (
  fetcher: ScheduleDataFetcherRecord,
  visibleRangeRef: RefObject<ShownRange | null>,
) => {
  const context = useScheduleContext();
  const { numDays, dayWidth, suvPersonId, logTimeView, logMyTimeView } = context;
  const { singleUserView, fetchDataEnabled, setFetchDataEnabled } = context;

  const load = (range: ShownRange) =>
    fetcher
      .ensureRangeFetched({ ...range, personId: singleUserView ? suvPersonId : null })
      .catch((error) => logFailure('Failed to ask for a range of the schedule', error));

  // biome-ignore lint/correctness/useExhaustiveDependencies: other sizes show other weeks
  useEffect(() => {
    const range = visibleRangeRef.current;
    if (fetchDataEnabled && range) {
      range.withLoggedTimes = true;
      void load(range);
      return undefined;
    }
    const enabling = setTimeout(() => setFetchDataEnabled(true), SETTLING_MS);
    return () => clearTimeout(enabling);
  }, [numDays, dayWidth, fetchDataEnabled, suvPersonId, fetcher, setFetchDataEnabled]);

  return (visibleRange: VisibleRange) => {
    const last = visibleRangeRef.current;
    const range = { ...visibleRange, logTimeView, withLoggedTimes: !logMyTimeView };
    visibleRangeRef.current = range;
    if (!fetchDataEnabled) return;
    // Another view finds its place first.
    if (last && last.logTimeView !== logTimeView) setFetchDataEnabled(false);
    else void load(range);
  };
};
