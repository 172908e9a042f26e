import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import { ActiveTimerContext } from './ActiveTimerContext';

export const useActiveTimer = () => useProvidedContext(ActiveTimerContext);
