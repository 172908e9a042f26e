import {
  ensureClientsLoaded,
  ensureDepartmentsLoaded,
  ensureHolidaysLoaded,
  ensureMilestonesLoaded,
  ensurePeopleLoaded,
  ensurePhasesLoaded,
  ensureProjectsLoaded,
  ensureStatusTypesLoaded,
  ensureTimeoffTypesLoaded,
  ensureTimerLoaded,
  fetchLoggedTimesWithDates,
  fetchOneOffs,
  fetchStatuses,
  fetchTasksWithDates,
  fetchTimeoffsWithDates,
} from '@/common/actions';
import { keyBy } from '@/common/lib/keyBy';
import { getFullLoggedTimesList } from '@/common/selectors/loggedTimes';
import { getFullTasksMap } from '@/common/selectors/tasks';
import { getFullTimeoffsMap } from '@/common/selectors/timeoffs';
import { getTimersMap } from '@/common/selectors/timer';
import type { TimerAppStore } from '../../createTimerAppStore';

const ALL_DAYS = ['2000-01-01', '2100-01-01'] as const;

/** Loads every record of the company that live updates can change. */
export const loadCompany = async ({ dispatch }: TimerAppStore) => {
  await Promise.all([
    dispatch(ensureClientsLoaded()),
    dispatch(ensureDepartmentsLoaded()),
    dispatch(ensurePeopleLoaded()),
    dispatch(ensureProjectsLoaded({ includeArchived: true })),
    dispatch(ensurePhasesLoaded({ includeArchived: true })),
    dispatch(ensureMilestonesLoaded()),
    dispatch(ensureTimeoffTypesLoaded()),
    dispatch(ensureHolidaysLoaded()),
    dispatch(ensureStatusTypesLoaded()),
    dispatch(fetchTasksWithDates(...ALL_DAYS)),
    dispatch(fetchTimeoffsWithDates(...ALL_DAYS)),
    dispatch(fetchOneOffs(...ALL_DAYS)),
    dispatch(fetchStatuses(...ALL_DAYS)),
    dispatch(fetchLoggedTimesWithDates(...ALL_DAYS)),
    dispatch(ensureTimerLoaded()),
  ]);
};

/** What only lists bring, and what pushed people's tags have another value for. */
const toComparable = (key: string, value: unknown) =>
  key === 'managers' || key === 'tags' ? undefined : value;

/** All that live updates can change, by kind and id. */
export const getCompanyRecords = ({ getState }: TimerAppStore) => {
  const state = getState();
  const records = {
    clients: state.clients.clients,
    departments: state.departments.departments,
    people: state.people.people,
    projects: state.projects.projects,
    phases: state.phases.phases,
    milestones: state.milestones.milestones,
    timeoffTypes: state.timeoffTypes.timeoffTypes,
    holidays: state.holidays.holidays,
    statusTypes: state.statusTypes.statusTypes,
    statuses: state.statuses.statuses,
    oneOffs: state.oneOffs.oneOffs,
    tasks: getFullTasksMap(state),
    timeoffs: getFullTimeoffsMap(state),
    loggedTimes: keyBy(getFullLoggedTimesList(state), 'logged_time_id'),
    timers: Object.fromEntries(
      Object.entries(getTimersMap(state)).filter(([, { deleted }]) => !deleted),
    ),
  };
  return JSON.parse(JSON.stringify(records, toComparable));
};
