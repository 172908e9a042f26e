import type { ActivityData } from '@/libs/types/activityRecord';
import type { ActivityUser } from '../types';
import {
  TIMEOFF_STATUS_APPROVED,
  TIMEOFF_STATUS_TENTATIVE,
  timeoffStatuses,
} from './timeoffStatuses';

/** Whether the field of a time off changed only along with its approval, or with the end of it. */
export const shouldSkipField = (
  fieldKey: string,
  itemType: string,
  prev: ActivityData,
  next: ActivityData,
  user: ActivityUser,
): boolean => {
  if (itemType !== 'timeoff' || (fieldKey !== 'full_day' && fieldKey !== 'hours')) return false;
  const labels = timeoffStatuses(user);
  const approved = labels[TIMEOFF_STATUS_APPROVED];
  const tentative = labels[TIMEOFF_STATUS_TENTATIVE];
  return (
    (prev.status === tentative && next.status === approved) ||
    (prev.status === approved && next.status === tentative)
  );
};
