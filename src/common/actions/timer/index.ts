/*
 * Where to begin:
 * - `startTimer`, `stopTimer` and `timer`, with the other changes, are what screens call;
 * - `changeTimer` sends each of them, and finds out what came of it when the answer got lost;
 * - `keepLatestTimer` ends timers that ran on beside a later one, which `overruns` finds;
 * - `loadTimers` and `liveTimers` bring what the service tells.
 */
export * from './actionTypes';
export * from './liveTimers';
export { ensureActiveTimerLoaded, ensureTimerLoaded, fetchTimersFromRange } from './loadTimers';
export { startTimer } from './startTimer';
export { stopTimer } from './stopTimer';
export * from './timer';
