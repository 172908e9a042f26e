import { unsavedEdits } from '@/common/dunavo/Data/useCells/load/unsavedEdits';
import type { RecordChange } from '@/common/dunavo/types/change';
import type { PersistProps } from '../ScheduleActionsProps';
import { isRecordEdit, type ScheduleEdit } from '../ScheduleEdit';
import { createFindStored } from './takeOverNews';
import { showStored } from './undoChanges';

/** Of other kinds the store shows an edit before it is saved, and knows it from its copies. */
const KINDS = ['loggedTime', 'phase'];

/**
 * The store holds these records as the service has them, and may copy one at any time. So an edit that
 * has changed it in place goes on in a record of its own. Gives what shows the stored ones again.
 */
export const showEditsApart = (
  props: Pick<PersistProps, 'cells' | 'dispatch' | 'reduxDispatch'>,
  changes: readonly ScheduleEdit[],
): (() => void) => {
  const findStored = createFindStored(props);
  const isShown = (change: ScheduleEdit): change is RecordChange =>
    isRecordEdit(change) &&
    KINDS.includes(change.type) &&
    (unsavedEdits.has(change.entity) || findStored(change) === change.entity);

  const edits = changes.filter(isShown);
  const copies = edits.map((edit) => {
    const { entity, originalEntity } = edit;
    const copy = { ...entity };
    Object.assign(entity, originalEntity);
    edit.entity = copy;
    return copy;
  });
  for (const copy of copies) unsavedEdits.add(copy);
  if (edits.length > 0) props.cells._helpers.loadChanges(edits);
  return () => {
    for (const copy of copies) unsavedEdits.delete(copy);
    showStored(props, edits);
  };
};
