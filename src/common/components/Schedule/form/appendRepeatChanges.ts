import type { RecordChange } from '@/common/dunavo/types/change';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import type { DateText } from '@/libs/types/dateText';
import { RepeatState } from '@/libs/types/repeatState';
import { getStarts, moveStarts } from './seriesStarts';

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

const moveTo = (record: ScheduleEntity, start_date: DateText): ScheduleEntity => {
  const { start_date: before = start_date, end_date } = record;
  const length = toEpochDay(end_date || before) - toEpochDay(before);
  return { ...record, start_date, end_date: toDateText(toEpochDay(start_date) + length) };
};

/**
 * The records that give a repeating one these first days. It is one, unless a series is cut in a month
 * that lacks its day: the 31st comes back in a record of its own.
 */
const toRecords = (record: ScheduleEntity, starts: readonly DateText[]): ScheduleEntity[] => {
  const { repeat_state, repeat_end_date } = record;
  const [first, ...later] = starts;
  const last = later.at(-1);
  if (!first) return [];
  const moved = moveTo(record, first);
  const repeatTo = (end: DateText) => getStarts(repeat_state ?? RepeatState.None, first, end);
  if (!last || repeatTo(last).join() !== starts.join()) {
    return [{ ...moved, ...ALONE }, ...toRecords(record, later)];
  }
  const isEndKept = repeat_end_date && repeatTo(repeat_end_date).length === starts.length;
  return [isEndKept ? moved : { ...moved, repeat_end_date: last }];
};

/** The copy of a series with as many occurrences as that has, wherever it was put. */
export const keepOccurrences = (copy: ScheduleEntity, series: ScheduleEntity): ScheduleEntity => {
  const { start_date, repeat_state, repeat_end_date } = series;
  if (!copy.start_date || !start_date || !repeat_state || !repeat_end_date) return copy;
  const starts = getStarts(repeat_state, start_date, repeat_end_date);
  return toRecords(copy, moveStarts(repeat_state, starts, copy.start_date))[0] ?? copy;
};

/**
 * Cuts a series so that the edit changes only what it is meant for; a new piece of one occurrence
 * doesn't repeat. As many occurrences are left as before, unless the edit is about how the series
 * repeats. Gives the change, rewritten to one of the stored record, and the new records behind the cut.
 */
export const appendRepeatChanges = (
  change: SeriesEdit,
  answer: RepeatAnswer,
): [SeriesEdit, ...SeriesEdit[]] => {
  const { series, instances, index, previous, next } = getRepeatMeta(change);
  const { type, entity, isRemove } = change;
  if (!series) throw new Error('A change of a series without the series');
  const isOnlyThis = answer === ONLY_THIS;
  const starts = instances.flatMap(({ start_date }) => start_date ?? []);

  const getEdited = (): ScheduleEntity[] => {
    const { start_date, repeat_state, repeat_end_date } = entity;
    const isSameEnd = repeat_end_date === series.repeat_end_date;
    // The last one can begin a series of its own, when the edit gives it a later end.
    if (next ? isOnlyThis : previous && isSameEnd) return [{ ...entity, ...ALONE }];
    const isSameRepeat = isSameEnd && repeat_state === series.repeat_state;
    const isSameStart = !previous && start_date === series.start_date;
    if (!start_date || !repeat_state || !isSameRepeat || isSameStart) return [entity];
    return toRecords(entity, moveStarts(repeat_state, starts.slice(index), start_date));
  };

  const created: ScheduleEntity[] = [];
  if (previous) {
    const isSeries = index > 1 || (isRemove && !next);
    const repeat_state = isSeries ? series.repeat_state : RepeatState.None;
    change.entity = { ...series, repeat_state, repeat_end_date: previous.end_date };
    if (isRemove) change.isRemove = false;
    else created.push(...getEdited());
  } else {
    [change.entity = entity] = getEdited();
  }

  if (next && isOnlyThis) {
    const [first = {}, ...others] = toRecords(series, starts.slice(index + 1));
    if (previous && next === instances.at(-1)) first.repeat_end_date = '';
    created.push(first, ...others);
  }
  return [
    change,
    ...created.map((record) => ({ type, entity: copyAsNew(record), isCreate: true })),
  ];
};
