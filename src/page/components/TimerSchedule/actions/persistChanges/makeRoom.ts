import { isPeopleSuperset } from '@/common/dunavo/Data/useCells/edit/isPeopleSuperset';
import { getPeopleIds } from '@/common/dunavo/Data/useCells/keys/getPeopleIds';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { RecordEdit } from '../ScheduleEdit';

const getSpan = ({ date, start_date = '', end_date }: ScheduleEntity): [string, string] =>
  date ? [date, date] : [start_date, end_date || start_date];

/** Cuts from the record what a time off comes to lie over, or removes it where nothing is left. */
export const makeRoom = (change: RecordEdit, record: ScheduleEntity = change.entity): void => {
  const [start, end] = getSpan(record);
  const { entity, isRemove, start_date = start, end_date = end } = change;
  change.originalEntity = { ...record };
  change.isRemove = isRemove || end_date < start_date;
  Object.assign(entity, record, !change.isRemove && { start_date, end_date, length: undefined });
};

/**
 * Whether a time off still lies over the record, and others have neither moved it nor given it to somebody
 * since the planner agreed.
 */
export const isInTheWay = (change: RecordEdit, record: ScheduleEntity): boolean => {
  const { originalEntity: agreed = {}, isRemove } = change;
  const [earliest, latest] = getSpan(agreed);
  const [start, end] = getSpan(record);
  const { start_date = start, end_date = end } = change;
  const isWithin = earliest <= start && end <= latest && !record.repeat_state;
  const isCovered = isRemove || start < start_date || end_date < end;
  return isWithin && isCovered && isPeopleSuperset({ people_ids: getPeopleIds(agreed) }, record);
};
