import { withChangeLog } from '../lib/answers/withChangeLog';
import accounts from '../reducers/accounts';
import { appInfoReducer } from '../reducers/appInfo';
import clients from '../reducers/clients';
import companyPrefs from '../reducers/companyPrefs';
import currentUser from '../reducers/currentUser';
import departments from '../reducers/departments';
import holidays from '../reducers/holidays';
import jwt from '../reducers/jwt';
import lockLoggedTime from '../reducers/lockLoggedTime';
import loggedTimes from '../reducers/loggedTimes';
import { milestones } from '../reducers/milestones';
import oneOffs from '../reducers/oneOffs';
import people from '../reducers/people';
import phases from '../reducers/phases';
import projects from '../reducers/projects';
import publicHolidays from '../reducers/publicHolidays';
import { roles } from '../reducers/roles';
import { search } from '../reducers/search';
import statuses from '../reducers/statuses';
import statusTypes from '../reducers/statusTypes';
import tags from '../reducers/tags';
import { taskMetasReducer } from '../reducers/taskMetas';
import tasks from '../reducers/tasks';
import timeoffs from '../reducers/timeoffs';
import timeoffTypes from '../reducers/timeoffTypes';
import { timer } from '../reducers/timer';
import { budgetsReducer } from './budgets/budgets.reducer';

/** The slices of `ReduxState`. */
export const sharedReducers = {
  accounts: withChangeLog('accounts', accounts),
  appInfo: appInfoReducer,
  budgets: budgetsReducer,
  clients: withChangeLog('clients', clients),
  companyPrefs,
  currentUser,
  departments: withChangeLog('departments', departments),
  holidays,
  jwt,
  lockLoggedTime,
  loggedTimes,
  milestones,
  oneOffs,
  people: withChangeLog('people', people),
  phases: withChangeLog('phases', phases),
  projects: withChangeLog('projects', projects),
  publicHolidays,
  roles: withChangeLog('roles', roles),
  search,
  statuses,
  statusTypes: withChangeLog('statusTypes', statusTypes),
  tags: withChangeLog('tags', tags),
  tasks,
  taskMetas: taskMetasReducer,
  timeoffs,
  timeoffTypes,
  timer,
};
