import type { Role } from '@/libs/types/role';
import type {
  ADD_ROLE_SUCCESS,
  DELETE_ROLE_SUCCESS,
  FETCH_ROLES,
  FETCH_ROLES_FAILURE,
  FETCH_ROLES_SUCCESS,
  UPDATE_ROLE_SUCCESS,
} from './actionTypes';

export type RoleAddedAction = { type: typeof ADD_ROLE_SUCCESS; payload: Role };
export type RoleUpdatedAction = { type: typeof UPDATE_ROLE_SUCCESS; payload: Role };
export type RoleDeletedAction = { type: typeof DELETE_ROLE_SUCCESS; id?: number };

export type RolesAction =
  | { type: typeof FETCH_ROLES }
  | { type: typeof FETCH_ROLES_SUCCESS; entities: Role[] }
  | { type: typeof FETCH_ROLES_FAILURE }
  | RoleAddedAction
  | RoleUpdatedAction
  | RoleDeletedAction;
