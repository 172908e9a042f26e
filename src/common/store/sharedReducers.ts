import { FETCH_ROLES_SUCCESS } from '@/libs/constants/roles';
import { ACCOUNTS_LOAD_FINISH } from '../actions/accounts/actionTypes';
import { CLIENT_LOAD_FINISH } from '../actions/clients/actionTypes';
import { DEPARTMENT_LOAD_FINISH } from '../actions/departments/actionTypes';
import { PEOPLE_LOAD_FINISH } from '../actions/people/actionTypes';
import { PHASES_LOAD_FINISH } from '../actions/phases/actionTypes';
import { PROJECTS_LOAD_FINISH } from '../actions/projects/actionTypes';
import { STATUS_TYPES_LOAD_FINISH } from '../actions/statusTypes/actionTypes';
import { TAGS_LOAD_FINISH } from '../actions/tags/actionTypes';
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
  accounts: withChangeLog('accounts', accounts, ACCOUNTS_LOAD_FINISH),
  appInfo: appInfoReducer,
  budgets: budgetsReducer,
  clients: withChangeLog('clients', clients, CLIENT_LOAD_FINISH),
  companyPrefs,
  currentUser,
  departments: withChangeLog('departments', departments, DEPARTMENT_LOAD_FINISH),
  holidays,
  jwt,
  lockLoggedTime,
  loggedTimes,
  milestones,
  oneOffs,
  people: withChangeLog('people', people, PEOPLE_LOAD_FINISH),
  phases: withChangeLog('phases', phases, PHASES_LOAD_FINISH),
  projects: withChangeLog('projects', projects, PROJECTS_LOAD_FINISH),
  publicHolidays,
  roles: withChangeLog('roles', roles, FETCH_ROLES_SUCCESS),
  search,
  statuses,
  statusTypes: withChangeLog('statusTypes', statusTypes, STATUS_TYPES_LOAD_FINISH),
  tags: withChangeLog('tags', tags, TAGS_LOAD_FINISH),
  tasks,
  taskMetas: taskMetasReducer,
  timeoffs,
  timeoffTypes,
  timer,
};
