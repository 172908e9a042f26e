import { createSelector } from 'reselect';
import type { Account } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import { getAccounts, getPeopleListRaw } from './peopleSlice';

/** Whom a note can mention: the people with an account, then the accounts of guests. */
export const getPeopleWithAccount = createSelector(
  [getPeopleListRaw, getAccounts],
  (people, accounts): (Person | Account)[] => {
    const owners = people.filter(({ account_id }) => account_id);
    const owned = new Set(owners.map(({ account_id }) => account_id));
    return [
      ...owners.filter(({ account_id = 0 }) => accounts[account_id]),
      ...Object.values(accounts).filter(({ account_id }) => !owned.has(account_id)),
    ];
  },
);

/** Names by account; a person's name can change while the account keeps the old one. */
export const getAccurateNameByAccountId = createSelector([getPeopleWithAccount], (candidates) => {
  const names: Record<number, string> = {};
  for (const { account_id, name } of candidates) if (account_id) names[account_id] = name;
  return names;
});
