import type { DaySpan } from '@/libs/types/daySpan';
import type { ScheduleEntity } from '../../../../types/entities';

const originals = new WeakMap<ScheduleEntity, ScheduleEntity>();

/** The record that a shortened copy stands for; any other record itself. */
export const getUnshortened = (entity: ScheduleEntity): ScheduleEntity =>
  originals.get(entity) ?? entity;

/** A copy to show in the record's place, so that an edit that isn't saved never reaches the record. */
export const shorten = (entity: ScheduleEntity, span: Partial<DaySpan>): ScheduleEntity => {
  const copy = {
    ...entity,
    ...span,
    length: undefined,
    allInstances: undefined,
    _allInstancesMemoKey: undefined,
  };
  originals.set(copy, getUnshortened(entity));
  return copy;
};
