import { useEffect } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { todayManager } from '@/libs/dates/todayManager';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { ScheduleReduxData } from './actions/ScheduleActionsProps';
import type { ScheduleRequests } from './actions/ScheduleRequests';

type FormActions = Pick<
  ScheduleRequests,
  'showAddTaskModal' | 'showAddTimeoffModal' | 'showLogTimeModal'
>;

/** Opens the form that another part of the page has asked for through the store. */
export const useStoreTrigger = (
  isReady: boolean,
  actions: FormActions,
  reduxData: Pick<ScheduleReduxData, 'actionToTrigger' | 'defaultDropdownProject'>,
) => {
  const { suvSingleDay } = useScheduleContext();
  const { actionToTrigger } = reduxData;

  const open = useCallbackRef(() => {
    const days = suvSingleDay ? { start_date: suvSingleDay, end_date: suvSingleDay } : {};
    if (actionToTrigger === 'addNewTask') actions.showAddTaskModal(null, days);
    if (actionToTrigger === 'addNewTimeoff') actions.showAddTimeoffModal(null, days);
    if (actionToTrigger === 'addNewLoggedTime') {
      const date = suvSingleDay ?? todayManager.getToday();
      const { defaultDropdownProject } = reduxData;
      const project = defaultDropdownProject && {
        project_id: Number(defaultDropdownProject.project_id),
      };
      actions.showLogTimeModal({ entity: { date, ...project } });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each request
  useEffect(() => {
    if (isReady) open();
  }, [isReady, actionToTrigger, open]);
};
