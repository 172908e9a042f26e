import type { Role } from '@/libs/types/role';
import { recordOperations } from './recordOperations';

const records = recordOperations<Role>('roles');

export const roles = {
  getRole: records.get,
  getRoles: async (...params: Parameters<typeof records.getAll>): Promise<Role[]> => {
    const [list] = await records.getAll(...params);
    return list;
  },
  createRole: records.create,
  updateRole: records.update,
  deleteRole: records.delete,
};
