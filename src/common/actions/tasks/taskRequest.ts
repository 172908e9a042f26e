/*
 * Turns an edited task into the body of a request. Dates become date text, empty values get the
 * form the service is sent, and fields that could overwrite something unintentionally are left
 * out. The request for a new task builds on the one for an edit, drops the ids it cannot have yet
 * and puts the notes back in.
 */
import { asDateText } from '@/libs/dates/asDateText';
import { RepeatState } from '@/libs/types/repeatState';
import type { TaskRequest } from '@/libs/types/taskRequest';
import { logFailure } from '../../lib/logFailure';
import { isExcerpt } from '../../lib/notes';
import { omit } from '../../lib/records/omit';
import { getHours } from '../../lib/scheduled/getHours';
import { getPrioritiesOfPeople } from '../../lib/scheduled/getPrioritiesOfPeople';
import type { EditedTask } from './actionRecords';

const getRepetition = ({
  end_date,
  repeat_end_date,
  repeat_state = RepeatState.None,
}: EditedTask): Pick<TaskRequest, 'repeat_state' | 'repeat_end_date'> => {
  if (!repeat_end_date) return { repeat_state, repeat_end_date: null };
  const lastDay = asDateText(repeat_end_date);
  // A repetition that ends no later than the task itself is none. With an end date of 2024-03-15,
  // repeating until 2024-03-15 gives None, while until 2024-03-22 is kept.
  return lastDay <= asDateText(end_date)
    ? { repeat_state: RepeatState.None }
    : { repeat_state, repeat_end_date: lastDay };
};

/**
 * Missing notes are sent as empty text and null rather than left out, so clearing them takes
 * effect.
 */
export const getNotesFields = ({
  notes,
  notes_meta,
}: Pick<EditedTask, 'notes' | 'notes_meta'>): Pick<TaskRequest, 'notes' | 'notes_meta'> => ({
  notes: notes || '',
  notes_meta: notes_meta ?? null,
});

/** Leaves out notes that may be an excerpt, which would replace the whole text. */
export const formatTaskForRequest = (task: EditedTask): TaskRequest => {
  if (task.people_id && !task.people_ids) {
    // Notes are kept out of the log.
    logFailure('Task in error:', omit(task, ['notes', 'notes_meta']));
    throw new Error('Expected people_ids, not people_id');
  }
  // A billable of true, false or null is not sent, just a number. A task_meta_id wins over the
  // name: with both given, the name is left out, so renaming a task requires clearing its
  // task_meta_id.
  const { billable, task_meta_id, actionMode } = task;
  return {
    task_id: task.task_id,
    project_id: task.project_id,
    phase_id: task.phase_id,
    start_date: asDateText(task.start_date),
    end_date: asDateText(task.end_date),
    start_time: task.start_time || null,
    hours: getHours(task),
    people_ids: task.people_ids,
    status: task.status,
    priority_info: getPrioritiesOfPeople(task),
    ...getRepetition(task),
    integration_status: task.integration_status,
    root_task_id: task.root_task_id,
    parent_task_id: task.parent_task_id,
    allocation_type: task.allocation_type,
    ...(typeof billable === 'number' && { billable }),
    ...(task_meta_id ? { task_meta_id } : { name: task.name || '' }),
    ...(actionMode && { actionMode }),
    ...(!isExcerpt(task.notes) && getNotesFields(task)),
  };
};

/** A new task's notes are always whole. */
export const formatTaskForCreateRequest = (
  task: EditedTask,
): Omit<TaskRequest, 'task_id' | 'integration_status'> => ({
  ...omit(formatTaskForRequest(task), ['task_id', 'integration_status']),
  ...getNotesFields(task),
});
