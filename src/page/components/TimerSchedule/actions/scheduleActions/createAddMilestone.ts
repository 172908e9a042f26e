import { getAccountType } from '@/common/lib/acl/helpers';
import { AccountType } from '@/libs/constants/accounts';
import type { DateText } from '@/libs/types/dateText';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { MilestoneSettings, ScheduleRequests } from '../ScheduleRequests';

/** Asks for a milestone of whichever project the user then picks. */
export const createAddMilestone =
  (
    { logTimeView, reduxData }: Pick<ScheduleActionsProps, 'logTimeView' | 'reduxData'>,
    { showEditMilestoneModal }: Pick<ScheduleRequests, 'showEditMilestoneModal'>,
  ) =>
  (date: DateText | undefined, event?: MilestoneSettings['event']): void => {
    if (!date || logTimeView || getAccountType(reduxData.user) === AccountType.Member) return;
    showEditMilestoneModal(
      { name: '', date, end_date: date },
      { allowProjectSelection: true, allowPhaseSelection: true, event },
    );
  };

export type AddMilestone = ReturnType<typeof createAddMilestone>;
