/*
 * Fills the store with the service's clients, and removes a client that the service reports as
 * deleted. The load runs through a slice loader, which is given the records for start, finish and
 * failure.
 */
import type { RawClient } from '@/libs/types/client';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import type { AppThunk } from '../../state/appThunk';
import type { ClientsAction } from './actionRecords';
import {
  CLIENT_LOAD_FAILED,
  CLIENT_LOAD_FINISH,
  CLIENT_LOAD_START,
  DELETE_CLIENT_SUCCESS,
} from './actionTypes';

export const ensureClientsLoaded = createSliceLoader<ClientsAction, RawClient[]>('clients', {
  start: { type: CLIENT_LOAD_START },
  load: async () => readList<RawClient>(await api3.getAllClients(), 'clients'),
  finish: (clients) => ({ type: CLIENT_LOAD_FINISH, clients }),
  fail: { type: CLIENT_LOAD_FAILED },
});

/** For a client that was deleted on the service. */
export const handleClientDeletedNotification =
  (client: Partial<RawClient>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { client_id: id } = client;
    // Without an id nothing is dispatched and the promise still resolves: `{ name: 'Acme' }`
    // deletes no client, even if one has that name.
    if (id) await dispatch<ClientsAction>({ type: DELETE_CLIENT_SUCCESS, id, payload: client });
  };
