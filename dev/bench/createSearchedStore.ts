/*
 * Builds a test store from records keyed by id and has the search context derived before handing
 * the store over. A caller names just the kinds it needs, and the others start empty.
 */
import { sendDerive } from '@/common/search/service/deriveContextMiddleware';
import type { ReduxState } from '@/common/store/reduxState';
import { createTestStore } from '@/common/store/testing/createTestStore';
import type { CurrentUser } from '@/libs/types/currentUser';

type Kind =
  | 'accounts'
  | 'clients'
  | 'departments'
  | 'loggedTimes'
  | 'people'
  | 'phases'
  | 'projects'
  | 'tasks'
  | 'timeoffs'
  | 'timeoffTypes';

/** The records of each kind, by id. */
type Company = { [Each in Kind]?: ReduxState[Each][Each & keyof ReduxState[Each]] };

/**
 * Shared by the kinds that a caller leaves out, in each store made here, so it has to stay empty.
 */
const NOTHING = {};

/** A store of the company's records, which the search has looked through. */
export const createSearchedStore = (company: Company, user: Partial<CurrentUser>) => {
  const {
    accounts = NOTHING,
    clients = NOTHING,
    departments = NOTHING,
    loggedTimes = NOTHING,
    people = NOTHING,
    phases = NOTHING,
    projects = NOTHING,
    tasks = NOTHING,
    timeoffs = NOTHING,
    timeoffTypes = NOTHING,
  } = company;
  const store = createTestStore({
    accounts: { accounts },
    clients: { clients },
    currentUser: user,
    departments: { departments },
    loggedTimes: { loggedTimes },
    people: { people },
    phases: { phases },
    projects: { projects },
    tasks: { tasks, fullyHydrated: true },
    timeoffs: { timeoffs, fullyHydrated: true },
    timeoffTypes: { timeoffTypes },
  });
  // Comes after the store is filled, because the store is all that the derivation is given to work
  // from.
  sendDerive(store);
  return store;
};
