/*
 * Thunks that load, create, change and delete roles in the service, and the success steps that
 * bring the outcome to the store. Each write awaits the service first and then hands over to its
 * success step, which also reports the event when `trackEvent` is set. A failed request therefore
 * rejects with no event sent and the stored roles untouched. The success steps are exported as
 * well and make no request of their own.
 */
import type { Role } from '@/libs/types/role';
import { api3 } from '../../api3/api3';
import { awaitAnswer } from '../../lib/answers/awaitAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { trackEvent } from '../../lib/gtm';
import type { AppThunk } from '../../state/appThunk';
import { trackRateChanges } from '../people/trackRateChanges';
import type {
  RoleAddedAction,
  RoleDeletedAction,
  RolesAction,
  RoleUpdatedAction,
} from './actionRecords';
import {
  ADD_ROLE_SUCCESS,
  DELETE_ROLE_SUCCESS,
  FETCH_ROLES,
  FETCH_ROLES_FAILURE,
  FETCH_ROLES_SUCCESS,
  UPDATE_ROLE_SUCCESS,
} from './actionTypes';

type TrackingOptions = {
  trackEvent?: boolean;
  /** Where the user did it. */
  from?: string;
};

const loadRoles = createSliceLoader<RolesAction, Role[]>('roles', {
  start: { type: FETCH_ROLES },
  load: () => api3.getRoles(),
  finish: (entities) => ({ type: FETCH_ROLES_SUCCESS, entities }),
  fail: { type: FETCH_ROLES_FAILURE },
});

/** Loads again on each call. */
export const ensureRolesLoaded = () => loadRoles(true);

/**
 * The event is sent while the action is being built, before any dispatch, so call this only for an
 * action that will be dispatched.
 */
export const addRoleSuccess = (payload: Role, options?: TrackingOptions): RoleAddedAction => {
  if (options?.trackEvent) trackEvent('Role added', { name: payload.name, from: options.from });
  return { type: ADD_ROLE_SUCCESS, payload };
};

export const addRole =
  (
    payload: Partial<Role> & { from?: string },
    options?: TrackingOptions,
  ): AppThunk<Promise<Role>> =>
  async (dispatch) => {
    // Made before the request is sent, so it spans the whole wait; the answer then goes through
    // `receive` and not straight through `dispatch`.
    const receive = awaitAnswer(dispatch);
    const role = await api3.createRole({ data: payload });
    receive(addRoleSuccess(role, options));
    return role;
  };

/**
 * A thunk, unlike `addRoleSuccess`, because it needs the rate that the store still holds.
 */
export const updateRoleSuccess =
  (payload: Role, options?: TrackingOptions): AppThunk<Promise<RoleUpdatedAction>> =>
  async (dispatch, getState) => {
    if (options?.trackEvent) {
      const { id: role_id, name, modified_by, default_hourly_rate } = payload;
      trackEvent('Role updated', { name, role_id, modified_by });
      // Must run before the dispatch below: once the new role is stored, the old rate is gone and
      // both rates would be equal. `|| null` gives a missing, empty or zero rate one form, so
      // undefined against null doesn't look like a change.
      trackRateChanges({
        from_rate: getState().roles.roles[role_id]?.default_hourly_rate || null,
        to_rate: default_hourly_rate || null,
        scope: 'role',
        page: 'roles management',
        role_id,
      });
    }
    return dispatch<RoleUpdatedAction>({ type: UPDATE_ROLE_SUCCESS, payload });
  };

export const updateRole =
  (id: number, payload: Partial<Role>, options?: TrackingOptions): AppThunk<Promise<Role>> =>
  async (dispatch) => {
    const receive = awaitAnswer(dispatch);
    const role = await api3.updateRole({ id, data: payload });
    // The success step is itself asynchronous, so it is awaited; the caller gets the role once the
    // store has it.
    await receive(updateRoleSuccess(role, options));
    return role;
  };

export const deleteRoleSuccess =
  (id: number, options?: TrackingOptions): AppThunk<Promise<RoleDeletedAction>> =>
  async (dispatch) => {
    if (options?.trackEvent) trackEvent('Role deleted', { id });
    return dispatch<RoleDeletedAction>({ type: DELETE_ROLE_SUCCESS, id });
  };

export const deleteRole =
  (id: number, options?: TrackingOptions): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A refusal throws here, so the role stays in the store and no deletion is reported.
    await api3.deleteRole({ id });
    await dispatch(deleteRoleSuccess(id, options));
  };
