/*
 * Gives the stored clients map, and a list rebuilt only when that map changes.
 */
import { createSelector } from 'reselect';
import type { ReduxState } from '../../state/reduxState';

export const getClientsMap = (state: Pick<ReduxState, 'clients'>) => state.clients.clients;

export const getClients = createSelector([getClientsMap], (clients) => Object.values(clients));
