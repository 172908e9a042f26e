/*
 * Keeps the user's time range in `localStorage`, under a key made from the current user, and
 * tracks each change. The two thunks read the store but dispatch nothing. The insights actions are
 * plain records for a reducer.
 */
import { getTimeRangeCacheKey } from '@/libs/timeRange/storedTimeRange';
import { getTimeRangeMode, getTimeRangeOpts } from '@/libs/timeRange/timeRangeOpts';
import type { DaySpan } from '@/libs/types/daySpan';
import { trackEvent } from '../../lib/gtm';
import type { AppThunk } from '../../state/appThunk';
import { INSIGHTS_DISABLED, INSIGHTS_UPDATED } from './actionTypes';

type ChangedTimeRange = DaySpan & { range_mode?: string };

/** Keeps the user's time range, and notes on the given record which preset it matches. */
export const updateTimeRange =
  (newRange: ChangedTimeRange): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const { start_date, end_date } = newRange;
    const range_mode = getTimeRangeMode(newRange);
    // This changes the caller's object, so a frozen range would make the thunk reject before
    // anything is stored.
    newRange.range_mode = range_mode;
    localStorage.setItem(
      getTimeRangeCacheKey(getState().currentUser),
      JSON.stringify({ start_date, end_date, range_mode }),
    );
    // A mode without a matching option is tracked with an empty type.
    const preset = getTimeRangeOpts().find(({ value }) => value === range_mode);
    trackEvent('Time range preset set', { type: preset?.label ?? '' });
  };

/**
 * Stores a marker, so a removed range differs from one that was never set.
 */
export const removeTimeRange = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  localStorage.setItem(
    getTimeRangeCacheKey(getState().currentUser),
    JSON.stringify({ disabled: true }),
  );
  trackEvent('Time range removed');
};

export const insightsUpdated = <Payload>(payload: Payload) =>
  ({ type: INSIGHTS_UPDATED, payload }) as const;

export const insightsDisabled = () => ({ type: INSIGHTS_DISABLED }) as const;
