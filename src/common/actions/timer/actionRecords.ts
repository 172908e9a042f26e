import type { DaySpan } from '@/libs/types/daySpan';
import type { Timer } from '@/libs/types/timer';
import type { TimerWarning } from '../../state/timer';
import type * as types from './actionTypes';

export type TimerAction =
  | { type: typeof types.TIMER_FETCH_BEGIN }
  | {
      type: typeof types.TIMER_FETCH_SUCCESS;
      timers: readonly Timer[];
      /** Forgets all other timers. */
      shouldRefresh: boolean;
      fetchedRange?: DaySpan;
    }
  | { type: typeof types.TIMER_FETCH_ERROR }
  | { type: typeof types.TIMER_START; timer: Timer }
  | { type: typeof types.TIMER_STOP; timerId: string; timer: Timer }
  | { type: typeof types.TIMER_CREATE; timer: Timer }
  | { type: typeof types.TIMER_UPDATE; timer: Timer }
  | { type: typeof types.TIMER_DELETE; timerId: string }
  | { type: typeof types.TIMER_WARNING_SHOW; warning: TimerWarning }
  | { type: typeof types.TIMER_WARNING_HIDE };
