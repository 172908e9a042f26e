import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { fastDictionary } from '../../../../lib/fast-object-spread';
import { getTaskReferenceId } from '../../../../lib/scheduled/taskReferenceId';
import type { RowId } from '../../../types/cell';
import type { Bimaps, CellHelpers } from '../../../types/engine';
import type { EntityMaps, TaskEntity, TaskReference } from '../../../types/entities';
import type { RowMetas } from '../../rowMetas/RowMetas';

const makeReference = (
  task: TaskEntity,
  personId: number | undefined,
  date: DateText,
  isInLockPeriod: boolean,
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
    isInLockPeriod,
  };
  reference.allInstances = [reference];
  return reference;
};

/**
 * The offer to log the task occurrence on the visible day `x`. It stays the same record, with what
 * the user has changed in it, until the task itself is replaced.
 */
export const getTaskReference = (
  task: TaskEntity,
  x: number,
  cache: EntityMaps['taskReference'],
  loggedTimeMap: EntityMaps['loggedTime'],
  loggedTimeBimap: Bimaps['loggedTime'],
  rowId: RowId,
  colIdx: number,
  dates: Pick<DatesManager, 'fromDescriptor'>,
  rowMetas: Pick<RowMetas, 'get'>,
  isInLockPeriod: boolean,
  getApplicableCellKeys: CellHelpers['getApplicableCellKeys'],
): TaskReference => {
  const date = dates.fromDescriptor(colIdx, x);
  const personId = rowMetas.get(rowId)?.personId;
  const references = getOrCreate(cache, task, fastDictionary);
  const place = `${rowId}:${colIdx}:${x}`;

  const known = references[place];
  // Another week start moves the day, and the person may have got a row only now.
  const isStillRight = known?.reference_date === date && (known.people_id || !personId);
  const reference =
    known && isStillRight ? known : makeReference(task, personId, date, isInLockPeriod);
  references[place] = reference;

  const { logged_time_id: id } = reference;
  // An offer made from a former state of the task has the same id.
  if (reference !== known || !loggedTimeMap[id]) {
    loggedTimeMap[id] = reference;
    loggedTimeBimap.replace(id, getApplicableCellKeys(reference));
  }
  // The day of an offer that is gone may have another one by now, under the same id.
  if (known && known !== reference && loggedTimeMap[known.logged_time_id] === known) {
    delete loggedTimeMap[known.logged_time_id];
    loggedTimeBimap.delete(known.logged_time_id);
  }
  return reference;
};
