export * from './actionTypes';
export * from './liveTimers';
export { ensureActiveTimerLoaded, ensureTimerLoaded, fetchTimersFromRange } from './loadTimers';
export { startTimer } from './startTimer';
export { stopTimer } from './stopTimer';
export * from './timer';
