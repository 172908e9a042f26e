import {
  appendRepeatChanges,
  CANCEL,
  getRepeatMeta,
  ONLY_THIS,
  type RepeatAnswer,
} from '@/common/components/Schedule/form/appendRepeatChanges';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { getAllChangedFields } from '@/common/lib/getAllChangedFields';
import { manageModal } from '@/page/modals/manageModal';
import type { PersistProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import { takeOverNews } from './takeOverNews';

type SeriesProps = Pick<PersistProps, 'reduxDispatch' | 'dates'>;

const SYNCED = 1;
/** An edit of these alone goes for the whole of a synced series, which is never cut. */
const SYNCED_FIELDS = ['name', 'status', 'project_id', 'task_meta_id'];
const ACCEPTED_FIELDS = new Set([...SYNCED_FIELDS, 'end_date', 'people']);

const isOfSeries = ({ entity, originalEntity, isRemove }: RecordEdit): boolean => {
  if (!originalEntity?.repeat_state) return false;
  const fields = getAllChangedFields(entity, originalEntity);
  return Boolean(isRemove) || fields.some((field) => field !== 'priority_info');
};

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

/** A repeating task of which only the status was changed is saved in one request. */
const markChangeAsStatusUpdate = (change: RecordEdit, answer: RepeatAnswer): RecordEdit[] => {
  change.isOnlyTaskStatusUpdate = true;
  change.updates = appendRepeatChanges(change, answer);
  return [change];
};

/**
 * The changes to send for an edit that may be of one occurrence of a series. Asks what it is meant
 * for where that isn't plain; gives nothing when the user cancels.
 */
export const resolveSeries = async (
  props: SeriesProps,
  changes: RecordEdit[],
): Promise<RecordEdit[] | undefined> => {
  const [change, ...others] = changes;
  if (change?.isCreate && others.length === 0) {
    change.isDuplication = true;
    return changes;
  }
  if (!change || !changes.some(isOfSeries)) return changes;
  if (others.length > 0) {
    console.error(changes);
    throw new Error('unhandled scenario');
  }

  const { type, entity, originalEntity = {}, isRemove } = change;
  const { series, instances, next } = getRepeatMeta(change);
  const fields = getAllChangedFields(entity, originalEntity);
  change.changedFields = fields;
  const isOnly = (field: string) => !isRemove && fields.length === 1 && fields[0] === field;

  if (series && isOnly('repeat_end_date')) {
    change.entity = { ...series, repeat_end_date: entity.repeat_end_date };
    return changes;
  }
  const isSynced = type === 'task' && Reflect.get(entity, 'integration_status') === SYNCED;
  if (series && isSynced && !isRemove && fields.every((field) => ACCEPTED_FIELDS.has(field))) {
    change.entity = toSyncedSeries(props, change, series);
    return changes;
  }

  const isEndOfSeries = !next && instances.length > 1;
  const answer = isEndOfSeries ? ONLY_THIS : await ask(props, change);
  if (answer === CANCEL) return undefined;
  takeOverNews(props, [change]);
  if (instances.length === 1) return changes;
  const split =
    type === 'task' && isOnly('status') ? markChangeAsStatusUpdate : appendRepeatChanges;
  return split(change, answer);
};
