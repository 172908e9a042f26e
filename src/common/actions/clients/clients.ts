import type { RawClient } from '@/libs/types/client';
import { api3 } from '../../api3/api3';
import type { AppThunk } from '../../store/types';
import type { ClientsAction } from './actionRecords';
import {
  CLIENT_LOAD_FAILED,
  CLIENT_LOAD_FINISH,
  CLIENT_LOAD_START,
  DELETE_CLIENT_SUCCESS,
} from './actionTypes';

/** Never rejects; a failure shows in the slice's load state. */
export const ensureClientsLoaded =
  (forceLoad = false): AppThunk<Promise<RawClient[] | undefined>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().clients;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !forceLoad)) return undefined;

    try {
      dispatch<ClientsAction>({ type: CLIENT_LOAD_START });
      const clients = await api3.getAllClients();
      dispatch<ClientsAction>({ type: CLIENT_LOAD_FINISH, clients });
      return clients;
    } catch {
      dispatch<ClientsAction>({ type: CLIENT_LOAD_FAILED });
      return undefined;
    }
  };

/** For a client that was deleted on the service. */
export const handleClientDeletedNotification =
  (client: Partial<RawClient>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { client_id: id } = client;
    if (id) await dispatch<ClientsAction>({ type: DELETE_CLIENT_SUCCESS, id, payload: client });
  };
