import type { Role } from '@/libs/types/role';
import { fetchAllPages } from './fetchAllPages';
import { recordOperations } from './recordOperations';

const records = recordOperations<Role>('roles');

export const roles = {
  getRole: records.get,
  getRoles: ({ query = {} }: { query?: Record<string, string> } = {}) =>
    fetchAllPages<Role>('roles', query),
  createRole: records.create,
  updateRole: records.update,
  deleteRole: records.delete,
};
