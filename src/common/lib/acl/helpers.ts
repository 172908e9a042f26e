import { AccountType } from '@/libs/constants/accounts';
import { MemberAccessLevel } from '@/libs/types/account';
import type { RightsAccount, RightsUser, RuleContext, RulePerson } from './types';

export type Assignee = RulePerson | number | string;

const NOBODY: readonly number[] = [];

export const getAccount = (
  userOrAccount: RightsAccount | null | undefined,
): RightsAccount | null | undefined => userOrAccount?.account ?? userOrAccount;

/** Billing accounts answer as admins. */
export function getAccountType(
  userOrAccount: RightsAccount | null | undefined,
): number | undefined {
  const account = getAccount(userOrAccount);
  const type = Number(account?.account_type || account?.account_type_id || account?.account_tid);
  return type === AccountType.Billing ? AccountType.Admin : type || undefined;
}

export const getAccountId = (
  userOrAccount: RightsAccount | null | undefined,
): number | string | null =>
  userOrAccount?.account_id ?? userOrAccount?.account?.account_id ?? null;

/** The access bits; a shared link's are those of a member. */
export function getUserAccess(user: RightsUser | null | undefined): number {
  const account = getAccount(user);
  if (!user?.shared_link_view) return account?.access ?? 0;
  return (
    (account?.view_rights ? MemberAccessLevel.CanViewEveryoneEditNone : 0) |
    (account?.edit_rights ? MemberAccessLevel.CanViewThemselfEditThemself : 0)
  );
}

/** Whom the user manages: people, and departments with those below them. */
export function getManageGroup(userOrAccount: RightsAccount | null | undefined): {
  people: readonly number[];
  departments: readonly number[];
} {
  const account = getAccount(userOrAccount);
  return {
    people: account?.management_group?.people ?? NOBODY,
    departments: account?.allManagedDepartments ?? NOBODY,
  };
}

const isPresent = <Item>(item: Item | null | undefined): item is Item => Boolean(item);

/** The people that a check is about, as ids when only the entity tells them. */
export function getAssignees({ people, person, entity }: RuleContext): readonly Assignee[] {
  if (people) return people.filter(isPresent);
  if (person) return [person];
  if (entity?.people_id) return [entity.people_id];
  return entity?.people_ids?.filter(isPresent) ?? NOBODY;
}
