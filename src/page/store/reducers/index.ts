import schedule from '@/common/dunavo/state/schedule';
import { sharedReducers as shared } from '@/common/store/sharedReducers';
import activityData from '../activity/reducer';
import notifications from '../notifications/reducer';
import app from './app';
import lastUpdated from './lastUpdated';
import onboarding from './onboarding';

/** The slices of `TimerAppState`, in the order in which they stand there. */
export const reducers = {
  accounts: shared.accounts,
  appInfo: shared.appInfo,
  activityData,
  app,
  budgets: shared.budgets,
  clients: shared.clients,
  companyPrefs: shared.companyPrefs,
  currentUser: shared.currentUser,
  departments: shared.departments,
  holidays: shared.holidays,
  jwt: shared.jwt,
  lastUpdated,
  lockLoggedTime: shared.lockLoggedTime,
  loggedTimes: shared.loggedTimes,
  milestones: shared.milestones,
  notifications,
  onboarding,
  oneOffs: shared.oneOffs,
  people: shared.people,
  phases: shared.phases,
  projects: shared.projects,
  publicHolidays: shared.publicHolidays,
  roles: shared.roles,
  schedule,
  search: shared.search,
  statuses: shared.statuses,
  statusTypes: shared.statusTypes,
  tags: shared.tags,
  tasks: shared.tasks,
  taskMetas: shared.taskMetas,
  timeoffs: shared.timeoffs,
  timeoffTypes: shared.timeoffTypes,
  timer: shared.timer,
};
