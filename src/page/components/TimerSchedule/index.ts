export { TimerSchedule } from './TimerSchedule';
