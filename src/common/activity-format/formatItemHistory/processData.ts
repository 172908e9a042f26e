/*
 * Copies one side of a change and, depending on the item type, replaces status codes by labels or
 * adds names beside ids. Project and client names are filled in for every type, unless the data
 * already has them. The copy is shallow: setting its fields leaves the record alone, but nested
 * values are shared with it.
 */
import type { ActivityData, ActivityRecord } from '@/libs/types/activityRecord';
import { isRecord } from '@/libs/utils/records';
import { getNameById } from '../getNameById';
import type { ActivityDictionaries, ActivityUser, NamesById } from '../types';
import { timeoffStatuses } from './timeoffStatuses';

type Side = {
  data: ActivityRecord['before_data'] | ActivityRecord['after_data'];
  item_type: string;
  dicts: ActivityDictionaries;
  user: ActivityUser;
};

/**
 * The two words map to themselves because a status missing here would turn into "Confirmed".
 */
const projectStatuses = {
  0: 'Draft',
  1: 'Tentative',
  2: 'Confirmed',
  3: 'Completed',
  // How a bulk change of the `active` flag is told.
  Active: 'Active',
  Archived: 'Archived',
};
const peopleTypes = { 1: 'Employee', 2: 'Contractor', 3: 'Unassigned Role' };
const employeeTypes = { 0: 'Part-time', 1: 'Full-time' };

const NO_DATES: unknown[] = ['null', '0000-00-00'];

/** The id itself stands for an unknown department. */
export const getDeptName = (
  department_id: unknown,
  dictDepartmentIdToDepartmentName: NamesById,
): unknown => {
  if (!department_id) return null;
  const name = getNameById(dictDepartmentIdToDepartmentName, department_id);
  // A department without a usable name keeps its id, so a move from 2 to 1 can still read "from
  // *2* to *Design*".
  return name && name !== 'No Department' ? name : department_id;
};

const namePersonFields = (data: ActivityData, dicts: ActivityDictionaries) => {
  const { department_id, people_type_id, employee_type } = data;
  // Tested by presence, not by value, so that a cleared department gets a null name and the change
  // can be told as a removal.
  if ('department_id' in data) {
    data.department_name = getDeptName(department_id, dicts.dictDepartmentIdToDepartmentName);
  }
  if (people_type_id) {
    data.people_type_label = getNameById(peopleTypes, people_type_id) ?? 'Employee';
  }
  // 0 is a real code, "Part-time", and has to pass where null and undefined don't.
  if (employee_type || employee_type === 0) {
    data.employee_type_label = getNameById(employeeTypes, employee_type) ?? 'Full-time';
  }
};

/** A copy of one side of a change, with words in the place of codes and ids. */
export const processData = ({ data: side, item_type, dicts, user }: Side): ActivityData => {
  const data = isRecord(side) ? { ...side } : {};
  switch (item_type) {
    case 'task':
    case 'project':
    case 'phase':
      // A status of null becomes "Confirmed", so null, then 2 shows no change; a missing one is
      // not invented.
      if ('status' in data) {
        data.status = getNameById(projectStatuses, data.status) ?? 'Confirmed';
      }
      break;
    case 'timeoff':
      // Without its key, an old side that had no end date gives no line for it.
      if (NO_DATES.includes(data.repeat_end)) delete data.repeat_end;
      if (data.status) data.status = getNameById(timeoffStatuses(user), data.status) ?? data.status;
      break;
    case 'status':
      if (data.status_type_id && !data.status_name) {
        data.status_name = getNameById(dicts.dictStatusTypeIdToStatusTypeName, data.status_type_id);
      }
      break;
    case 'people':
      namePersonFields(data, dicts);
      break;
  }

  const { project_id, client_id } = data;
  if (project_id && !data.project_name) {
    data.project_name = getNameById(dicts.dictProjectIdToProjectName, project_id) ?? project_id;
  }
  if (client_id && !data.client_name) {
    data.client_name = getNameById(dicts.dictClientIdToClientName, client_id) ?? client_id;
  }
  return data;
};
