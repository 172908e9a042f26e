import type { AccountType } from '@/libs/types/account';
import type { MergedUser } from '@/libs/types/currentUser';

/** The same person at the same company, with an account of another type. */
export const withAccountType = (
  user: MergedUser,
  account_type: AccountType,
  access = 0,
): MergedUser => ({
  ...user,
  access,
  account_type_id: account_type,
  account_tid: account_type,
  account: user.account && { ...user.account, account_type, account_type_id: account_type, access },
});
