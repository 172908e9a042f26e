import type { RawDepartment } from '@/libs/types/department';
import { trackEvent } from '../lib/gtm';
import { type RecordOperations, recordOperations } from './recordOperations';

type Records = RecordOperations<RawDepartment>;

const records: Records = recordOperations('departments');

const createDepartment: Records['create'] = (params) => {
  trackEvent('department-created', { subDepartment: Boolean(params.data.parent_id) });
  return records.create(params);
};

const deleteDepartment: Records['delete'] = (params) => {
  trackEvent('department-deleted');
  return records.delete(params);
};

export const departments = {
  getAllDepartments: records.getAll,
  createDepartment,
  updateDepartment: records.update,
  deleteDepartment,
};
