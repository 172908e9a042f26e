import { scheduledTasks } from '@/common/api3/scheduledTasks';
import { formatTask } from '@/common/lib/formatters';
import { logWarning } from '@/common/lib/logFailure';
import { isExcerpt, NOTES_EXCERPT_LENGTH } from '@/common/lib/notes';
import { promiseMap } from '@/common/lib/promise';
import { isKnown } from '@/common/lib/records/isKnown';
import { findFullTask } from '@/common/reducers/tasks/taskRecords';
import type { TasksMap } from '@/common/state/tasks';
import type { Task } from '@/libs/types/task';

const isSameVersion = (listed: Task, stored: Task) =>
  isExcerpt(listed.notes)
    ? Boolean(listed.modified) &&
      stored.notes.startsWith(listed.notes) &&
      isKnown({ ...listed, notes: stored.notes }, stored)
    : isKnown(listed, stored);

const loadWhole = async (listed: Task): Promise<Task> => {
  try {
    return formatTask(await scheduledTasks.fetchTask(listed.task_id));
  } catch (error) {
    logWarning(error);
    return listed;
  }
};

/**
 * The listed tasks, those that haven't changed as they are stored. Lists cut long notes, so a
 * changed task whose notes were whole is loaded by itself.
 */
export const catchUpNotes = (listed: readonly Task[], stored: TasksMap): Promise<Task[]> =>
  promiseMap(
    listed,
    async (task) => {
      const known = findFullTask(stored, task.task_id);
      if (!known) return task;
      if (isSameVersion(task, known)) return known;
      const wasWhole = known.notes.length > NOTES_EXCERPT_LENGTH;
      return wasWhole && isExcerpt(task.notes) ? loadWhole(task) : task;
    },
    { concurrency: 5 },
  );
