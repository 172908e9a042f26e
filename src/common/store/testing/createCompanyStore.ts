import type { CurrentUser } from '@/libs/types/currentUser';
import type { Company } from '../../../../dev/service/company/company';
import { makeCompany } from '../../../../dev/service/company/makeCompany';
import { ACCOUNTS_LOAD_FINISH } from '../../actions/accounts/actionTypes';
import { CLIENT_LOAD_FINISH } from '../../actions/clients/actionTypes';
import { setCompanyPrefs } from '../../actions/companyPrefs/companyPrefs';
import { DEPARTMENT_LOAD_FINISH } from '../../actions/departments/actionTypes';
import { LOGGED_TIME_LOAD_FINISH } from '../../actions/loggedTimes/actionTypes';
import { PEOPLE_LOAD_FINISH } from '../../actions/people/actionTypes';
import { PHASES_LOAD_FINISH } from '../../actions/phases/actionTypes';
import { PROJECTS_LOAD_FINISH } from '../../actions/projects/actionTypes';
import { FETCH_TASKS_SUCCESS } from '../../actions/tasks/actionTypes';
import { FETCH_TIMEOFFS_SUCCESS } from '../../actions/timeoffs/actionTypes';
import { TIMEOFF_TYPES_LOAD_FINISH } from '../../actions/timeoffTypes/actionTypes';
import { keyBy } from '../../lib/keyBy';
import { sanitizeFetchedPerson } from '../../lib/people/sanitizeFetchedPerson';
import { sendDerive } from '../../search/service/deriveContextMiddleware';
import { createTestStore } from './createTestStore';

type Changes = {
  user?: Partial<CurrentUser>;
  /** For records that the company doesn't have. */
  change?: (company: Company) => void;
};

/**
 * The store of somebody of the service's made-up company, with all of its records loaded and
 * looked through by the search.
 */
export const createCompanyStore = (firstName: string, { user, change }: Changes = {}) => {
  const company = makeCompany('2024-03-13');
  change?.(company);
  const account = company.accounts.find(({ name }) => name.startsWith(`${firstName} `));
  if (!account) throw new Error(`${firstName} has no account`);
  const { account_id, account_type, access, department_filter, people_id } = account;
  const store = createTestStore({
    currentUser: {
      account_id,
      admin_id: account_id,
      account_type_id: account_type,
      account_tid: account_type,
      access,
      department_filter,
      people_id,
      ...user,
    },
  });

  const people = keyBy(company.people.map(sanitizeFetchedPerson), 'people_id');
  const timeoffTypes = keyBy(company.timeoffTypes, 'timeoff_type_id');
  store.dispatch(setCompanyPrefs(company.preferences));
  for (const loaded of [
    { type: ACCOUNTS_LOAD_FINISH, accounts: keyBy(company.accounts, 'account_id') },
    { type: DEPARTMENT_LOAD_FINISH, departments: company.departments },
    { type: PEOPLE_LOAD_FINISH, people },
    { type: CLIENT_LOAD_FINISH, clients: company.clients },
    { type: PROJECTS_LOAD_FINISH, projects: company.projects },
    { type: PHASES_LOAD_FINISH, phases: company.phases },
    { type: FETCH_TASKS_SUCCESS, items: company.tasks },
    { type: TIMEOFF_TYPES_LOAD_FINISH, timeoffTypes },
    { type: FETCH_TIMEOFFS_SUCCESS, items: company.timeoffs },
    { type: LOGGED_TIME_LOAD_FINISH, loggedTimes: company.loggedTimes },
  ]) {
    store.dispatch(loaded);
  }
  sendDerive(store);
  return store;
};
