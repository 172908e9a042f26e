export { isLiveUpdateWithSource, isTimerLiveUpdate, isViewLiveUpdate } from './predicates';
export { ensureConnectionClosed, socket } from './socket';
export {
  handleTimerAddAndDeleteUpdates,
  handleTimerStartAndStopUpdates,
  handleTimerUpdateUpdates,
} from './timerHandlers';
