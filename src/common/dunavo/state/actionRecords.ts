/*
 * Types the actions of the schedule reducer, told apart by `type`, so that each case of its switch
 * knows its fields.
 */
import type { DateText } from '@/libs/types/dateText';
import type { VisibleDataWindow } from '@/libs/types/scheduleState';
import type * as types from './actionTypes';

/** `ranges` are the numbers of week blocks. */
export type ScheduleAction =
  | { type: typeof types.FETCH_SCHED_RANGE; ranges: readonly number[] }
  | {
      type: typeof types.FETCH_SCHED_RANGE_SUCCESS;
      ranges: readonly number[];
      /**
       * These dates can widen the held ones but not narrow them.
       */
      startDate: DateText;
      endDate: DateText;
    }
  | { type: typeof types.FETCH_SCHED_RANGE_FAILURE; ranges: readonly number[] }
  | { type: typeof types.RESET_SCHED_RANGE }
  | { type: typeof types.SET_SCHEDULE_VISIBLE_DATA_WINDOW; payload: VisibleDataWindow | null };
