export { Schedule } from './Schedule';
export { ScheduleContainer } from './ScheduleContainer';
export { TimerSchedule } from './TimerSchedule';
