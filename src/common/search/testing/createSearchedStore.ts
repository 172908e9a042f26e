import type { CurrentUser } from '@/libs/types/currentUser';
import { createTestStore } from '../../store/testing/createTestStore';
import { sendDerive } from '../service/deriveContextMiddleware';
import type { makeLargeCompany } from './makeLargeCompany';

type Company = ReturnType<typeof makeLargeCompany>;

const NOBODY = {};

/** A store of the company's records, which the search has looked through. */
export const createSearchedStore = (company: Partial<Company>, user: Partial<CurrentUser>) => {
  const initial = createTestStore().getState();
  const {
    accounts = NOBODY,
    clients = NOBODY,
    departments = NOBODY,
    loggedTimes = NOBODY,
    people = NOBODY,
    phases = NOBODY,
    projects = NOBODY,
    tasks = NOBODY,
    timeoffs = NOBODY,
    timeoffTypes = NOBODY,
  } = company;
  const store = createTestStore({
    accounts: { ...initial.accounts, accounts },
    clients: { ...initial.clients, clients },
    currentUser: { ...initial.currentUser, ...user },
    departments: { ...initial.departments, departments },
    loggedTimes: { ...initial.loggedTimes, loggedTimes },
    people: { ...initial.people, people },
    phases: { ...initial.phases, phases },
    projects: { ...initial.projects, projects },
    tasks: { ...initial.tasks, tasks, fullyHydrated: true },
    timeoffs: { ...initial.timeoffs, timeoffs, fullyHydrated: true },
    timeoffTypes: { ...initial.timeoffTypes, timeoffTypes },
  });
  sendDerive(store);
  return store;
};
