import type { DaySpan } from '@/libs/types/daySpan';
import type { Timer } from '@/libs/types/timer';
import type { TimerWarning } from '../../state/timer';
import type {
  TIMER_CREATE,
  TIMER_DELETE,
  TIMER_FETCH_BEGIN,
  TIMER_FETCH_ERROR,
  TIMER_FETCH_SUCCESS,
  TIMER_START,
  TIMER_STOP,
  TIMER_UPDATE,
  TIMER_WARNING_HIDE,
  TIMER_WARNING_SHOW,
} from './actionTypes';

export type TimerAction =
  | { type: typeof TIMER_FETCH_BEGIN }
  | {
      type: typeof TIMER_FETCH_SUCCESS;
      timers: readonly Timer[];
      /** Forgets all other timers. */
      shouldRefresh: boolean;
      fetchedRange?: DaySpan;
    }
  | { type: typeof TIMER_FETCH_ERROR }
  | { type: typeof TIMER_START; timer: Timer }
  | { type: typeof TIMER_STOP; timerId: string; timer: Timer }
  | { type: typeof TIMER_CREATE; timer: Timer }
  | { type: typeof TIMER_UPDATE; timer: Timer }
  | { type: typeof TIMER_DELETE; timerId: string }
  | { type: typeof TIMER_WARNING_SHOW; warning: TimerWarning }
  | { type: typeof TIMER_WARNING_HIDE };
