import type { RawClient } from '@/libs/types/client';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type {
  ADD_CLIENT_SUCCESS,
  CLIENT_LOAD_FAILED,
  CLIENT_LOAD_FINISH,
  CLIENT_LOAD_START,
  CLIENTS_BULK_UPDATED,
  DELETE_CLIENT_SUCCESS,
  UPDATE_CLIENT_SUCCESS,
} from './actionTypes';

export type ClientSavedAction = RecordSavedAction<
  typeof ADD_CLIENT_SUCCESS | typeof UPDATE_CLIENT_SUCCESS,
  RawClient
>;

export type ClientDeletedAction = RecordDeletedAction<typeof DELETE_CLIENT_SUCCESS, RawClient>;

export type ClientsBulkUpdatedAction = {
  type: typeof CLIENTS_BULK_UPDATED;
  result?: { client_id: number | string; client_name: string }[];
  isLiveUpdate?: boolean;
};

export type ClientsAction =
  | { type: typeof CLIENT_LOAD_START }
  | { type: typeof CLIENT_LOAD_FAILED }
  | { type: typeof CLIENT_LOAD_FINISH; clients?: RawClient[] }
  | ClientSavedAction
  | ClientDeletedAction
  | ClientsBulkUpdatedAction;
