import { useCallback, useMemo, useRef, useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { ScheduleState } from '@/libs/types/scheduleState';
import type { AppDispatch } from '../../../state/appThunk';
import type { ScheduleAction } from '../../state/actionRecords';
import { RESET_SCHED_RANGE } from '../../state/actionTypes';
import { getRangeStart } from './getRangeStart';
import { type FetcherState, ScheduleDataFetcher } from './ScheduleDataFetcher';
import type { ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';

/** What has been asked for so far doesn't count any more, nor do its answers. */
const _resetFetchRanges = (
  dispatch: AppDispatch<FetcherState>,
  fetchedRangesRef: { current: number[] },
): void => {
  dispatch<ScheduleAction>({ type: RESET_SCHED_RANGE });
  fetchedRangesRef.current = [];
};

/** Keeps one fetcher for as long as the caller is shown, over the arguments of the first render. */
export const useScheduleDataFetcherGeneric = (
  api: ScheduleDataFetcherAPI,
  dispatch: AppDispatch<FetcherState>,
  { fetchedRanges }: ScheduleState,
  dates: DatesManager,
  weeksPerFetch: number,
) => {
  const datesRef = useRef(dates);
  datesRef.current = dates;
  // Without those that an earlier fetcher has only asked for: the slice keeps them out.
  const [fetchedRangesRef] = useState(() => ({ current: [...fetchedRanges] }));
  const [{ ensureRangeFetched }] = useState(
    () => new ScheduleDataFetcher(api, datesRef, fetchedRangesRef, weeksPerFetch, dispatch),
  );

  /** Whether the records of the week column have arrived. */
  const isColumnFetched = useCallback(
    (columnIndex: number) => fetchedRanges.includes(getRangeStart(columnIndex, weeksPerFetch)),
    [fetchedRanges, weeksPerFetch],
  );
  const resetFetchedRanges = useCallback(
    () => _resetFetchRanges(dispatch, fetchedRangesRef),
    [dispatch, fetchedRangesRef],
  );

  return useMemo(
    () => ({
      ensureRangeFetched,
      isColumnFetched,
      weeksPerFetch,
      hasFetchedRange: fetchedRanges.length > 0,
      fetchedRanges,
      resetFetchedRanges,
    }),
    [ensureRangeFetched, isColumnFetched, weeksPerFetch, fetchedRanges, resetFetchedRanges],
  );
};

/** What the schedule asks its fetcher. */
export type ScheduleDataFetcherRecord = ReturnType<typeof useScheduleDataFetcherGeneric>;
