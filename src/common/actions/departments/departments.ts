import type { RawDepartment } from '@/libs/types/department';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import type { AppThunk } from '../../state/appThunk';
import type {
  DepartmentDeletedAction,
  DepartmentSavedAction,
  DepartmentsAction,
} from './actionRecords';
import {
  ADD_DEPARTMENT_SUCCESS,
  DELETE_DEPARTMENT_SUCCESS,
  DEPARTMENT_LOAD_FAILED,
  DEPARTMENT_LOAD_FINISH,
  DEPARTMENT_LOAD_START,
  UPDATE_DEPARTMENT_SUCCESS,
} from './actionTypes';

export const ensureDepartmentsLoaded = createSliceLoader<DepartmentsAction, RawDepartment[]>(
  'departments',
  {
    start: { type: DEPARTMENT_LOAD_START },
    load: async () => readList<RawDepartment>(await api3.getAllDepartments(), 'departments'),
    finish: (departments) => ({ type: DEPARTMENT_LOAD_FINISH, departments }),
    fail: { type: DEPARTMENT_LOAD_FAILED },
  },
);

export const addDepartment =
  (
    data: Partial<RawDepartment> & Pick<RawDepartment, 'name'>,
  ): AppThunk<Promise<DepartmentSavedAction>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const payload = await api3.createDepartment({ data });
    return receive<DepartmentSavedAction>({ type: ADD_DEPARTMENT_SUCCESS, payload });
  };

export const updateDepartment =
  (id: number, data: Partial<RawDepartment>): AppThunk<Promise<DepartmentSavedAction>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const payload = await api3.updateDepartment({ id, data });
    return receive<DepartmentSavedAction>({ type: UPDATE_DEPARTMENT_SUCCESS, payload });
  };

export const deleteDepartment =
  (id: number): AppThunk<Promise<DepartmentDeletedAction>> =>
  async (dispatch) => {
    await api3.deleteDepartment({ id });
    return dispatch<DepartmentDeletedAction>({ type: DELETE_DEPARTMENT_SUCCESS, id });
  };
