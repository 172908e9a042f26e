/*
 * Describes the records that change the clients in the store: those of a load, of one saved or
 * deleted client, and of a bulk update. Their `type` tells them apart.
 */
import type { RawClient } from '@/libs/types/client';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type * as types from './actionTypes';

export type ClientSavedAction = RecordSavedAction<
  typeof types.ADD_CLIENT_SUCCESS | typeof types.UPDATE_CLIENT_SUCCESS,
  RawClient
>;

export type ClientDeletedAction = RecordDeletedAction<
  typeof types.DELETE_CLIENT_SUCCESS,
  RawClient
>;

export type ClientsBulkUpdatedAction = {
  type: typeof types.CLIENTS_BULK_UPDATED;
  /**
   * Ids may come as text or as numbers, even mixed in one list: '4' beside 5.
   */
  result?: { client_id: number | string; client_name: string }[];
  isLiveUpdate?: boolean;
};

export type ClientsAction =
  | { type: typeof types.CLIENT_LOAD_START }
  | { type: typeof types.CLIENT_LOAD_FAILED }
  | { type: typeof types.CLIENT_LOAD_FINISH; clients?: RawClient[] }
  | ClientSavedAction
  | ClientDeletedAction
  | ClientsBulkUpdatedAction;
