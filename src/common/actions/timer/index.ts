export * from './actionTypes';
export * from './liveTimers';
export { ensureActiveTimerLoaded, ensureTimerLoaded, fetchTimersFromRange } from './loadTimers';
export * from './timer';
