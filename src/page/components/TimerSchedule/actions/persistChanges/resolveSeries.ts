import {
  appendRepeatChanges,
  CANCEL,
  getRepeatMeta,
  keepOccurrences,
  ONLY_THIS,
  type RepeatAnswer,
} from '@/common/components/Schedule/form/appendRepeatChanges';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { manageModal } from '@/page/modals/manageModal';
import type { PersistProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import { getEditedFields } from './getEditedFields';
import { takeOverNews } from './takeOverNews';

type SeriesProps = Pick<PersistProps, 'dates' | 'reduxDispatch'>;

const SYNCED = 1;
/** An edit of these alone goes for the whole of a series. */
const WHOLE_FIELDS = ['priority_info', 'repeat_end_date'];
/** The same for a synced series, which is never cut. */
const SYNCED_FIELDS = ['name', 'status', 'project_id', 'task_meta_id'];
const ACCEPTED_FIELDS = new Set([...SYNCED_FIELDS, 'end_date', 'people']);

/** The edit of one occurrence as one of the series' own record, whose end moves as far. */
const toSyncedSeries = (
  { dates }: SeriesProps,
  { entity, originalEntity = {} }: RecordEdit,
  series: ScheduleEntity,
): ScheduleEntity => {
  const changed = { ...series };
  for (const field of SYNCED_FIELDS)
    Object.assign(changed, { [field]: Reflect.get(entity, field) });
  const [before, after] = [originalEntity.end_date, entity.end_date];
  if (series.end_date && before && after) {
    changed.end_date = dates.addDays(series.end_date, dates.diffDays(before, after));
  }
  return changed;
};

const ask = (
  { reduxDispatch }: SeriesProps,
  { type: changeType }: RecordEdit,
): Promise<RepeatAnswer | typeof CANCEL> =>
  new Promise((callback) => {
    reduxDispatch(
      manageModal({
        visible: true,
        modalType: 'updateRepeatingModal',
        modalSettings: { changeType, callback },
      }),
    );
  });

/** What the edit makes of the whole series, where it is plainly meant for that. */
const getSeriesEdit = (props: SeriesProps, change: RecordEdit): ScheduleEntity | undefined => {
  const { type, entity, isRemove } = change;
  if (isRemove) return undefined;
  const { series } = getRepeatMeta(change);
  const fields = getEditedFields(change);
  if (fields.every((field) => WHOLE_FIELDS.includes(field))) {
    const { priority_info, repeat_end_date } = entity;
    return series ? { ...series, priority_info, repeat_end_date } : entity;
  }
  const isSynced = type === 'task' && Reflect.get(entity, 'integration_status') === SYNCED;
  return series && isSynced && fields.every((field) => ACCEPTED_FIELDS.has(field))
    ? toSyncedSeries(props, change, series)
    : undefined;
};

const isEndOfSeries = (change: RecordEdit): boolean => {
  const { next, instances } = getRepeatMeta(change);
  return !next && instances.length > 1;
};

/** A repeating task of which only the status was changed is saved in one request. */
const markChangeAsStatusUpdate = (change: RecordEdit, answer: RepeatAnswer): RecordEdit[] => {
  change.isOnlyTaskStatusUpdate = true;
  change.updates = appendRepeatChanges(change, answer);
  return [change];
};

const cutSeries = (change: RecordEdit, answer: RepeatAnswer): RecordEdit[] => {
  if (getRepeatMeta(change).instances.length === 1) return [change];
  const isStatus = change.type === 'task' && getEditedFields(change).join() === 'status';
  if (isStatus && !change.isRemove) return markChangeAsStatusUpdate(change, answer);
  const [series, ...pieces] = appendRepeatChanges(change, answer);
  return [series, ...pieces.map((piece) => ({ ...piece, cutFrom: change }))];
};

/**
 * The changes to send for an edit of which some may be of one occurrence of a series. Asks once what
 * it is meant for, where that isn't plain; gives nothing when the user cancels.
 */
export const resolveSeries = async (
  props: SeriesProps,
  changes: RecordEdit[],
): Promise<RecordEdit[] | undefined> => {
  const [change, ...others] = changes;
  if (change?.isCreate && others.length === 0) change.isDuplication = true;
  const ofSeries = changes.filter(({ originalEntity }) => originalEntity?.repeat_state);
  for (const { entity, originalEntity = {}, isCreate } of ofSeries)
    if (isCreate) Object.assign(entity, keepOccurrences(entity, originalEntity));
  const edits = ofSeries.filter(({ isCreate }) => !isCreate);
  for (const edit of edits) edit.changedFields = getEditedFields(edit);
  const cut = edits.filter((change) => !getSeriesEdit(props, change));

  const doubtful = cut.find((change) => !isEndOfSeries(change));
  const answer = doubtful ? await ask(props, doubtful) : ONLY_THIS;
  if (answer === CANCEL) return undefined;
  if (doubtful) takeOverNews(props, changes);
  return changes.flatMap((change) => {
    if (cut.includes(change)) return cutSeries(change, answer);
    const series = edits.includes(change) && getSeriesEdit(props, change);
    if (series) change.entity = series;
    return change;
  });
};
