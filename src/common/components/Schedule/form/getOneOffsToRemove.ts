import type { RecordChange } from '@/common/dunavo/types/change';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { includesId } from '@/common/lib/acl/ids';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { getRepeatedDates } from '@/libs/dates/repeatedDates';
import type { OneOff } from '@/libs/types/oneOff';

type Change = Pick<RecordChange, 'type' | 'originalEntity' | 'isCreate'>;

type Grounds = {
  dates: DatesManager;
  oneOffs: Readonly<Record<string, OneOff>>;
  /** As the changes have left them, also those that nobody looks at. */
  tasks: readonly ScheduleEntity[];
};

/** The extra work days that a task has left and on which no other lies. Ask once the changes are saved. */
export const getOneOffsToRemove = (
  changes: readonly Change[],
  { dates, oneOffs, tasks }: Grounds,
): OneOff[] => {
  const isOn = (task: ScheduleEntity, { date, people_id }: OneOff): boolean => {
    const { people_ids, start_date } = task;
    if (!start_date || !includesId(people_ids, people_id)) return false;
    const end_date = task.end_date || start_date;
    if (start_date <= date && date <= end_date) return true;
    const day = dates.toNum(date);
    const repeated = getRepeatedDates(dates, { ...task, start_date, end_date });
    return repeated.some(({ start, end }) => start <= day && day <= end);
  };

  // Of a repetition, the task that it repeats.
  const before = changes
    .filter(({ type, isCreate }) => type === 'task' && !isCreate)
    .flatMap(({ originalEntity }) => originalEntity?.allInstances?.[0] ?? originalEntity ?? []);
  return Object.values(oneOffs).filter(
    (day) => before.some((task) => isOn(task, day)) && !tasks.some((task) => isOn(task, day)),
  );
};
