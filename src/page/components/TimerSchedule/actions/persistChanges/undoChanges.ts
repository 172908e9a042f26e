import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type RecordEdit, type ScheduleEdit } from '../ScheduleEdit';

type RecordBefore = Pick<RecordEdit, 'entity' | 'originalEntity'>;

/** The records of an edit; sending it may put others in their places. */
export const getEditedRecords = (changes: readonly ScheduleEdit[]): RecordBefore[] =>
  changes.filter(isRecordEdit).map(({ entity, originalEntity }) => ({ entity, originalEntity }));

/** An entry of which only a copy was edited may have changed since, such as when its timer stopped. */
const findStoredEntry = ({ type, id = '', entity }: RecordEdit): ScheduleEntity | undefined => {
  if (type !== 'loggedTime') return undefined;
  const stored = globalThis.reduxStore?.getState().loggedTimes.loggedTimes[id];
  return stored === entity ? undefined : stored;
};

/** Shows the schedule as before the edit, and reverts the records that it has changed in place. */
export const undoChanges = (
  { dispatch }: Pick<PersistProps, 'dispatch'>,
  changes: Iterable<ScheduleEdit>,
  records: readonly RecordBefore[],
): void => {
  const getLoad = (change: RecordEdit) => {
    if (change.isCreate) return { isRemove: true, data: {} };
    const { id, originalEntity } = change;
    // Of a repetition, the record that it repeats.
    const original = originalEntity?.allInstances?.[0] ?? originalEntity;
    // What was never sent and has no original has changed nothing.
    if (!original) return undefined;
    const record = findStoredEntry(change) ?? original;
    return { isRemove: false, data: { [String(id)]: record } };
  };

  for (const change of changes) {
    if (change.type === 'error' || change.type === 'timeRange') continue;
    const { type: dataType, id } = change;
    const load = getLoad(change);
    if (load) dispatch({ type: 'LOAD_DATA', dataType, ignoreMissing: true, id, ...load });
  }
  for (const { entity, originalEntity } of records) Object.assign(entity, originalEntity);
};
