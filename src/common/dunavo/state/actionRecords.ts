import type { DateText } from '@/libs/types/dateText';
import type { VisibleDataWindow } from '@/libs/types/scheduleState';
import type {
  FETCH_SCHED_RANGE,
  FETCH_SCHED_RANGE_FAILURE,
  FETCH_SCHED_RANGE_SUCCESS,
  RESET_SCHED_RANGE,
  SET_SCHEDULE_VISIBLE_DATA_WINDOW,
} from './actionTypes';

/** `ranges` are the numbers of week blocks. */
export type ScheduleAction =
  | { type: typeof FETCH_SCHED_RANGE; ranges: readonly number[] }
  | {
      type: typeof FETCH_SCHED_RANGE_SUCCESS;
      ranges: readonly number[];
      startDate: DateText;
      endDate: DateText;
    }
  | { type: typeof FETCH_SCHED_RANGE_FAILURE; ranges: readonly number[] }
  | { type: typeof RESET_SCHED_RANGE }
  | { type: typeof SET_SCHEDULE_VISIBLE_DATA_WINDOW; payload: VisibleDataWindow | null };
