import type { DateText } from '@/libs/types/dateText';
import type { LoadState } from '@/libs/types/loadState';
import type { Timer } from '@/libs/types/timer';

/** Why a timer ended or vanished without the user. */
export type TimerWarning = 'flag-long-running' | 'delete-by-association';

export type TimerState = {
  /** From the earliest to the latest day whose finished timers were asked for by range. */
  fetchedRange: { start_date: DateText | null; end_date: DateText | null };
  timers: readonly Timer[];
  loadState: LoadState;
  /** What the user has yet to be told. */
  warning: TimerWarning | null;
};
