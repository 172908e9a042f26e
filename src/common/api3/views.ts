import type { RawView } from '@/libs/types/view';
import { recordOperations } from './recordOperations';

const records = recordOperations<RawView>('views');

export const views = {
  getView: records.get,
  getAllViews: async (): Promise<RawView[]> => {
    const [list = []] = (await records.getAll()) ?? [];
    return list;
  },
  createView: records.create,
  updateView: records.update,
  deleteView: records.delete,
};
