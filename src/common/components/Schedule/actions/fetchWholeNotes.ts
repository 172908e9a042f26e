import { fetchTask } from '@/common/actions/tasks';
import { isExcerpt } from '@/common/lib/notes';
import type { AppDispatch } from '@/common/state/appThunk';

type WithNotes = { task_id?: string | number | null; notes?: string | null };

/** The notes to log; of a scheduled task the page may hold only the beginning of them. */
export const fetchWholeNotes = async (
  { task_id, notes }: WithNotes,
  dispatch: AppDispatch,
): Promise<string> => {
  if (!task_id || !isExcerpt(notes)) return notes || '';
  return (await dispatch(fetchTask(task_id))).notes || '';
};

/** An entry may have notes of its own that happen to be as long as the beginning of a task's. */
export const fetchWholeNotesOfEntry = async (
  entry: WithNotes,
  dispatch: AppDispatch,
): Promise<string> => {
  const own = entry.notes || '';
  const whole = await fetchWholeNotes(entry, dispatch).catch(() => own);
  return whole.startsWith(own) ? whole : own;
};
