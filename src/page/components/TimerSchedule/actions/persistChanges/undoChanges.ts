import { followEditInPlace } from '@/common/lib/answers/followEdit';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type ScheduleEdit } from '../ScheduleEdit';
import { createFindStored } from './takeOverNews';

type TakeBack = () => void;

/** What takes the edit back in each record that it has changed in place. */
export const followEditedRecords = (changes: readonly ScheduleEdit[]): TakeBack[] =>
  changes
    .filter(isRecordEdit)
    .flatMap(({ entity, originalEntity }) =>
      originalEntity ? followEditInPlace(entity, originalEntity) : [],
    );

/** Shows the records as the store has them now: somebody may have edited or deleted them since. */
export const showStored = (
  { dispatch, reduxDispatch }: Pick<PersistProps, 'dispatch' | 'reduxDispatch'>,
  changes: Iterable<ScheduleEdit>,
): void => {
  const findStored = createFindStored({ reduxDispatch });

  for (const change of changes) {
    if (change.type === 'error' || change.type === 'timeRange') continue;
    const { type: dataType, id, isCreate, originalEntity } = change;
    // What was never sent and has no original has changed nothing.
    if (!isCreate && !originalEntity) continue;
    // The store doesn't know of time that is offered for logging.
    const offered = dataType === 'loggedTime' ? originalEntity : undefined;
    const record = isCreate ? undefined : (findStored(change) ?? offered);
    const data = record ? { [String(id)]: record } : {};
    const options = { ignoreMissing: true, forceLoad: true, isRemove: !record };
    dispatch({ type: 'LOAD_DATA', dataType, data, id, ...options });
  }
};

export const undoChanges = (
  props: Pick<PersistProps, 'dispatch' | 'reduxDispatch'>,
  changes: Iterable<ScheduleEdit>,
  takeBacks: readonly TakeBack[],
): void => {
  for (const takeBack of takeBacks) takeBack();
  showStored(props, changes);
};
