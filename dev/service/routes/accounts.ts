/*
 * Answers requests about the company's accounts and about the caller's own preferences. Account
 * replies pass through one step that leaves out the bulkier fields unless the query's `expand`
 * names them, so a stored account can hold more than a reply shows. Preferences are kept apart
 * from the accounts, in a map keyed by the caller's account_id.
 */
import type { Account } from '@/libs/types/account';
import type { RawUserPreferences } from '@/libs/types/userPreferences';
import { getRow, putRow } from '../company/rows';
import type { SignedInCall, SignedInRoute } from '../session';
import { V3 } from './recordRoutes';

const EXPANDED = ['management_group', 'accepted'] as const;

const shown = (account: Account, { query }: SignedInCall): Account => {
  const asked = (query.get('expand') ?? '').split(',');
  // A copy, since the deletes below would otherwise strip the stored account.
  const answer = { ...account };
  // With `expand=accepted` the reply keeps accepted and loses management_group; without `expand`
  // it loses both.
  for (const field of EXPANDED) if (!asked.includes(field)) delete answer[field];
  return answer;
};

export const accountRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${V3}/accounts`,
    answer: (call) => call.company.accounts.map((account) => shown(account, call)),
  },
  {
    method: 'GET',
    path: `${V3}/accounts/:id`,
    answer: (call) => shown(getRow(call.company.accounts, 'account_id', call.params.id), call),
  },
  {
    method: 'PUT',
    path: `${V3}/accounts/:id`,
    answer: (call) => {
      const { accounts } = call.company;
      const before = getRow(accounts, 'account_id', call.params.id);
      // Put back after the body's fields, so a request can't change the id of the account it
      // updates.
      const { account_id } = before;
      return shown(
        putRow(accounts, 'account_id', { ...before, ...Object(call.body), account_id }),
        call,
      );
    },
  },
  {
    method: 'GET',
    path: `${V3}/user-prefs`,
    answer: ({ company, account }) => ({
      prefs: company.userPreferences[account.account_id] ?? {},
    }),
  },
  {
    method: 'POST',
    path: `${V3}/user-prefs`,
    answer: ({ company, account, body }) => {
      const changed: RawUserPreferences = Object(body);
      const all = company.userPreferences;
      // Merges only the top level: a key in the request replaces its whole stored value, and other
      // keys stay.
      all[account.account_id] = { ...all[account.account_id], ...changed };
      return { prefs: all[account.account_id] };
    },
  },
];
