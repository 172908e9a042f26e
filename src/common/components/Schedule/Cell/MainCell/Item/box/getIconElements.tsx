import type { ReactElement } from 'react';
import { isRejectedTimeoff, isTentativeTimeoff } from '@/common/lib/timeoffs';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import Bell3 from '@/ui/deprecated/Icons/icon-bell3';
import Bell3Reject from '@/ui/deprecated/Icons/icon-bell3-reject';
import DunavoComplete from '@/ui/deprecated/Icons/icon-dunavo-complete';
import DunavoNotes from '@/ui/deprecated/Icons/icon-dunavo-notes';
import DunavoRepeat from '@/ui/deprecated/Icons/icon-dunavo-repeat';
import Link from '@/ui/deprecated/Icons/icon-link';
import IconLock from '@/ui/deprecated/Kestova/Icons/Icon/IconLock';
import type { BoxItem, BoxUser } from './BoxItem';

const RAISED = { position: 'relative', top: -2 } as const;

/** By whether one single day is shown. */
export const getIconSize = (isSingleDay: boolean) => (isSingleDay ? 15 : 12);
const getBellSize = (isSingleDay: boolean) => (isSingleDay ? 12 : 15);

const getRequestBell = ({ entity }: BoxItem, user: Pick<BoxUser, 'timeoff_approvals'>) => {
  if (!entity.timeoff_id || !user.timeoff_approvals) return;
  if (isRejectedTimeoff(entity)) return Bell3Reject;
  if (isTentativeTimeoff(entity) && entity.status_request) return Bell3;
};

/** The marks of an item's state, in their fixed order. */
export const getIconElements = (
  item: BoxItem,
  color: string | undefined,
  suvSingleDay: string | null | undefined,
  user: Pick<BoxUser, 'timeoff_approvals'>,
): ReactElement[] => {
  const { entity } = item;
  const isSingleDay = Boolean(suvSingleDay);
  const look = { color, size: getIconSize(isSingleDay) };
  const icons: ReactElement[] = [];

  const Bell = getRequestBell(item, user);
  if (Bell) {
    icons.push(<Bell key="request" color={color} size={getBellSize(isSingleDay)} style={RAISED} />);
  }
  if (entity.repeat_state) icons.push(<DunavoRepeat key="repeat" {...look} />);
  if (entity.root_task_id) icons.push(<Link key="link" {...look} />);
  if (entity.notes || entity.timeoff_notes) icons.push(<DunavoNotes key="notes" {...look} />);
  if (entity.status === TaskStatusEnum.Complete) {
    icons.push(<DunavoComplete key="complete" {...look} />);
  }
  if (item.type === 'loggedTime' && item.isInLockPeriod && !entity.isResizingVertically) {
    icons.push(<IconLock key="lock" color={color} size={15} />);
  }
  return icons;
};
