import { useContext } from 'react';
import { ActiveTimerContext } from './ActiveTimerContext';

export const useActiveTimer = () => {
  const value = useContext(ActiveTimerContext);
  if (!value) throw new Error('context consumer must be used in a context provider');
  return value;
};
