/*
 * Builds a test store from a few given records and has the search work over them. The slices of a
 * fresh store serve as the base, and the derive step comes last because the records have to be in
 * the store by then.
 */
import type { CurrentUser } from '@/libs/types/currentUser';
import type { ReduxState } from '../../store/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import { sendDerive } from '../service/deriveContextMiddleware';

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
 * Shared by the kinds that a company leaves out, so it must not be changed.
 */
const NOTHING = {};

/** A store of the company's records, which the search has looked through. */
export const createSearchedStore = (company: Company, user: Partial<CurrentUser>) => {
  // Taken from a throwaway store, so the other fields of each slice keep their initial values.
  const initial = createTestStore().getState();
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
  // Tasks and time offs are also marked as fully hydrated, as if their loading had ended.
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
