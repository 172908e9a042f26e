import { useEffect } from 'react';
import { useLocation } from 'react-router';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { toEpochDay } from '@/libs/dates/calendarDays';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { NonScheduleActions } from './actions/nonScheduleActions';

type FragmentActions = Pick<
  NonScheduleActions,
  'navigateTo' | 'showEditTaskModalForId' | 'showNotificationsModal' | 'showPmSidebar'
>;

/** Opens what the address asks for after its "#", once the schedule is there. */
export const useAddressFragment = (isReady: boolean, actions: FragmentActions) => {
  const { hash } = useLocation();
  const { dates, logMyTimeView, setSuvWeek } = useScheduleContext();

  const open = useCallbackRef(() => {
    const [, kind, value] = /^#([^-]+)-(.+)$/.exec(hash) ?? [];
    if (!kind || !value) return;
    if (kind === 'task' || kind === 'timeoff' || kind === 'status') {
      actions.navigateTo('/');
      actions.showEditTaskModalForId(value, kind);
    } else if (kind === 'date' && logMyTimeView) {
      actions.navigateTo('/log-time');
      if (!Number.isNaN(toEpochDay(value))) setSuvWeek(dates.toDescriptor(value)[0]);
    } else if (kind === 'notification' && value === 'settings') {
      actions.navigateTo('/');
      actions.showNotificationsModal();
    } else if (kind === 'pm' && value === 'sidebar') {
      actions.navigateTo('/');
      actions.showPmSidebar();
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each fragment
  useEffect(() => {
    if (isReady) open();
  }, [isReady, hash, open]);
};
