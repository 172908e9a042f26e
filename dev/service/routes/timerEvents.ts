import type { Timer } from '@/libs/types/timer';
import type { SignedInCall } from '../session';

export type TimerEvent =
  'start' | 'stop' | 'create' | 'edit' | 'delete' | 'flag-long-running' | 'delete-by-association';

/** `payload` is the timer; of a start or a stop it holds the fields of the entry too. */
export const pushTimerEvent = (
  call: Pick<SignedInCall, 'push'>,
  type: TimerEvent,
  payload: Timer,
) => call.push({ source: 'timer-event-publisher', event: { type, payload } });
