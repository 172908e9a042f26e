export { DateLockIndicator } from './DateLockIndicator';
export { default as DayDots, HOLIDAY_COLOR } from './DayDots';
export { default as DayTooltip } from './DayTooltip';
export { HoursAndMinutes } from './HoursAndMinutes';
export { default as JoinComponents } from './JoinComponents';
export { default as Loader } from './Loader';
export { default as LockIndicator } from './LockIndicator';
export { default as OutsideHandler } from './OutsideHandler';
