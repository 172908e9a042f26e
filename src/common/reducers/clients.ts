/*
 * Keeps the clients by id together with the state of their loading. Records arrive in two shapes:
 * loads and single saves carry `name`, which `toClient` turns into `client_name`, while bulk
 * results have `client_name` already. Saves go through `storeClients`, so an unchanged client
 * leaves the state object as it was.
 */
import type { Client, RawClient } from '@/libs/types/client';
import type { ClientsAction } from '../actions/clients/actionRecords';
import {
  ADD_CLIENT_SUCCESS,
  CLIENT_LOAD_FAILED,
  CLIENT_LOAD_FINISH,
  CLIENT_LOAD_START,
  CLIENTS_BULK_UPDATED,
  DELETE_CLIENT_SUCCESS,
  UPDATE_CLIENT_SUCCESS,
} from '../actions/clients/actionTypes';
import { keyBy } from '../lib/keyBy';
import { omitOne } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { ClientsState } from '../state/clients';

const DEFAULT_STATE: ClientsState = { clients: {}, loadState: 'UNLOADED' };

/**
 * Copies just these two fields; whatever else the raw record has is not stored.
 */
const toClient = ({ client_id, name }: RawClient): Client => ({ client_id, client_name: name });

const storeClients = (state: ClientsState, saved: readonly Client[]): ClientsState => {
  const clients = storeRecords(state.clients, keyBy(saved, 'client_id'));
  return clients === state.clients ? state : { ...state, clients };
};

const clients = (state: ClientsState = DEFAULT_STATE, action: ClientsAction): ClientsState => {
  switch (action.type) {
    case CLIENT_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case CLIENT_LOAD_FAILED:
      // Clients from an earlier load stay available after a failure.
      return { ...state, loadState: 'LOAD_FAILED' };
    case CLIENT_LOAD_FINISH: {
      // An action without a list counts as an empty one.
      const loaded = keyBy((action.clients ?? []).map(toClient), 'client_id');
      return { clients: replaceRecords(state.clients, loaded), loadState: 'LOADED' };
    }
    case ADD_CLIENT_SUCCESS:
    case UPDATE_CLIENT_SUCCESS:
      return storeClients(state, [toClient(action.payload)]);
    case DELETE_CLIENT_SUCCESS: {
      const { id } = action;
      // Deleting an unknown client returns the same state, so nothing renders again.
      if (!id || !state.clients[id]) return state;
      return { ...state, clients: omitOne(state.clients, id) };
    }
    case CLIENTS_BULK_UPDATED: {
      const changed = (action.result ?? []).map(({ client_id, client_name }) => ({
        client_id: Number(client_id),
        client_name,
      }));
      return storeClients(state, changed);
    }
    default:
      return state;
  }
};

export default clients;
