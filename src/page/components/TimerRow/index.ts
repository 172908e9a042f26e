export { convertHHMMtoMs, getTimerTimes } from './entryTimes';
export { getCanSubmit } from './getCanSubmit';
export { TimerInput } from './TimerInput';
export { TimerRow } from './TimerRow';
export { MASK_TIME_AM_PM, MASK_TIME_DURATION } from './timeMasks';
