/*
 * Keeps the book on week blocks: a request adds them to `fetchRequestedRanges`, and a success adds
 * them to `fetchedRanges` too and widens the outer dates. A failure takes its blocks out of both
 * lists, so they count as not yet asked for.
 */
import type { ScheduleState } from '@/libs/types/scheduleState';
import type { ScheduleAction } from './actionRecords';
import {
  FETCH_SCHED_RANGE,
  FETCH_SCHED_RANGE_FAILURE,
  FETCH_SCHED_RANGE_SUCCESS,
  RESET_SCHED_RANGE,
  SET_SCHEDULE_VISIBLE_DATA_WINDOW,
} from './actionTypes';
import { getOverallStartEndDates } from './getOverallStartEndDates';

export * from './actionTypes';

/**
 * The dates are null until a first success sets them.
 */
const DEFAULT_STATE: ScheduleState = {
  fetchedRanges: [],
  fetchRequestedRanges: [],
  startDate: null,
  endDate: null,
  visibleDataWindow: null,
};

/** Which week blocks the schedule has loaded, and what it shows of them. */
const schedule = (state: ScheduleState = DEFAULT_STATE, action: ScheduleAction): ScheduleState => {
  const { fetchedRanges, fetchRequestedRanges } = state;
  switch (action.type) {
    case FETCH_SCHED_RANGE:
      // Appends without looking for duplicates, so a block that is asked for twice is listed
      // twice.
      return { ...state, fetchRequestedRanges: [...fetchRequestedRanges, ...action.ranges] };
    case FETCH_SCHED_RANGE_SUCCESS:
      return {
        ...state,
        ...getOverallStartEndDates(state, action),
        fetchedRanges: [...fetchedRanges, ...action.ranges],
      };
    case FETCH_SCHED_RANGE_FAILURE: {
      const isKept = (block: number) => !action.ranges.includes(block);
      return {
        ...state,
        // A new list, on which the schedule asks for what it lacks.
        fetchedRanges: fetchedRanges.filter(isKept),
        fetchRequestedRanges: fetchRequestedRanges.filter(isKept),
      };
    }
    case RESET_SCHED_RANGE:
      // The outer dates and the visible window outlive a reset.
      return { ...state, fetchedRanges: [], fetchRequestedRanges: [] };
    case SET_SCHEDULE_VISIBLE_DATA_WINDOW:
      return { ...state, visibleDataWindow: action.payload };
    default:
      // Returns the same object, so an unknown action does not look like a change.
      return state;
  }
};

export default schedule;
