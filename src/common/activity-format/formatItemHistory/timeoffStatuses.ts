import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import type { ActivityUser } from '../types';

export const TIMEOFF_STATUS_DECLINED = TimeoffStatuses.DECLINED;
export const TIMEOFF_STATUS_TENTATIVE = TimeoffStatuses.TENTATIVE;
export const TIMEOFF_STATUS_APPROVED = TimeoffStatuses.APPROVED;

/** Labels by code; only where time off needs approval is it approved. */
export const timeoffStatuses = (user: Pick<ActivityUser, 'timeoff_approvals'>) => ({
  [TIMEOFF_STATUS_DECLINED]: 'Declined',
  [TIMEOFF_STATUS_TENTATIVE]: 'Tentative',
  [TIMEOFF_STATUS_APPROVED]: user.timeoff_approvals ? 'Approved' : 'Confirmed',
});
