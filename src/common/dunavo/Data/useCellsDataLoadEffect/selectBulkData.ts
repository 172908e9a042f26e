import { createSelector } from 'reselect';
import { config } from '@/libs/config/config';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { isFeatureEnabled } from '@/libs/featureFlags/featureFlags';
import type { Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { includesId } from '../../../lib/acl/ids';
import { createRecordFilter } from '../../../lib/records/createRecordFilter';
import { selectSearchFilteredMilestonesMap } from '../../../search/selectors/filteredMilestones';
import { getProjectFilteredPhasesMap } from '../../../search/selectors/filteredProjects';
import {
  getPeopleFilteredLoggedTimes,
  getPeopleFilteredTimeoffs,
} from '../../../search/selectors/peopleFilteredRecords';
import { getIsProjectPlanView } from '../../../selectors/appInfo/scheduleView';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { getStatuses } from '../../../selectors/statuses';
import { getFullTasksMap } from '../../../selectors/tasks/tasks';
import type { DataMap } from '../../types/load';
import { EMPTY_OBJECT } from './emptyObject';
import { selectVisibleLoggedTimes } from './selectVisibleLoggedTimes';
import { selectVisiblePhases } from './selectVisiblePhases';
import { selectVisibleTasks } from './selectVisibleTasks';
import { selectIsWindowingEnabled } from './visibleDataWindow';

const isWindowingAllowed = (): boolean => {
  try {
    return isFeatureEnabled(FeatureFlag.ScheduleDataWindowing);
  } catch {
    // The flags aren't there yet, or never will be.
    return false;
  }
};

/** Phases are seen in the project plan alone; leaving them out keeps the first load small. */
const selectPhases = (state: ScheduleReduxState) =>
  getIsProjectPlanView(state) || config.isMobileApp
    ? getProjectFilteredPhasesMap(state)
    : EMPTY_OBJECT;

/** The timer shows the user's own days alone, without time off that was declined. */
const selectTimerFilters = createSelector(
  [({ currentUser }: ScheduleReduxState) => currentUser.people_id],
  (ownId) => {
    const isShown = ({ people_ids, status }: Task | Timeoff) =>
      includesId(people_ids, ownId) && status !== TimeoffStatuses.DECLINED;
    return {
      pickTasks: createRecordFilter<Task>(isShown),
      pickTimeoffs: createRecordFilter<Timeoff>(isShown),
    };
  },
);

/**
 * The records that stand in cells, by data type; nothing for a type that isn't ready. But for the
 * timer, tasks aren't filtered, as linked ones need their partners.
 */
export const selectBulkData = (state: ScheduleReduxState): DataMap => {
  const isWindowed = isWindowingAllowed() && selectIsWindowingEnabled(state);
  const windowed = isWindowed && {
    phase: selectVisiblePhases(state),
    task: selectVisibleTasks(state),
    loggedTime: selectVisibleLoggedTimes(state),
  };
  const tasks = state.tasks.fullyHydrated ? getFullTasksMap(state) : undefined;
  const timeoffs = getPeopleFilteredTimeoffs(state);
  const timer = config.isNativeTimerApp && selectTimerFilters(state);
  return {
    oneOff: state.oneOffs.oneOffs,
    holiday: state.holidays.holidays,
    milestone: selectSearchFilteredMilestonesMap(state),
    phase: selectPhases(state),
    status: getStatuses(state),
    task: timer && tasks ? timer.pickTasks(tasks) : tasks,
    timeoff: timer && timeoffs ? timer.pickTimeoffs(timeoffs) : timeoffs,
    loggedTime: getPeopleFilteredLoggedTimes(state),
    ...windowed,
  };
};
