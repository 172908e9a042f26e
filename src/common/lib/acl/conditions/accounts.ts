/*
 * Compares the user's account with the account or person in the context: by rank, by identity, or
 * by the people and departments that the user manages. Ids and types are read through shared
 * helpers. Some exports are second names of one function, so that rules can use either.
 */
import { AccountType } from '@/libs/constants/accounts';
import { userOnly } from '../condition';
import { getAccountId, getAccountType, getManageGroup, getUserAccess } from '../helpers';
import { hasId, isSameId } from '../ids';
import { checkMatchRequiredBits } from '../requiredBits';
import type { RightsUser, RuleContext } from '../types';

/** Highest first; billing accounts rank as admins. */
const ROLE_ORDER: readonly number[] = [
  AccountType.AccountOwner,
  AccountType.Admin,
  AccountType.Manager,
  AccountType.DepartmentManager,
  AccountType.ProjectManager,
  AccountType.Member,
];

export function newAccountIsEqualOrLess(
  user: RightsUser,
  { account, person, accessCheck }: RuleContext,
): boolean {
  const otherType = getAccountType(account ?? person);
  // Someone without an account has no rank to exceed.
  if (!otherType) return true;
  const userType = getAccountType(user);
  if (!userType) return false;
  // A lower index is a higher rank: a manager (2) passes for a member (5) but not for an admin
  // (1).
  if (userType !== otherType) return ROLE_ORDER.indexOf(userType) < ROLE_ORDER.indexOf(otherType);
  // Between equals, the access asked for must be within the user's own.
  return accessCheck === undefined || checkMatchRequiredBits(getUserAccess(user), accessCheck);
}

export function accountPeopleInManagementGroup(user: RightsUser, { person }: RuleContext): boolean {
  if (!person) return false;
  const { people, departments } = getManageGroup(user);
  return hasId(people, person.people_id) || hasId(departments, person.department?.department_id);
}

/** Despite its name met by a person that has an account. */
export const isPersonWithoutAccount = (_user: RightsUser, { person }: RuleContext): boolean =>
  Boolean(person?.account);

export const isOwnAccount = (user: RightsUser, { account, person }: RuleContext): boolean =>
  isSameId(user.account_id, getAccountId(account ?? person));

export const isNotOwnAccount = (user: RightsUser, context: RuleContext): boolean =>
  !isOwnAccount(user, context);

/**
 * User-only, so that it is false without a record too, where a condition on records would count as
 * met.
 */
export const requestIsInternal = userOnly(() => false);

export const isNotSelf = isNotOwnAccount;
export const peopleAccountIsEqualOrLess = newAccountIsEqualOrLess;
