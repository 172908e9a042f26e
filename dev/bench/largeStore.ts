import { AccountType } from '@/libs/constants/accounts';
import { createSearchedStore } from './createSearchedStore';
import { makeLargeCompany } from './makeLargeCompany';

export const OWNER = { account_id: 1, account_type_id: AccountType.AccountOwner, people_id: 1 };

export const company = makeLargeCompany();

/** The store of the whole company, once for all measurements. */
export const largeStore = createSearchedStore(company, OWNER);

/** Another record each round, from all over the list. */
export const pick = <Item>(items: readonly Item[], round: number) =>
  items[(round * 101) % items.length] as Item;
