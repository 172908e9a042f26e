import type { DateText } from '@/libs/types/dateText';
import { fastDictionary } from '../../../../lib/fast-object-spread';
import { getOrCreate } from '../../../../lib/records/getOrCreate';
import { getTaskReferenceId } from '../../../../lib/scheduled/taskReferenceId';
import type { TaskEntity, TaskReference } from '../../../types/entities';
import type { CellBuild } from './createCellBuild';

const makeReference = (
  task: TaskEntity,
  personId: number | undefined,
  date: DateText,
): TaskReference => {
  const reference: TaskReference = {
    isTaskReference: true,
    logged_time_id: getTaskReferenceId(task, personId, date),
    people_id: personId,
    project_id: task.project_id,
    phase_id: task.phase_id,
    billable: task.billable,
    task_id: task.task_id,
    task_meta_id: task.task_meta_id,
    task_name: task.name,
    hours: task.hours,
    priority_info: task.priority_info,
    start_time: task.start_time,
    notes: task.notes,
    date,
    start_date: date,
    end_date: date,
    reference_date: date,
    isInLockPeriod: false,
  };
  reference.allInstances = [reference];
  return reference;
};

/**
 * The offer to log the task occurrence on the visible day `x`. It stays the same record, with what
 * the user has changed in it, until the task itself is replaced.
 */
export const getTaskReference = (
  { cell, fns, props: { dates, rowMetas, maps, bimaps } }: CellBuild,
  task: TaskEntity,
  x: number,
): TaskReference => {
  const { colIdx, rowId } = cell;
  const date = dates.fromDescriptor(colIdx, x);
  const personId = rowMetas.get(rowId)?.personId;
  const references = getOrCreate(maps.taskReference, task, fastDictionary);
  const place = `${rowId}:${colIdx}:${x}`;

  const known = references[place];
  // Another week start moves the day, and the person may have got a row only now.
  const isStillRight = known?.reference_date === date && (known.people_id || !personId);
  if (known && !isStillRight) {
    delete maps.loggedTime[known.logged_time_id];
    bimaps.loggedTime.delete(known.logged_time_id);
  }
  const reference = known && isStillRight ? known : makeReference(task, personId, date);
  references[place] = reference;

  const id = reference.logged_time_id;
  if (!maps.loggedTime[id]) {
    maps.loggedTime[id] = reference;
    bimaps.loggedTime.replace(id, fns.getApplicableCellKeys(reference));
  }
  return reference;
};
