/*
 * Turns the store's actions for preferences, time off, statuses and one-offs into plain async
 * functions that reject when a change is refused. Each group has a factory that binds its actions
 * to a dispatch, and a hook that passes the factory to `useMutations`. The factories stand at
 * module level because the memo there depends on their identity: one written inside a hook would
 * give new operations on every render.
 */
import type { UserPreferences } from '@/libs/types/userPreferences';
import {
  createOneOff,
  createStatus,
  createTimeoff,
  deleteTimeoff,
  removeOneOff,
  removeStatus,
  updateMultiUserPrefs,
  updateStatus,
  updateTimeoff,
  updateUserPref,
} from '../actions';
import { type Dispatch, saveChange, saving, useMutations } from './saveChange';

const createUserPrefsMutations = (dispatch: Dispatch) => ({
  // Written out because `saving` hands on a single item, while this takes a key and a value; `Key`
  // ties the type of the value to the preference named.
  updateUserPref: <Key extends keyof UserPreferences>(
    key: Key,
    value: Parameters<typeof updateUserPref<Key>>[1],
  ) => saveChange(dispatch, updateUserPref(key, value)),
  updateMultiUserPrefs: saving(dispatch, updateMultiUserPrefs),
});

const createTimeoffMutations = (dispatch: Dispatch) => ({
  createTimeoff: saving(dispatch, createTimeoff),
  updateTimeoff: saving(dispatch, updateTimeoff),
  deleteTimeoff: saving(dispatch, deleteTimeoff),
});

const createStatusMutations = (dispatch: Dispatch) => ({
  createStatus: saving(dispatch, createStatus),
  updateStatus: saving(dispatch, updateStatus),
  deleteStatus: saving(dispatch, removeStatus),
});

const createOneOffMutations = (dispatch: Dispatch) => ({
  createOneOff: saving(dispatch, createOneOff),
  removeOneOff: saving(dispatch, removeOneOff),
});

export const useUserPrefsMutations = () => useMutations(createUserPrefsMutations);
export const useTimeoffMutations = () => useMutations(createTimeoffMutations);
export const useStatusMutations = () => useMutations(createStatusMutations);
export const useOneOffMutations = () => useMutations(createOneOffMutations);
