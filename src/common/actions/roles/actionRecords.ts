/*
 * Types of the actions that bring roles to the store: the stages of a load, and a role added,
 * updated or deleted, joined in a union that `type` tells apart.
 */
import type { Role } from '@/libs/types/role';
import type * as types from './actionTypes';

export type RoleAddedAction = { type: typeof types.ADD_ROLE_SUCCESS; payload: Role };
export type RoleUpdatedAction = { type: typeof types.UPDATE_ROLE_SUCCESS; payload: Role };
export type RoleDeletedAction = { type: typeof types.DELETE_ROLE_SUCCESS; id?: number };

export type RolesAction =
  | { type: typeof types.FETCH_ROLES }
  | { type: typeof types.FETCH_ROLES_SUCCESS; entities: Role[] }
  | { type: typeof types.FETCH_ROLES_FAILURE }
  | RoleAddedAction
  | RoleUpdatedAction
  | RoleDeletedAction;
