export { createTimerAppStore, mockTimerAppState, mockTimerAppStore } from './createTimerAppStore';
export { reducers } from './reducers';
export * from './storeAccess';
