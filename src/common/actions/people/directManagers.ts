import type { Account } from '@/libs/types/account';
import { getDirectManagersByPeopleId } from '../../selectors/people/managers';
import type { AppDispatch } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import type { AccountsAction } from '../accounts/actionRecords';
import { ACCOUNTS_UPDATE } from '../accounts/actionTypes';

/** The accounts of the people's other direct managers, without these people. */
export const getOtherManagersWithoutAlreadyManagedPeople = (
  managerId: number,
  peopleIds: readonly number[],
  state: ReduxState,
): Account[] => {
  const managers = getDirectManagersByPeopleId(state);
  const others = new Set(peopleIds.flatMap((id) => managers[id] ?? []));
  others.delete(managerId);
  const taken = new Set(peopleIds);
  return [...others].flatMap((id) => {
    const account = state.accounts.accounts[id];
    const group = account?.management_group;
    if (!group) return [];
    const people = group.people.filter((person) => !taken.has(person));
    return { ...account, management_group: { ...group, people } };
  });
};

/** Takes the people whom the account manages directly from all others who manage them directly. */
export const ensureOnlyOneDirectManager = (
  account: Account | undefined,
  dispatch: AppDispatch,
  getState: () => ReduxState,
): void => {
  const managed = account?.management_group?.people;
  if (!account || !managed?.length) return;
  const others = getOtherManagersWithoutAlreadyManagedPeople(
    account.account_id,
    managed,
    getState(),
  );
  for (const other of others) {
    dispatch<AccountsAction>({ type: ACCOUNTS_UPDATE, account: other });
  }
  // Settings screens keep their accounts in a store of their own.
  for (const other of others) {
    dispatch({ type: 'UPDATE_ACCOUNT_SUCCESS', id: other.account_id, payload: other });
  }
};
