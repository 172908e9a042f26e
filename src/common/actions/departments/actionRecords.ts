import type { RawDepartment } from '@/libs/types/department';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type * as types from './actionTypes';

export type DepartmentSavedAction = RecordSavedAction<
  typeof types.ADD_DEPARTMENT_SUCCESS | typeof types.UPDATE_DEPARTMENT_SUCCESS,
  RawDepartment
>;

export type DepartmentDeletedAction = RecordDeletedAction<
  typeof types.DELETE_DEPARTMENT_SUCCESS,
  RawDepartment
>;

export type DepartmentsBulkUpdatedAction = {
  type: typeof types.DEPARTMENTS_BULK_UPDATED;
  result?: { department_id: number | string; department_name: string }[];
  isLiveUpdate?: boolean;
};

export type DepartmentsAction =
  | { type: typeof types.DEPARTMENT_LOAD_START }
  | { type: typeof types.DEPARTMENT_LOAD_FAILED }
  | { type: typeof types.DEPARTMENT_LOAD_FINISH; departments?: RawDepartment[] }
  | DepartmentSavedAction
  | DepartmentDeletedAction
  | DepartmentsBulkUpdatedAction;
