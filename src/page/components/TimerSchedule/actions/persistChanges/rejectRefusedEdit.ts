import type { RefusedChange } from '@/common/dunavo/types/change';
import { getErrorMessage } from '@/common/lib/request/handleFail';
import type { ScheduleEdit } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';

const isRefused = (change: ScheduleEdit): change is RefusedChange => change.type === 'error';

/** Rejects when the schedule itself refuses the edit: without a failure where the user knows why. */
export const rejectRefusedEdit = async (
  { showOverScheduledModal }: Pick<ScheduleRequests, 'showOverScheduledModal'>,
  changes: readonly ScheduleEdit[],
): Promise<void> => {
  const [refusal, ...others] = changes.filter(isRefused);
  if (!refusal) return;
  if (others.length > 0) throw new Error('Unknown prevalidationErrors, expected 1');
  if (getErrorMessage(refusal.error) !== 'REMOVE_ENTITY_BEING_TOUCHED') throw refusal.error;
  await new Promise<never>((_resolve, reject) => showOverScheduledModal(true, () => reject()));
};
