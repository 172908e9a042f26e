/*
 * Joins the plain operations on clients, renamed from recordOperations, with a list of all clients
 * whose paging the caller can set.
 */
import type { RawClient } from '@/libs/types/client';
import { operationsOf } from './operationsOf';
import { recordOperations } from './recordOperations';

type ClientPage = { page?: number; perPage?: number; sort?: string };

type ClientOperations = {
  getAllClients: (page?: ClientPage) => Promise<RawClient[]>;
};

const records = recordOperations<RawClient>('clients');

export const clients = {
  getClient: records.get,
  getClients: records.getAll,
  createClient: records.create,
  updateClient: records.update,
  deleteClient: records.delete,
  ...operationsOf<ClientOperations>({
    getAllClients: {
      verb: 'get',
      at: 'v3',
      path: 'clients',
      // Defaults replace only undefined, so a 0 or an empty text stays, counts as false and drops
      // its parameter: { page: 0 } leaves per-page=25000&sort=project_id.
      payload: ({ page = 1, perPage = 25_000, sort = 'project_id' } = {}) => ({
        ...(page && { internal_pagination: page }),
        ...(perPage && { 'per-page': perPage }),
        ...(sort && { sort }),
      }),
    },
  }),
};
