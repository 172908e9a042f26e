import type { To } from 'react-router';
import { updateMultiUserPrefs } from '@/common/actions/currentUser/preferences';
import { updateProject } from '@/common/actions/projects/projects';
import type { ProjectRequest } from '@/common/api3/projects';
import { removeFromProjects } from '@/common/components/Schedule/actions/removeFromProjects';
import { resetProjectPeopleSort } from '@/common/components/Schedule/actions/resetProjectPeopleSort';
import { updatePersonCustomPosition } from '@/common/components/Schedule/actions/updatePersonCustomPosition';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { isSearchBeyondLimitsOn } from '@/common/search/isSearchBeyondLimitsOn';
import type { getDunavoReduxData } from '@/common/selectors/dunavo';
import { selectIsSearchContextLoaded } from '@/common/selectors/searchSlice';
import { getTasksMapRaw } from '@/common/selectors/tasks/getTasksList';
import type { AppDispatch } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import { noop } from '@/libs/utils/noop';
import type { SnackbarId, SnackbarOptions } from '@/ui/deprecated/Snackbar/SnackbarOptions';
import type { Confirm, ConfirmDelete } from './DialogRequests';

export type NonScheduleInputs = {
  rows: readonly ScheduleRow[];
  reduxData: ReturnType<typeof getDunavoReduxData>;
  reduxDispatch: AppDispatch;
  confirm: Confirm;
  confirmDelete: ConfirmDelete;
  history: { push: (location: To) => void };
  showSnackbar: (message: string, options: SnackbarOptions) => SnackbarId | undefined;
  closeSnackbar: (id: SnackbarId) => void;
};

const LOADER_ID = 'dunavoSnackbar';

const OVER_SCHEDULED = {
  timeoff: {
    title: 'Available work hours limit',
    message:
      "You're attempting to schedule time off for more than the person's available work hours on at least one of the selected days. Please reduce the hours and try again.",
  },
  task: {
    title: '24 hour limit',
    message:
      "You're attempting to schedule this person for more than 24 hours on at least one of the selected days. Please select another person or reduce the hours.",
  },
};

/** The forms and panels of a full schedule, which the timer hasn't got: asking for them does nothing. */
const absentScreens = {
  markPromptSeen: noop,
  showSidebarMenu: noop,
  showProjectModal: noop,
  showEditPhaseModal: noop,
  showProjectShiftModal: noop,
  showProjectDuplicateModal: noop,
  showPersonModal: noop,
  showAddTaskModal: noop,
  showAddTimeoffModal: noop,
  showAddProjectModal: noop,
  showAddPersonModal: noop,
  showEditTaskModalForId: noop,
  showEditTaskModal: noop,
  showEmailNotificationsModal: noop,
  showLogTimeModal: noop,
  showExportCSV: noop,
  showNotificationsModal: noop,
  showShareLinkModal: noop,
  showPmSidebar: noop,
  hideTaskModal: noop,
  toggleCollapsedProject: noop,
  showEditMilestoneModal: noop,
  showFullDayTimeoffOverlapModal: noop,
  showInsertRepeatOverlapModal: noop,
  showReplaceRepeatOverlapModal: noop,
  showInsertMultiAssignOverlapModal: noop,
  showReplaceMultiAssignOverlapModal: noop,
  showDurationLimitModal: noop,
  showRepeatOverlapModal: noop,
  showSingleDaySplitModal: noop,
  showSwitchPersonModal: noop,
} satisfies Record<string, (...args: unknown[]) => void>;

/** The schedule loads only the weeks in sight. The page's own search loads the tasks of all. */
const getTasksOfAllWeeks = (state: ReduxState) =>
  selectIsSearchContextLoaded(state) && !isSearchBeyondLimitsOn() ? getTasksMapRaw(state) : null;

/** What the items of a schedule ask for that leaves the schedule as it is. */
export const createNonScheduleActions = (inputs: NonScheduleInputs) => {
  const { reduxDispatch, confirm, history, showSnackbar, closeSnackbar } = inputs;
  return {
    ...absentScreens,
    removeFromProjects: (...args: Parameters<ReturnType<typeof removeFromProjects>>) => {
      const tasks = reduxDispatch((_dispatch, getState) => getTasksOfAllWeeks(getState()));
      removeFromProjects({ ...inputs, reduxData: { tasks } })(...args);
    },
    updatePersonCustomPosition: updatePersonCustomPosition(inputs),
    resetProjectPeopleSort: resetProjectPeopleSort(inputs),
    updatePrefs: (...args: Parameters<typeof updateMultiUserPrefs>) => {
      reduxDispatch(updateMultiUserPrefs(...args));
    },
    updateProject: (id: number, changes: ProjectRequest) => {
      reduxDispatch(updateProject(id, changes));
    },
    navigateTo: (location: To) => history.push(location),
    showLoader: (message = 'Loading', id: SnackbarId = LOADER_ID) =>
      showSnackbar(message, { id, loader: true, persist: true }),
    hideLoader: (id: SnackbarId = LOADER_ID) => closeSnackbar(id),
    tellOfLoss: () => {
      showSnackbar('No connection: your change wasn’t saved', {
        id: 'lostEdit',
        className: 'error',
      });
    },
    showOverScheduledModal: (isTimeoff: boolean, callback: () => void) =>
      confirm({
        ...OVER_SCHEDULED[isTimeoff ? 'timeoff' : 'task'],
        hideCancel: true,
        onConfirm: callback,
        onCancel: callback,
      }),
  };
};

export type NonScheduleActions = ReturnType<typeof createNonScheduleActions>;
