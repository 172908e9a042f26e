import { useCallback } from 'react';
import { fetchTask } from '../actions';
import { useTimerAppDispatchStrict } from '../storeAccess';

/** Loads a task with its whole notes, and stores it. */
export const useFetchTask = () => {
  const dispatch = useTimerAppDispatchStrict();
  return useCallback((taskId: string | number) => dispatch(fetchTask(taskId)), [dispatch]);
};
