/*
 * Turns the account type on a user or account record into yes/no answers about roles, which the
 * other rights helpers build on. A missing type becomes `NaN` through `Number` and so equals no
 * account type.
 */
import { AccountType } from '@/libs/constants/accounts';
import { getMemberAccess } from '../acl/access';
import * as acl from '../acl/helpers';
import type { RightsAccount, RightsUser } from '../acl/types';

/** The type as the user record has it: billing is billing here. */
export const getUserType = (user: RightsUser | null | undefined): number =>
  Number(user?.account_type_id);

/**
 * Billing accounts count as admins here.
 */
export const isAdminOrHigher = (accountType: number): boolean =>
  accountType === AccountType.AccountOwner ||
  accountType === AccountType.Admin ||
  accountType === AccountType.Billing;

export function getUserAccess(user: RightsUser) {
  const type = getUserType(user);
  return {
    isAccountOwner: () => type === AccountType.AccountOwner,
    isAdmin: () => type === AccountType.Admin,
    isBilling: () => type === AccountType.Billing,
    isMember: () => type === AccountType.Member,
    // Depends on the missing person record and not on the type, so it can hold together with one
    // of the other answers.
    isGuest: () => !user.people_id,
    isAdminOrHigher: () => isAdminOrHigher(type),
  };
}

/**
 * The access level comes from the `acl` helper of the same name, not from `getUserAccess` above,
 * hence the namespace import.
 */
export const userCanOnlyViewThemself = (user: RightsUser): boolean =>
  getUserType(user) === AccountType.Member &&
  !getMemberAccess({ access: acl.getUserAccess(user) }).canView;

export const userCanViewOthers = (user: RightsUser): boolean => !userCanOnlyViewThemself(user);

export const getAccountCanOnlyViewThemself = (
  account: Pick<RightsAccount, 'access' | 'account_type'>,
): boolean => account.account_type === AccountType.Member && !getMemberAccess(account).canView;
