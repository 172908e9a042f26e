import { getPersonRowId, toCellKey } from '@/common/dunavo/Data/useCells/keys/cellKeys';
import type { RecordChange } from '@/common/dunavo/types/change';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { EntityId } from '@/common/dunavo/types/entities';
import { includesId, isSameId } from '@/common/lib/acl/ids';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { OneOff } from '@/libs/types/oneOff';

type Change = Pick<RecordChange, 'type' | 'originalEntity' | 'isRemove'> & { id?: EntityId };

type Grounds = { dates: Pick<DatesManager, 'toDescriptor'>; cells: CellStore };

/** Whether the record stood on the extra work day before the change. */
export const wasOnOneOff = ({ date, people_id }: OneOff, { originalEntity }: Change): boolean => {
  const { people_ids, start_date = '', end_date } = originalEntity ?? {};
  return (
    includesId(people_ids, people_id) && start_date <= date && date <= (end_date || start_date)
  );
};

/** Whether the changes leave a task on the day; nothing for a day without a cell. */
export const hasTaskLeft = (
  { date, people_id }: OneOff,
  changes: readonly Change[],
  { dates, cells }: Grounds,
): boolean | undefined => {
  const isRemoved = (taskId: EntityId) =>
    changes.some(({ type, id, isRemove }) => type === 'task' && isRemove && isSameId(id, taskId));
  const [column] = dates.toDescriptor(date);
  return cells[toCellKey(getPersonRowId(people_id), column)]?.items.some(
    ({ type, entity, entityId }) =>
      type === 'task' &&
      entity.start_date <= date &&
      date <= entity.end_date &&
      !isRemoved(entityId),
  );
};

/** The extra work days on which the changes leave no task, once for each change that left one. */
export const getOneOffsToRemove = (
  changes: readonly Change[],
  { oneOffs, ...grounds }: Grounds & { oneOffs: Readonly<Record<string, OneOff>> },
): OneOff[] =>
  changes
    .flatMap((change) => Object.values(oneOffs).filter((oneOff) => wasOnOneOff(oneOff, change)))
    // Nobody can tell what else lies on a day without a cell.
    .filter((oneOff) => hasTaskLeft(oneOff, changes, grounds) === false);
