import { getPersonRowId, toCellKey } from '@/common/dunavo/Data/useCells/keys/cellKeys';
import type { RecordChange } from '@/common/dunavo/types/change';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { EntityId, ScheduleEntity } from '@/common/dunavo/types/entities';
import { includesId, isSameId } from '@/common/lib/acl/ids';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { isEntityOnDate } from '@/libs/dates/repeatedDates';
import type { OneOff } from '@/libs/types/oneOff';

type Change = Pick<RecordChange, 'type' | 'originalEntity' | 'isCreate' | 'isRemove'> & {
  id?: EntityId;
};

type Grounds = { dates: DatesManager; oneOffs: Readonly<Record<string, OneOff>> };

type Span = Pick<ScheduleEntity, 'start_date' | 'end_date'>;
type Day = Pick<ScheduleEntity, 'date' | 'people_id'>;

const isWithin = ({ date = '' }: Day, { start_date = '', end_date }: Span): boolean =>
  start_date <= date && date <= (end_date || start_date);

/** Whether the record lies on that day of that person. */
export const isOnDay = (record: Span & Pick<ScheduleEntity, 'people_ids'>, day: Day): boolean =>
  includesId(record.people_ids, day.people_id) && isWithin(day, record);

/**
 * The extra work days on which the cells show no task that the changes leave there; each as often as a
 * change was on it.
 */
export const getOneOffsToRemove = (
  changes: readonly Change[],
  { dates, oneOffs, cells }: Grounds & { cells: CellStore },
): OneOff[] => {
  const isRemoved = (taskId: EntityId) =>
    changes.some(({ type, id, isRemove }) => type === 'task' && isRemove && isSameId(id, taskId));
  const isEmpty = (day: OneOff) => {
    const cell = cells[toCellKey(getPersonRowId(day.people_id), dates.toDescriptor(day.date)[0])];
    // Nobody can tell what else lies on a day without a cell.
    return cell?.items.every(
      ({ type, entity, entityId }) =>
        type !== 'task' || !isWithin(day, entity) || isRemoved(entityId),
    );
  };
  const left = changes.flatMap(({ originalEntity: before }) =>
    Object.values(oneOffs).filter((day) => before && isOnDay(before, day)),
  );
  return left.filter(isEmpty);
};

/** The extra work days that a task has left and on which none of `tasks` lies, those out of sight included. */
export const getEmptiedOneOffs = (
  changes: readonly Change[],
  { dates, oneOffs, tasks }: Grounds & { tasks: readonly ScheduleEntity[] },
): OneOff[] => {
  const isOn = (task: ScheduleEntity, { people_id, date }: OneOff): boolean =>
    includesId(task.people_ids, people_id) && isEntityOnDate(dates, task, date);

  // Of a repetition, the task that it repeats.
  const before = changes
    .filter(({ type, isCreate }) => type === 'task' && !isCreate)
    .flatMap(({ originalEntity }) => originalEntity?.allInstances?.[0] ?? originalEntity ?? []);
  return Object.values(oneOffs).filter(
    (day) => before.some((task) => isOn(task, day)) && !tasks.some((task) => isOn(task, day)),
  );
};
