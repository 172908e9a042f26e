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
import { createSelectorOnDemand } from './lib/createSelectorOnDemand';
import { getLockPeriodDates } from './lockLoggedTime';
import { getPeopleMap } from './people/people';
import { getPeopleMapRaw } from './people/peopleSlice';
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

/**
 * All that the schedule draws on; the same record until some of what is read of it changes. Whoever
 * shows one person's day hardly reads anything about the colleagues.
 */
export const getDunavoReduxData = createSelectorOnDemand({
  actionToTrigger: ({ app }: ScheduleReduxState) => app?.actionToTrigger,
  projects: getProjectsMap,
  phases: getPhasesMapRaw,
  projectPhases: getProjectPhases,
  people: getSearchFilteredActivePeopleMap,
  allPeople: getPeopleMap,
  activePeople: getDepartmentFilteredActivePeople,
  peopleRecords: getPeopleMapRaw,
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
  // Null until a range has been loaded.
  tasks: (state: ScheduleReduxState) => (state.tasks.fullyHydrated ? getFullTasksMap(state) : null),
  timeoffs: (state: ScheduleReduxState) =>
    state.timeoffs.fullyHydrated ? getFullTimeoffsMap(state) : null,
});
