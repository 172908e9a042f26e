import type { DataType, ScheduleEntity } from '@/common/dunavo/types/entities';
import { formatTaskId } from '@/common/lib/formatters';
import { getAllChangedFields } from '@/common/lib/getAllChangedFields';
import type { RecordMap } from '@/common/lib/records/recordMap';
import type { ReduxState } from '@/common/state/reduxState';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type RecordEdit, type ScheduleEdit } from '../ScheduleEdit';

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

/** Finds the records of changes as the store has them now. */
export const createFindStored = ({ reduxDispatch }: Reader) => {
  const stored = reduxDispatch((_dispatch, getState) => getStoredRecords(getState()));
  return ({ type, id }: Pick<RecordEdit, 'type' | 'id'>): ScheduleEntity | undefined =>
    stored[type]?.[formatTaskId({ task_id: id ?? '' })];
};

/** The occurrences of a series have days of their own. */
const SERIES_DAYS = ['start_date', 'end_date'];

/**
 * Others may have changed the records since the edit was made, above all while the user was asked
 * about it. That stays, whether the edit is saved or taken back.
 */
export const takeOverNews = (props: Reader, changes: readonly ScheduleEdit[]): void => {
  const findStored = createFindStored(props);
  for (const change of changes.filter(isRecordEdit)) {
    const { entity, originalEntity } = change;
    const stored = findStored(change);
    if (!stored || stored === entity || !originalEntity) continue;
    const series = originalEntity.allInstances?.[0];
    const edited = new Set(getAllChangedFields(entity, originalEntity));
    for (const field of getAllChangedFields(stored, entity)) {
      if (originalEntity.repeat_state && SERIES_DAYS.includes(field)) continue;
      const news = { [field]: Reflect.get(stored, field) };
      Object.assign(originalEntity, news);
      if (series) Object.assign(series, news);
      if (!edited.has(field)) Object.assign(entity, news);
    }
  }
};
