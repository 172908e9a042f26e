import type { Account } from '@/libs/types/account';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { RawDepartment } from '@/libs/types/department';
import type { RawPerson } from '@/libs/types/person';
import { operationsOf } from './operationsOf';
import { recordOperations } from './recordOperations';

type Identified = { id: number | string };
type AccountChange = Identified & { data: Partial<Account> };

type DirectoryOperations = {
  getPerson: (params: Identified, signal?: AbortSignal) => Promise<RawPerson>;
  getAllPeople: () => Promise<RawPerson[]>;
  getAllPeopleById: (personId: number | string) => Promise<RawPerson>;
  getAllAccounts: () => Promise<Account[]>;
  createAccount: (params: { data: Partial<Account> }) => Promise<Account>;
  getAccount: (params: Identified) => Promise<Account>;
  getAccountV3: (params: Identified & { query?: { expand?: string } }) => Promise<Account>;
  updateAccount: (params: AccountChange) => Promise<unknown>;
  updateAccountV3: (params: AccountChange) => Promise<Account>;
  updateGuest: (params: AccountChange) => Promise<Account>;
  deleteAccount: (params: Identified) => Promise<unknown>;
  changeAccountOwner: (params: { data: FormData }) => Promise<{ user: Partial<CurrentUser> }>;
  resendAccountInvite: (params: { data: FormData }) => Promise<unknown>;
  fetchCurrentUser: () => Promise<Partial<CurrentUser>>;
  getMyCompanies: () => Promise<CurrentUser['myCompanies']>;
  /** At most 2000. */
  getAllDepartments: () => Promise<RawDepartment[]>;
};

export const directory = {
  getAccounts: recordOperations<Account>('accounts').getAll,
  ...operationsOf<DirectoryOperations>({
    getPerson: {
      verb: 'get',
      at: 'v3',
      path: ({ id }) => `people/${id}`,
      options: (_params, signal) => ({ signal }),
    },
    getAllPeople: { verb: 'get', at: 'v3', path: 'people/all?lean=1&expand=managers' },
    getAllPeopleById: { verb: 'get', at: 'v3', path: (personId) => `people/all/${personId}` },

    getAllAccounts: { verb: 'get', at: 'v3', path: 'accounts?expand=management_group,accepted' },
    createAccount: { verb: 'post', at: 'v3', path: 'accounts', payload: ({ data }) => data },
    getAccount: {
      verb: 'get',
      at: 'v3',
      path: ({ id }) => `accounts/${id}?expand=management_group`,
    },
    getAccountV3: {
      verb: 'get',
      at: 'v3',
      path: ({ id }) => `accounts/${id}`,
      payload: ({ query }) => query,
    },
    updateAccount: {
      verb: 'put',
      at: 'settings',
      path: ({ id }) => `profile/${id}`,
      payload: ({ data }) => data,
    },
    updateAccountV3: {
      verb: 'put',
      at: 'v3',
      path: ({ id }) => `accounts/${id}`,
      payload: ({ data }) => data,
    },
    updateGuest: {
      verb: 'put',
      at: 'v3',
      path: ({ id }) => `accounts/${id}?expand=accepted,guest,project_count,management_group`,
      payload: ({ data }) => data,
    },
    deleteAccount: { verb: 'del', at: 'v3', path: ({ id }) => `accounts/${id}` },
    changeAccountOwner: {
      verb: 'form',
      at: 'settings',
      path: 'change-account-owner',
      payload: ({ data }) => data,
    },
    resendAccountInvite: {
      verb: 'form',
      at: 'top',
      path: 'resendInvite',
      payload: ({ data }) => data,
    },

    fetchCurrentUser: { verb: 'get', at: 'top', path: 'me-api?expand=managers&json=1' },
    getMyCompanies: { verb: 'get', at: 'top', path: 'me-api/my-companies' },

    getAllDepartments: { verb: 'get', at: 'v3', path: 'departments?per-page=2000' },
  }),
};
