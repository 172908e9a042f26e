export { ActiveTimerContext } from './ActiveTimerContext';
export { ActiveTimerProvider } from './ActiveTimerProvider';
export { useActiveTimer } from './useActiveTimer';
export { useDayChangeCheck } from './useDayChangeCheck';
export { useExernalNavigation } from './useExernalNavigation';
