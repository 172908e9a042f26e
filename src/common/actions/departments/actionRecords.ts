import type { RawDepartment } from '@/libs/types/department';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type {
  ADD_DEPARTMENT_SUCCESS,
  DELETE_DEPARTMENT_SUCCESS,
  DEPARTMENT_LOAD_FAILED,
  DEPARTMENT_LOAD_FINISH,
  DEPARTMENT_LOAD_START,
  DEPARTMENTS_BULK_UPDATED,
  UPDATE_DEPARTMENT_SUCCESS,
} from './actionTypes';

export type DepartmentSavedAction = RecordSavedAction<
  typeof ADD_DEPARTMENT_SUCCESS | typeof UPDATE_DEPARTMENT_SUCCESS,
  RawDepartment
>;

export type DepartmentDeletedAction = RecordDeletedAction<
  typeof DELETE_DEPARTMENT_SUCCESS,
  RawDepartment
>;

export type DepartmentsBulkUpdatedAction = {
  type: typeof DEPARTMENTS_BULK_UPDATED;
  result?: { department_id: number | string; department_name: string }[];
  isLiveUpdate?: boolean;
};

export type DepartmentsAction =
  | { type: typeof DEPARTMENT_LOAD_START }
  | { type: typeof DEPARTMENT_LOAD_FAILED }
  | { type: typeof DEPARTMENT_LOAD_FINISH; departments?: RawDepartment[] }
  | DepartmentSavedAction
  | DepartmentDeletedAction
  | DepartmentsBulkUpdatedAction;
