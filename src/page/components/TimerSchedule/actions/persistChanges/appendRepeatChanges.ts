import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { RepeatState } from '@/libs/types/repeatState';
import type { RecordEdit } from '../ScheduleEdit';

export const CANCEL = 'CANCEL';
export const THIS_AND_FUTURE = 'THIS_AND_FUTURE';
export const ONLY_THIS = 'ONLY_THIS';

/** Which occurrences of a series an edit is meant for. */
export type RepeatAnswer = typeof THIS_AND_FUTURE | typeof ONLY_THIS;

/** The edited occurrence among all of its series, as they stood before the edit. */
export const getRepeatMeta = ({ entity, originalEntity, instanceCount }: RecordEdit) => {
  const series = originalEntity?.allInstances?.[0];
  const instances = series?.allInstances ?? [];
  const index = instanceCount ?? entity.instanceCount ?? 0;
  return {
    series,
    instances,
    index,
    isFirst: index === 0,
    isLast: index === instances.length - 1,
    next: instances[index + 1],
    previous: instances[index - 1],
  };
};

type Create = RecordEdit & { isCreate: true };

const copyTo = (record: ScheduleEntity, { start_date, end_date }: ScheduleEntity) =>
  Object.assign(deepCopy(record), { start_date, end_date });

/**
 * Cuts a series so that the edit changes only what it is meant for. Gives the change, rewritten to
 * one of the series' own record, and the new records of the pieces behind the cut.
 */
export const appendRepeatChanges = (change: RecordEdit, answer: RepeatAnswer): RecordEdit[] => {
  const { series, instances, index, isFirst, isLast, next, previous } = getRepeatMeta(change);
  const { type, entity, originalEntity, isRemove } = change;
  if (!series || !originalEntity) throw new Error('A change of a series without the series');

  const create = (record: ScheduleEntity): Create => ({ type, entity: record, isCreate: true });
  const keepRepeatingIf = (isStillSeries: boolean) =>
    isStillSeries ? series.repeat_state : RepeatState.None;
  const endSeriesBefore = (fields: Partial<ScheduleEntity> = {}) => {
    change.entity = { ...series, ...fields, repeat_end_date: previous?.end_date };
    if (isRemove) change.isRemove = false;
  };

  if (isFirst) {
    if (answer === THIS_AND_FUTURE || !next) return [change];
    entity.repeat_state = RepeatState.None;
    const rest = copyTo(originalEntity, next);
    rest.repeat_state = keepRepeatingIf(instances.length > 2);
    return [change, create(rest)];
  }

  const edited = deepCopy(entity);
  if (isLast) {
    if (isRemove) {
      endSeriesBefore();
      return [change];
    }
    endSeriesBefore({ repeat_state: keepRepeatingIf(instances.length > 2) });
    if (edited.repeat_end_date === series.repeat_end_date) {
      delete edited.repeat_state;
      delete edited.repeat_end_date;
    }
    return [change, create(edited)];
  }

  endSeriesBefore({ repeat_state: keepRepeatingIf(index > 1) });
  const pieces = isRemove ? [] : [create(edited)];
  if (answer === ONLY_THIS && next) {
    edited.repeat_state = RepeatState.None;
    const rest = copyTo(series, next);
    if (next === instances.at(-1)) {
      rest.repeat_state = RepeatState.None;
      rest.repeat_end_date = '';
    }
    pieces.push(create(rest));
  }
  return [change, ...pieces];
};

/** A repeating task of which only the status was changed is saved in one request. */
export const markChangeAsStatusUpdate = (
  change: RecordEdit,
  answer: RepeatAnswer,
): RecordEdit[] => {
  change.isOnlyTaskStatusUpdate = true;
  change.updates = appendRepeatChanges(change, answer);
  return [change];
};
