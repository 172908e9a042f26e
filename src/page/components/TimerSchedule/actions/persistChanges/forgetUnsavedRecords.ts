import { getEntityMeta } from '@/common/dunavo/Data/useCells/cellStore/entityMeta';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type ScheduleEdit } from '../ScheduleEdit';

/**
 * Takes new records out of the cells, which hold them under temporary ids, once they are saved. They
 * stay until the store's next load has brought the saved ones, so that nothing flickers.
 */
export const forgetUnsavedRecords = (
  { dispatch }: Pick<PersistProps, 'dispatch'>,
  changes: Iterable<ScheduleEdit>,
): void => {
  for (const { type: dataType, entity } of [...changes].filter(isRecordEdit)) {
    const id = getEntityMeta(entity, 'temporaryId');
    if (!id) continue;
    const removal = { dataType, id, isRemove: true, data: {}, ignoreMissing: true };
    setTimeout(() => dispatch({ type: 'LOAD_DATA', ...removal }));
  }
};
