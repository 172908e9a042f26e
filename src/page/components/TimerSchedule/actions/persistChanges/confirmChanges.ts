import { splitTask } from '@/common/actions/tasks/splitTask';
import { isOnDay } from '@/common/components/Schedule/form/getOneOffsToRemove';
import type { RecordChange } from '@/common/dunavo/types/change';
import { getErrorMessage } from '@/common/lib/request/handleFail';
import { getTempId } from '@/common/lib/scheduleUtils';
import type { PersistProps } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import { getLimitExplanation } from './explainLimit';
import { groupLinkedTaskChanges } from './groupLinkedTaskChanges';
import { sendChanges } from './sendChanges';
import { validateChanges } from './validateChanges';

type IdentifiedEdit = RecordEdit & Pick<RecordChange, 'id'>;
type SplitChanges = Parameters<typeof splitTask>[0];

const identify = (change: RecordEdit): IdentifiedEdit => {
  const { id = getTempId(), entity, type } = change;
  if (!change.id) {
    entity.temporaryId = id;
    if (type === 'task') entity.task_id = id;
    if (type === 'timeoff') entity.timeoff_id = id;
  }
  return Object.assign(change, { id });
};

/** Rejects without a failure once the user has read which limit the edit breaks. */
const keepLimits = async (
  { dates, cells, reduxData }: PersistProps,
  requests: ScheduleRequests,
  changes: readonly RecordEdit[],
): Promise<void> => {
  try {
    validateChanges(dates, cells, changes, reduxData.user);
  } catch (error) {
    const explain = getLimitExplanation(getErrorMessage(error));
    if (!explain) throw error;
    await new Promise<never>((_resolve, reject) => explain(requests, () => reject()));
  }
};

const isSplit = (changes: readonly RecordEdit[]): boolean => {
  const [, second, ...others] = changes;
  return others.length === 0 && second?.type === 'task' && Boolean(second.isSplit);
};

const moves = ({ entity, originalEntity }: RecordEdit): boolean =>
  entity.start_date !== originalEntity?.start_date || entity.end_date !== originalEntity?.end_date;

/** Shows the changes, holds them against the limits and sends them. Adds to the given list. */
export const confirmChanges = async (
  props: PersistProps,
  requests: ScheduleRequests,
  changes: RecordEdit[],
): Promise<unknown> => {
  const { cells, dispatch, reduxDispatch, actionMode } = props;
  const tasks = changes.filter(
    (change) => change.type === 'task' && !change.isRemove && !change.isSplit,
  );
  /** Work that was planned across a free day before doesn't want it, nor does a dragged copy of it. */
  const isNeeded = ({ entity: day }: RecordChange) =>
    tasks.some(
      ({ entity, isCreate, originalEntity = {}, trigger }) =>
        isOnDay(entity, day) && ((isCreate && !trigger) || !isOnDay(originalEntity, day)),
    );
  changes.push(...(cells._helpers.getTentativeChanges(isNeeded) ?? []));
  cells._helpers.loadChanges(changes.map(identify));
  await keepLimits(props, requests, changes);

  if (isSplit(changes)) return reduxDispatch(splitTask(changes as SplitChanges));
  const [first, second] = changes;
  if (first && second?.isSplit) second.cutFrom = first;
  const isChainMoved = Boolean(first?.entity.root_task_id) && first && moves(first);
  const { showLoader, hideLoader } = requests;
  return sendChanges(
    { dispatch, reduxDispatch, actionMode, showLoader, hideLoader },
    isChainMoved ? groupLinkedTaskChanges(changes) : changes,
  );
};
