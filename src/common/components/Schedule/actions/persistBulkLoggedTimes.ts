import type { LoggedTimeBulkCreatedAction } from '@/common/actions/loggedTimes/actionRecords';
import { bulkCreateLoggedTimes } from '@/common/actions/loggedTimes/loggedTimes';
import { getTaskReferenceId } from '@/common/lib/scheduled/taskReferenceId';
import type { AppDispatch } from '@/common/state/appThunk';
import type { BulkLoggedTimeSuggestion } from '../types/BulkLoggedTimeSuggestion';
import { fetchWholeNotes } from './fetchWholeNotes';

type BulkLog = {
  reduxDispatch: AppDispatch;
  /** In the order in which the entries are to stand. */
  changes: readonly BulkLoggedTimeSuggestion[];
};

const toLoggedTime = async (
  { entity: task, date, person, priority }: BulkLoggedTimeSuggestion,
  dispatch: AppDispatch,
) => ({
  reference_date: date,
  people_id: person.people_id,
  project_id: task.project_id,
  phase_id: task.phase_id,
  billable: task.billable,
  priority,
  date,
  hours: Number(task.hours),
  task_id: task.task_id,
  task_name: task.name,
  task_meta_id: task.task_meta_id,
  notes: await fetchWholeNotes(task, dispatch),
});

/** Logs all suggestions in one request; each new entry takes the place of its suggestion. */
export const persistBulkLoggedTimes = async ({
  reduxDispatch,
  changes,
}: BulkLog): Promise<LoggedTimeBulkCreatedAction> => {
  const tempIds = changes.map(({ entity, date, person }) =>
    getTaskReferenceId(entity, person.people_id, date),
  );
  const loggedTimes = await Promise.all(
    changes.map((change) => toLoggedTime(change, reduxDispatch)),
  );
  return reduxDispatch(bulkCreateLoggedTimes(loggedTimes, tempIds));
};
