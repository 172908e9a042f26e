export * from '@/common/actions/loggedTimes';
export { createLoggedTimeAndStartTimer } from './createLoggedTimeAndStartTimer';
