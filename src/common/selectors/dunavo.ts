import { createSelector, createStructuredSelector } from 'reselect';
import type { TimeRange } from '@/libs/timeRange/storedTimeRange';
import type { ScheduleState } from '@/libs/types/scheduleState';
import { getFilteredEntities } from '../search/selectors/filteredEntities';
import { selectProjectFilteredMilestones } from '../search/selectors/filteredMilestones';
import {
  getDepartmentFilteredActivePeople,
  getSearchFilteredActivePeopleMap,
} from '../search/selectors/filteredPeople';
import { getSearchFilteredProjects } from '../search/selectors/projects';
import type { ReduxState } from '../state/reduxState';
import { getUser } from './currentUser/getUser';
import { getLockPeriodDates } from './lockLoggedTime';
import { getPeopleMap } from './people/people';
import { getPhasesMapRaw, getProjectPhases } from './phases/phases';
import { getDefaultDropdownProject } from './projects/defaultProject';
import { getProjectsMap } from './projects/projects';
import { getStatuses, getStatusTypes } from './statuses';
import { getFullTasksMap } from './tasks/tasks';
import { getFullTimeoffsMap } from './timeoffs';
import { getTimeoffTypesMap } from './timeoffTypes';
import { getTimersWithExternalMeta, getTimersWithExternalMetaMap } from './timer';
import { getActiveFilters } from './views/getActiveFilters';

/** The store of a page with a schedule; the timer's knows neither of the last two. */
export type ScheduleReduxState = ReduxState & {
  schedule: ScheduleState;
  app?: { actionToTrigger?: string; [field: string]: unknown };
  timeRange?: TimeRange;
};

/** Apart from the rest, as these maps change most often; null until a range has been loaded. */
export const getDunavoCellEntities = createSelector(
  [
    getFullTasksMap,
    (state: ReduxState) => state.tasks.fullyHydrated,
    getFullTimeoffsMap,
    (state: ReduxState) => state.timeoffs.fullyHydrated,
  ],
  (tasks, areTasksLoaded, timeoffs, areTimeoffsLoaded) => ({
    tasks: areTasksLoaded ? tasks : null,
    timeoffs: areTimeoffsLoaded ? timeoffs : null,
  }),
);

const getDunavoReduxDataWithoutCellEntities = createStructuredSelector({
  actionToTrigger: ({ app }: ScheduleReduxState) => app?.actionToTrigger,
  projects: getProjectsMap,
  phases: getPhasesMapRaw,
  projectPhases: getProjectPhases,
  people: getSearchFilteredActivePeopleMap,
  allPeople: getPeopleMap,
  activePeople: getDepartmentFilteredActivePeople,
  holidays: ({ holidays }: ScheduleReduxState) => holidays.holidays,
  oneOffs: ({ oneOffs }: ScheduleReduxState) => oneOffs.oneOffs,
  timeoffTypes: getTimeoffTypesMap,
  statusTypes: getStatusTypes,
  statuses: getStatuses,
  milestones: selectProjectFilteredMilestones,
  fetchedLoggedTime: ({ loggedTimes }: ScheduleReduxState) => loggedTimes.fetchedLoggedTime,
  schedule: ({ schedule }: ScheduleReduxState) => schedule,
  user: getUser,
  filters: getActiveFilters,
  removedFilters: ({ search }: ScheduleReduxState) => search.removedFilters,
  searchFilteredProjects: getSearchFilteredProjects,
  filteredEntities: getFilteredEntities,
  defaultDropdownProject: getDefaultDropdownProject,
  loggedTimeLockPeriodDates: getLockPeriodDates,
  timers: getTimersWithExternalMetaMap,
  timersList: getTimersWithExternalMeta,
  timeRange: ({ timeRange }: ScheduleReduxState) => timeRange,
});

/** All that the schedule draws on, in one read; the same record until some of it changes. */
export const getDunavoReduxData = createSelector(
  [getDunavoReduxDataWithoutCellEntities, getDunavoCellEntities],
  (data, cellEntities) => ({ ...data, ...cellEntities }),
);
