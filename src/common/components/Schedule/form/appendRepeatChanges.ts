import type { RecordChange } from '@/common/dunavo/types/change';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { RepeatState } from '@/libs/types/repeatState';

export const CANCEL = 'CANCEL';
export const THIS_AND_FUTURE = 'THIS_AND_FUTURE';
export const ONLY_THIS = 'ONLY_THIS';

/** Which occurrences of a series an edit is meant for. */
export type RepeatAnswer = typeof THIS_AND_FUTURE | typeof ONLY_THIS;

/** The edit of one occurrence. */
type SeriesEdit = Omit<RecordChange, 'id'>;

/** The edited occurrence among all of its series, as they stood before the edit. */
export const getRepeatMeta = ({ entity, originalEntity, instanceCount }: SeriesEdit) => {
  const series = originalEntity?.allInstances?.[0];
  const instances = series?.allInstances ?? [];
  const index = instanceCount ?? entity.instanceCount ?? 0;
  return { series, instances, index, previous: instances[index - 1], next: instances[index + 1] };
};

const ALONE = { repeat_state: RepeatState.None, repeat_end_date: null };

/** The service refuses new records that bring an id. */
const copyAsNew = (record: ScheduleEntity): ScheduleEntity => {
  const { task_id, timeoff_id, status_id, ...copy } = deepCopy(record);
  return copy;
};

/**
 * Cuts a series so that the edit changes only what it is meant for; a piece of one occurrence doesn't
 * repeat. Gives the change, rewritten to one of the stored record, and the new records behind the cut.
 */
export const appendRepeatChanges = (
  change: SeriesEdit,
  answer: RepeatAnswer,
): [SeriesEdit, ...SeriesEdit[]] => {
  const { series, instances, index, previous, next } = getRepeatMeta(change);
  const { type, entity, isRemove } = change;
  if (!series) throw new Error('A change of a series without the series');
  const isOnlyThis = answer === ONLY_THIS;
  if (!previous && !(next && isOnlyThis)) return [change];

  const repeatFor = (length: number, repeat_end_date: ScheduleEntity['repeat_end_date']) =>
    length > 1 ? { repeat_state: series.repeat_state, repeat_end_date } : ALONE;
  // The last one can begin a series of its own, when the edit gives it a later end.
  const isAlone = next ? isOnlyThis : entity.repeat_end_date === series.repeat_end_date;
  const edited = isAlone ? { ...entity, ...ALONE } : entity;
  const created: ScheduleEntity[] = [];
  if (previous) {
    change.entity = { ...series, ...repeatFor(index, previous.end_date) };
    if (isRemove) change.isRemove = false;
    else created.push(edited);
  } else change.entity = edited;

  if (next && isOnlyThis) {
    const { start_date, end_date } = next;
    const repeat = repeatFor(instances.length - index - 1, series.repeat_end_date);
    created.push({ ...series, start_date, end_date, ...repeat });
  }
  return [
    change,
    ...created.map((record) => ({ type, entity: copyAsNew(record), isCreate: true })),
  ];
};
