/*
 * Builds one made-up company as soon as the module is imported and loads it into a single store,
 * so that the benchmarks that import it all work on the same records.
 */
import { sendDerive } from '@/common/search/service/deriveContextMiddleware';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { AccountType } from '@/libs/constants/accounts';
import { makeLargeCompany } from './makeLargeCompany';

/**
 * Agrees with account 1 of the made-up company, the only account there with the owner type.
 */
export const OWNER = { account_id: 1, account_type_id: AccountType.AccountOwner, people_id: 1 };

/**
 * Kept apart from the store too, because benchmarks take single records from it to change and
 * send.
 */
export const company = makeLargeCompany();

/** The store of the whole company, once for all measurements. */
export const largeStore = createTestStore({
  accounts: { accounts: company.accounts },
  clients: { clients: company.clients },
  currentUser: OWNER,
  departments: { departments: company.departments },
  loggedTimes: { loggedTimes: company.loggedTimes },
  people: { people: company.people },
  phases: { phases: company.phases },
  projects: { projects: company.projects },
  tasks: { tasks: company.tasks, fullyHydrated: true },
  timeoffs: { timeoffs: company.timeoffs, fullyHydrated: true },
  timeoffTypes: { timeoffTypes: company.timeoffTypes },
});
sendDerive(largeStore);

/** Another record each round, from all over the list. */
export const pick = <Item>(items: readonly Item[], round: number) =>
  items[(round * 101) % items.length] as Item;
