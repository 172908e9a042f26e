import { persistLoggedTimeChanges } from '@/common/components/Schedule/actions/persistLoggedTimeChanges';
import { isLoggedTimeChange } from '@/common/components/Schedule/types/LoggedTimeChange';
import { isSameId } from '@/common/lib/acl/ids';
import { logFailure } from '@/common/lib/logFailure';
import { logger } from '@/libs/logger/logger';
import { logSafely } from '@/libs/logger/logSafely';
import type { PersistProps } from '../ScheduleActionsProps';
import {
  isRecordEdit,
  type PersistChanges,
  type RecordEdit,
  type ScheduleEdit,
} from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import { askAboutConflicts, askAboutLinks } from './askAboutEdit';
import { confirmChanges } from './confirmChanges';
import { forgetUnsavedRecords } from './forgetUnsavedRecords';
import { getEditedFields } from './getEditedFields';
import { makeRoom } from './makeRoom';
import { promptForMultiAssignDelete } from './promptForMultiAssignDelete';
import { rejectRefusedEdit } from './rejectRefusedEdit';
import { removeUnneededOneOffs } from './removeUnneededOneOffs';
import { resolveSeries } from './resolveSeries';
import { showEditsApart } from './showEditsApart';
import { takeOverNews } from './takeOverNews';
import { tellOfFailure } from './tellOfFailure';
import { followEditedRecords, undoChanges } from './undoChanges';

const FAILED = 'Encountered an error while persisting a change';

/** The one change, if it deletes a record of several people in the row of one of them. */
const getSharedDeletion = (changes: readonly ScheduleEdit[]): RecordEdit | undefined => {
  const [change, ...others] = changes;
  if (!change || others.length > 0 || !isRecordEdit(change)) return undefined;
  if (!change.isRemove || !change.clickedOnPersonId) return undefined;
  return (change.entity.people_ids?.length ?? 0) > 1 ? change : undefined;
};

/** Makes the deletion for one person an update of the record. */
const settleSharedDeletion = async (props: PersistProps, change: RecordEdit): Promise<void> => {
  const answer = await promptForMultiAssignDelete(props.reduxDispatch, change);
  takeOverNews(props, [change]);
  if (answer === 'cancel') throw undefined;
  if (answer !== 'deleteThis') return;
  const { entity, clickedOnPersonId } = change;
  change.isRemove = false;
  entity.people_ids = entity.people_ids?.filter((id) => !isSameId(id, clickedOnPersonId));
};

const isUnchanged = (change: RecordEdit): boolean =>
  !change.isRemove && getEditedFields(change).length === 0;

const reportFailure = (failure: unknown, changes: ScheduleEdit[]): void => {
  const log = () => logger.error(FAILED, failure, { context: { changes } });
  logSafely('error', log, [FAILED, failure]);
};

/**
 * Gives the one road on which edits of the schedule reach the service. They are shown at once. What
 * fails is taken back, the user is told, and the promise rejects; when the user has second thoughts,
 * it resolves with nothing.
 */
export const persistChanges = (props: PersistProps, requests: ScheduleRequests): PersistChanges => {
  const { confirm, reduxDispatch, setSelectedItems } = props;

  /** What to send; nothing when the user has second thoughts. */
  const settle = async (changes: RecordEdit[]): Promise<RecordEdit[] | undefined> => {
    const isLinkGivenUp = await askAboutLinks(confirm, changes);
    takeOverNews(props, changes);
    if (isLinkGivenUp !== undefined) return isLinkGivenUp ? changes : undefined;
    setSelectedItems({});
    const isPlaceTaken = await askAboutConflicts(confirm, changes);
    if (isPlaceTaken === false) return undefined;
    // What gives way stays as the planner has agreed to it, until the time off is saved.
    const conflicts = changes.filter(({ parentAssociation }) => parentAssociation);
    for (const conflict of conflicts) makeRoom(conflict);
    const edits = changes.filter((change) => !conflicts.includes(change));
    if (isPlaceTaken) takeOverNews(props, edits);
    const settled = await resolveSeries(props, edits);
    return settled && [...settled, ...conflicts];
  };

  return async (changes) => {
    const endEdits = showEditsApart(props, changes);
    const takeBacks = followEditedRecords(changes);
    let sent: RecordEdit[] = [];
    const undo = () => undoChanges(props, new Set([...changes, ...sent]), takeBacks);

    try {
      const shared = getSharedDeletion(changes);
      if (shared) await settleSharedDeletion(props, shared);
      if (changes.every(isLoggedTimeChange)) {
        const saved = await persistLoggedTimeChanges({ reduxDispatch }, changes);
        forgetUnsavedRecords(props, changes);
        return saved;
      }
      // A selected record that somebody has deleted would hold back the others at every drag.
      if (!changes.every(isRecordEdit)) setSelectedItems({});
      await rejectRefusedEdit(requests, changes);

      const edits = changes as RecordEdit[];
      if (edits.every(isUnchanged)) {
        console.log('Nothing was changed', changes);
        undo();
        for (const change of edits) change.nothingWasChanged?.(change);
        return undefined;
      }
      const settled = await settle(edits);
      if (!settled) return undo();
      sent = settled;
      const saved = await confirmChanges(props, requests, sent);
      // The task was being split already.
      if (!saved) return undo();
      forgetUnsavedRecords(props, sent);
      // The edit is saved, whatever becomes of the days that it has emptied.
      reduxDispatch(removeUnneededOneOffs(sent)).catch(logFailure);
      return saved;
    } catch (failure) {
      // Without a failure the user knows already why the edit is refused.
      reportFailure(failure, changes);
      undo();
      const [change, ...others] = changes.filter(isRecordEdit);
      const onError = others.length === 0 ? change?.onError : undefined;
      tellOfFailure(confirm, failure, onError, requests.tellOfLoss);
      throw failure ?? new Error('Validation errors');
    } finally {
      endEdits();
    }
  };
};
