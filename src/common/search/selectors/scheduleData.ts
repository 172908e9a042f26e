/*
 * Gathers everything the schedule reads from the store into one object of selectors and makes a
 * single selector of it. Each entry takes the whole state and can be worked out on its own, so a
 * reader pays only for the fields it touches. Some data appears both whole and narrowed: projects
 * is the full map, while searchFilteredProjects lists just those that pass the search. A new field
 * needs only an entry in SCHEDULE_DATA, because getScheduleData is built from that object.
 */
import type { TimeRange } from '@/libs/timeRange/storedTimeRange';
import type { ScheduleState } from '@/libs/types/scheduleState';
import { getUser } from '../../selectors/currentUser/getUser';
import { createSelectorOnDemand } from '../../selectors/lib/createSelectorOnDemand';
import { getLockPeriodDates } from '../../selectors/lockLoggedTime';
import { getPeopleMap } from '../../selectors/people/people';
import { getPhasesMapRaw, getProjectPhases } from '../../selectors/phases/phases';
import { getDefaultDropdownProject } from '../../selectors/projects/defaultProject';
import { getProjectsMap } from '../../selectors/projects/projects';
import { getStatuses, getStatusTypes } from '../../selectors/statuses';
import { getFullTasksMap } from '../../selectors/tasks/tasks';
import { getFullTimeoffsMap } from '../../selectors/timeoffs';
import { getTimeoffTypesMap } from '../../selectors/timeoffTypes';
import { getTimersWithExternalMeta, getTimersWithExternalMetaMap } from '../../selectors/timer';
import { getActiveFilters } from '../../selectors/views/getActiveFilters';
import type { ReduxState } from '../../state/reduxState';
import { getFilteredEntities } from './filteredEntities';
import { selectProjectFilteredMilestones } from './filteredMilestones';
import {
  getDepartmentFilteredActivePeople,
  getSearchFilteredActivePeopleMap,
} from './filteredPeople';
import { getSearchFilteredProjects } from './projects';

/** The store of a page with a schedule; the timer's knows neither of the last two. */
export type ScheduleReduxState = ReduxState & {
  /**
   * Required, unlike the two fields below, so the entry that reads it needs no fallback.
   */
  schedule: ScheduleState;
  /**
   * The index signature lets a page keep other fields in this slice without declaring them here.
   */
  app?: { actionToTrigger?: string; [field: string]: unknown };
  timeRange?: TimeRange;
};

/** All that the schedule draws on. */
export const SCHEDULE_DATA = {
  // A store without an app slice gives undefined here instead of throwing.
  actionToTrigger: ({ app }: ScheduleReduxState) => app?.actionToTrigger,
  projects: getProjectsMap,
  phases: getPhasesMapRaw,
  projectPhases: getProjectPhases,
  people: getSearchFilteredActivePeopleMap,
  allPeople: getPeopleMap,
  activePeople: getDepartmentFilteredActivePeople,
  // Hands out the store's own object, as the other plain reads here do, so the reference changes
  // only when the reducer replaces it.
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
  // Undefined in a store that has no such slice, so readers must allow for a missing range.
  timeRange: ({ timeRange }: ScheduleReduxState) => timeRange,
  // Null until a range has been loaded.
  tasks: (state: ScheduleReduxState) => (state.tasks.fullyHydrated ? getFullTasksMap(state) : null),
  // Time off has a loaded flag of its own, so it may still be null when tasks are there, or the
  // other way round. Null also differs from an empty map, which means that a range was loaded and
  // held nothing.
  timeoffs: (state: ScheduleReduxState) =>
    state.timeoffs.fullyHydrated ? getFullTimeoffsMap(state) : null,
};

/**
 * The schedule's data, each worked out once somebody has read it: whoever shows one person's day hardly
 * reads anything about the colleagues.
 */
export const getScheduleData = createSelectorOnDemand(SCHEDULE_DATA);
