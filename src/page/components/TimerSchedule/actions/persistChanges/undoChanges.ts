import type { DataType, ScheduleEntity } from '@/common/dunavo/types/entities';
import { followEditInPlace } from '@/common/lib/answers/followEdit';
import { formatTaskId } from '@/common/lib/formatters';
import type { RecordMap } from '@/common/lib/records/recordMap';
import type { ReduxState } from '@/common/state/reduxState';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type RecordEdit, type ScheduleEdit } from '../ScheduleEdit';

type TakeBack = () => void;

/** What takes the edit back in each record that it has changed in place. */
export const followEditedRecords = (changes: readonly ScheduleEdit[]): TakeBack[] =>
  changes
    .filter(isRecordEdit)
    .flatMap(({ entity, originalEntity }) =>
      originalEntity ? followEditInPlace(entity, originalEntity) : [],
    );

const getStoredRecords = (state: ReduxState): { [Type in DataType]?: RecordMap<object> } => ({
  task: state.tasks.tasks,
  timeoff: state.timeoffs.timeoffs,
  status: state.statuses.statuses,
  oneOff: state.oneOffs.oneOffs,
  phase: state.phases.phases,
  milestone: state.milestones.milestones,
  loggedTime: state.loggedTimes.loggedTimes,
});

/**
 * Takes an edit back, and shows its records as the store has them now: somebody may have edited or
 * deleted them since.
 */
export const undoChanges = (
  { dispatch, reduxDispatch }: Pick<PersistProps, 'dispatch' | 'reduxDispatch'>,
  changes: Iterable<ScheduleEdit>,
  records: readonly TakeBack[],
): void => {
  for (const takeBack of records) takeBack();
  const stored = reduxDispatch((_dispatch, getState) => getStoredRecords(getState()));

  const getRecord = ({ type, id, isCreate, originalEntity }: RecordEdit) => {
    if (isCreate) return undefined;
    const record = stored[type]?.[formatTaskId({ task_id: id ?? '' })];
    // The store doesn't know of time that is offered for logging.
    return record ?? (type === 'loggedTime' ? originalEntity : undefined);
  };

  for (const change of changes) {
    if (change.type === 'error' || change.type === 'timeRange') continue;
    const { type: dataType, id, isCreate, originalEntity } = change;
    // What was never sent and has no original has changed nothing.
    if (!isCreate && !originalEntity) continue;
    const record = getRecord(change);
    const data = record ? { [String(id)]: record as ScheduleEntity } : {};
    const options = { ignoreMissing: true, forceLoad: true, isRemove: !record };
    dispatch({ type: 'LOAD_DATA', dataType, data, id, ...options });
  }
};
