export { TimerSingleDayView } from './TimerSingleDayView';
