import { getPersonRowId, toCellKey } from '@/common/dunavo/Data/useCells/keys/cellKeys';
import type { CellStore } from '@/common/dunavo/types/engine';
import { includesId, isSameId } from '@/common/lib/acl/ids';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { OneOff } from '@/libs/types/oneOff';
import type { ScheduleReduxData } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';

type Grounds = {
  cells: CellStore;
  dates: Pick<DatesManager, 'toDescriptor'>;
  reduxData: Pick<ScheduleReduxData, 'oneOffs'>;
};

const wasCoveredBy = ({ date, people_id }: OneOff, { originalEntity }: RecordEdit): boolean => {
  const { people_ids, start_date = '', end_date } = originalEntity ?? {};
  return (
    includesId(people_ids, people_id) && start_date <= date && date <= (end_date || start_date)
  );
};

/** The extra work days on which the changes leave no task. */
export const findUnneededOneOffs = (
  { cells, dates, reduxData }: Grounds,
  changes: readonly RecordEdit[],
): OneOff[] => {
  const isRemoved = (id: number | string) =>
    changes.some((change) => change.type === 'task' && change.isRemove && isSameId(change.id, id));

  const hasTask = ({ date, people_id }: OneOff): boolean => {
    const [column] = dates.toDescriptor(date);
    const { items = [] } = cells[toCellKey(getPersonRowId(people_id), column)] ?? {};
    return items.some(({ type, entity, entityId }) => {
      if (type !== 'task' || isRemoved(entityId)) return false;
      return entity.start_date <= date && date <= entity.end_date;
    });
  };

  return Object.values(reduxData.oneOffs).filter(
    (oneOff) => changes.some((change) => wasCoveredBy(oneOff, change)) && !hasTask(oneOff),
  );
};
