/*
 * Runs the generic fetcher hook for the desktop timer, with the dates of the schedule context.
 */
import type { ScheduleState } from '@/libs/types/scheduleState';
import type { AppDispatch } from '../../../state/appThunk';
import { useScheduleContext } from '../../ScheduleContext';
import type { FetcherState } from './ScheduleDataFetcher';
import { ScheduleDataFetcherAPI } from './ScheduleDataFetcherAPI';
import { useScheduleDataFetcherGeneric } from './useScheduleDataFetcherGeneric';

const api = new ScheduleDataFetcherAPI();
/**
 * A block is then a single column, so its number equals the column's; neighbouring blocks still
 * share one request.
 */
const WEEKS_PER_FETCH = 1;

/** The desktop timer's fetcher. */
export const useScheduleDataFetcherQuillo = (
  dispatch: AppDispatch<FetcherState>,
  schedule: ScheduleState,
) => {
  const { dates } = useScheduleContext();
  return useScheduleDataFetcherGeneric(api, dispatch, schedule, dates, WEEKS_PER_FETCH);
};
