export {
  createTimerAppStore,
  mockTimerAppState,
  mockTimerAppStore,
  type TimerAppStore,
} from './createTimerAppStore';
export { reducers } from './reducers';
export * from './storeAccess';
