import { getRepeatMeta } from '@/common/components/Schedule/form/appendRepeatChanges';
import { createInstances } from '@/common/dunavo/Data/useCells/calendar/createInstances';
import type { DataType, ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { isAsReceived } from '@/common/lib/answers/followEdit';
import { formatTaskId } from '@/common/lib/formatters';
import { getAllChangedFields } from '@/common/lib/getAllChangedFields';
import type { RecordMap } from '@/common/lib/records/recordMap';
import type { ReduxState } from '@/common/state/reduxState';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type RecordEdit, type ScheduleEdit } from '../ScheduleEdit';
import { getEditedFields } from './getEditedFields';

const getStoredRecords = (state: ReduxState): { [Type in DataType]?: RecordMap<object> } => ({
  task: state.tasks.tasks,
  timeoff: state.timeoffs.timeoffs,
  status: state.statuses.statuses,
  oneOff: state.oneOffs.oneOffs,
  phase: state.phases.phases,
  milestone: state.milestones.milestones,
  loggedTime: state.loggedTimes.loggedTimes,
});

type Reader = Pick<PersistProps, 'reduxDispatch'>;

/** Finds the saved record of a new one that had a temporary id. */
export const findSaved = (
  { reduxDispatch }: Reader,
  { type, id }: Pick<RecordEdit, 'type' | 'id'>,
): ScheduleEntity | undefined => {
  const stored = reduxDispatch((_dispatch, getState) => getStoredRecords(getState()));
  const records: ScheduleEntity[] = Object.values(stored[type] ?? {});
  return records.find(({ replacesTempId }) => replacesTempId === id);
};

/** Finds the records of changes as the store has them now. */
export const createFindStored = ({ reduxDispatch }: Reader) => {
  const stored = reduxDispatch((_dispatch, getState) => getStoredRecords(getState()));
  return ({ type, id }: Pick<RecordEdit, 'type' | 'id'>): ScheduleEntity | undefined =>
    stored[type]?.[formatTaskId({ task_id: id ?? '' })];
};

/**
 * For the edit of one day of a series. If somebody has moved the series meanwhile, saving the edit would
 * put all of it back. So it becomes the edit of a day of the newest series: that with the same date, or
 * else with the same number.
 */
const renewOccurrence = (
  props: Pick<PersistProps, 'dates'>,
  change: RecordEdit,
  stored: ScheduleEntity,
): void => {
  const { entity, trigger } = change;
  const { series, instances, index } = getRepeatMeta(change);
  const edits = getEditedFields(change).map((field) => [field, Reflect.get(entity, field)]);

  const newest: ScheduleEntity = { ...deepCopy(stored), allInstances: undefined };
  const { start_date, end_date } = series ?? newest;
  // A drag, and a pull at the first day, change the stored record itself. If the store has made the newest
  // from that, it begins and ends as this one day does now: all the others would move or grow along.
  const isResized = index === 0 && newest.end_date === entity.end_date;
  const isCopied =
    (trigger === 'DRAG_ENTITY_STOP' || isResized) && newest.start_date === entity.start_date;
  if (isCopied) Object.assign(newest, { start_date, end_date });
  const { createRepeatInstances, getAllInstances } = createInstances(props);
  createRepeatInstances(newest);
  const occurrences = getAllInstances(newest);
  const isOnSameDay = (each: ScheduleEntity) => each.start_date === instances[index]?.start_date;
  const occurrence = occurrences.find(isOnSameDay) ?? occurrences[index] ?? newest;
  change.originalEntity = occurrence;
  change.entity = { ...occurrence, ...Object.fromEntries(edits) };
  change.instanceCount = occurrence.instanceCount;
};

/**
 * Others may have changed the records since the edit was made, above all while the user was asked
 * about it. That stays, whether the edit is saved or taken back.
 */
export const takeOverNews = (
  props: Pick<PersistProps, 'dates' | 'reduxDispatch'>,
  changes: readonly ScheduleEdit[],
): void => {
  const findStored = createFindStored(props);
  for (const change of changes.filter(isRecordEdit)) {
    const { entity, originalEntity } = change;
    const stored = findStored(change);
    if (!stored || stored === entity || !originalEntity) continue;
    if (getRepeatMeta(change).instances.length > 1) {
      renewOccurrence(props, change, stored);
      continue;
    }
    const { start_date, end_date } = entity;
    const edited = new Set(getAllChangedFields(entity, originalEntity));
    // Others may have made the same of the record. It stays theirs when the edit is taken back.
    const alike = isAsReceived(stored) ? edited : [];
    for (const field of new Set([...getAllChangedFields(stored, entity), ...alike])) {
      const news = { [field]: Reflect.get(stored, field) };
      Object.assign(originalEntity, news);
      if (!edited.has(field)) Object.assign(entity, news);
    }
    // One of its ends is the edit's, the other somebody else's: it would end before it begins.
    if (end_date && `${entity.end_date}` < `${entity.start_date}`) {
      Object.assign(entity, { start_date, end_date });
    }
  }
};
