import type { Role } from '@/libs/types/role';
import { fetchAllPages } from './fetchAllPages';
import { readList } from './helpers/readAnswer';
import { recordOperations } from './recordOperations';

const records = recordOperations<Role>('roles');

export const roles = {
  getRole: records.get,
  getRoles: async ({ query = {} }: { query?: Record<string, string> } = {}) =>
    readList(await fetchAllPages<Role>('roles', query), 'roles'),
  createRole: records.create,
  updateRole: records.update,
  deleteRole: records.delete,
};
