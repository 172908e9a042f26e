/*
 * Wraps a timer event with its source and pushes it.
 */
import type { TimerEvent } from '@/libs/types/liveUpdate';
import type { SignedInCall } from '../session';

export const pushTimerEvent = (call: Pick<SignedInCall, 'push'>, event: TimerEvent) =>
  call.push({ source: 'timer-event-publisher', event });
