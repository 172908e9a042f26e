import { isImport, isSplitInsertReplace } from '../predicates';
import type { ActivityItem } from '../types';

/** How a batch came about, as in " using import". */
export const getPostfix = (data: ActivityItem, isBatchItemsRoot: boolean): string | null => {
  const isBatch =
    (isBatchItemsRoot && isImport(data)) || (!!data.history?.length && isSplitInsertReplace(data));
  return isBatch ? ` using ${data.activity_mode}` : null;
};
