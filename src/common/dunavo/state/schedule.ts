import type { ScheduleState } from '@/libs/types/scheduleState';

const DEFAULT_STATE: ScheduleState = {
  fetchedRanges: [],
  fetchRequestedRanges: [],
  startDate: null,
  endDate: null,
  visibleDataWindow: null,
};

/** Nothing loads week blocks yet, so no action changes the slice. */
const schedule = (state: ScheduleState = DEFAULT_STATE): ScheduleState => state;

export default schedule;
