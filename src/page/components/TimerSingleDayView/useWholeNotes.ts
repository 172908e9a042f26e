import { useEffect, useState } from 'react';
import { logFailure } from '@/common/lib/logFailure';
import { isExcerpt } from '@/common/lib/notes';
import { useFetchTask } from '../../store/hooks';
import type { TimerItem } from './SingleDayItem';

type TaskNotes = { taskId: string | number; notes: string };

/** `notes`, or all of them where the page holds only the beginning of a planned task's. */
export const useWholeNotes = ({ entity }: TimerItem, notes: string): string => {
  const fetchTask = useFetchTask();
  const [whole, setWhole] = useState<TaskNotes>();
  const taskId = entity.isTaskReference && isExcerpt(notes) ? entity.task_id : undefined;

  useEffect(() => {
    if (!taskId) return;
    fetchTask(taskId).then((task) => setWhole({ taskId, notes: task.notes ?? '' }), logFailure);
  }, [taskId, fetchTask]);

  return taskId && whole?.taskId === taskId ? whole.notes : notes;
};
