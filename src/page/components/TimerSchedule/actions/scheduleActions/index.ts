export { createScheduleActions } from './createScheduleActions';
