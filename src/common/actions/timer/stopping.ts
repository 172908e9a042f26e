/*
 * Describes how one timer is stopped: sending tells the store first of the logged time that the
 * service answers with, then of the stopped timer read from that same answer.
 */
import { api3 } from '../../api3/api3';
import { LOGGED_TIME_CREATED } from '../loggedTimes/actionTypes';
import { TIMER_STOP } from './actionTypes';
import { getTimerOf, type TimerChange } from './changeTimer';

/** The service books until the request arrives. */
export const stopping = (timerId: string): TimerChange => ({
  kind: 'press',
  failure: 'There was an error while stopping a timer',
  request: timerId,
  timerId,
  send: async (tellStore) => {
    const answer = await api3.stopTimer(timerId);
    tellStore({ type: LOGGED_TIME_CREATED, loggedTime: answer });
    const timer = getTimerOf(answer);
    // An answer without an end time gets the present one.
    const end_timestamp = timer.end_timestamp ?? Date.now();
    tellStore({ type: TIMER_STOP, timerId, timer: { ...timer, end_timestamp } });
  },
  isIn: (timers) => !timers.some(({ _id, active }) => _id === timerId && active),
});
