/*
 * Works out who manages whom from the management groups of the accounts. The base is a dictionary
 * from account to managed people, made of the active staff, the people named in a group and the
 * departments it covers. Turned round, it gives the managers of each person, which are then
 * narrowed to the direct ones or to those who manage the person's department. The selectors build
 * on each other, so a change to accounts, staff or departments passes down the chain.
 */
import { createSelector } from 'reselect';
import { type Account, AccountType } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import { isAdminOrHigher } from '../../lib/rights/roles';
import { getParentDepartments, getSubdepartments, withSubdepartments } from '../departments';
import { getAccounts, getPeopleListRaw, groupByDepartment } from './peopleSlice';

type IdLists = Record<number, number[]>;

/**
 * False when either side is missing. A person without an account is never taken for the manager,
 * since the ids are compared only when the person has one.
 */
export const isActiveAndNotSelf = (
  manager: Pick<Account, 'account_id'> | undefined,
  person: Pick<Person, 'active' | 'account_id'> | undefined,
): boolean =>
  Boolean(manager && person?.active) &&
  !(person?.account_id && person.account_id === manager?.account_id);

/** Turns a dictionary of id lists round: each listed id gets the keys that list it. */
export const computeManagersByPeopleId = (lists: IdLists): IdLists => {
  // For example, { 5: [6, 2], 12: [2] } becomes { 2: [5, 12], 6: [5] }. Nothing is deduplicated,
  // so an id listed twice under one key would get that key twice.
  const inverted: IdLists = {};
  for (const [key, ids] of Object.entries(lists)) {
    for (const id of ids) {
      inverted[id] ??= [];
      inverted[id].push(Number(key));
    }
  }
  return inverted;
};

export const getManagerAndAdminAccounts = createSelector([getAccounts], (accounts) => {
  const toGroup = (name: string, isIncluded: (type: AccountType) => boolean) => ({
    name,
    value: name,
    options: Object.values(accounts).filter(({ account_type }) => isIncluded(account_type)),
  });
  return [
    toGroup('Managers', (type) => type === AccountType.Manager),
    toGroup('Admins', isAdminOrHigher),
  ];
});

/**
 * Compares just the fields that the selectors below read from the staff. If one of them starts to
 * read another field, it must be compared here too, or a change to it would leave the old list in
 * place.
 */
const isSameStaff = (before: readonly Person[], after: readonly Person[]) =>
  before.length === after.length &&
  before.every((person, index) => {
    const other = after[index];
    return (
      person === other ||
      (person.people_id === other?.people_id &&
        person.account_id === other.account_id &&
        person.department_id === other.department_id)
    );
  });

/** Active people as far as managing them goes; all other changes leave the list as it is. */
const selectStaff = createSelector(
  [getPeopleListRaw],
  (people) => people.filter(({ active }) => active),
  { memoizeOptions: { resultEqualityCheck: isSameStaff } },
);

/** The active people that each account manages, those whom it manages directly first. */
export const getManagedPeopleIdByAccountId = createSelector(
  [getAccounts, selectStaff, getParentDepartments, getSubdepartments],
  (accounts, staff, parentDepartments, subdepartments) => {
    const people = new Map(staff.map((person) => [person.people_id, person]));
    const peopleByDepartment = groupByDepartment(staff, parentDepartments);
    const managed: IdLists = {};
    for (const account of Object.values(accounts)) {
      const group = account.management_group;
      if (!group) continue;
      const candidates = [
        ...group.people.map((id) => people.get(id)),
        ...withSubdepartments(group.departments, subdepartments).flatMap(
          (id) => peopleByDepartment[id] ?? [],
        ),
      ];
      // People named in the group come first among the candidates, and a Set keeps the first place
      // of each, so somebody who is also in a managed department stays among the direct ones.
      const ids = new Set<number>();
      for (const person of candidates) {
        // Ids of inactive people aren't in the map and arrive here as undefined.
        if (person && isActiveAndNotSelf(account, person)) ids.add(person.people_id);
      }
      if (ids.size > 0) managed[account.account_id] = [...ids];
    }
    return managed;
  },
);

/** Keeps its result for each list of accounts. */
export const selectPeopleManagedByAccounts = createSelector(
  [getManagedPeopleIdByAccountId, (_state, accountIds: readonly number[]) => accountIds],
  (managed, accountIds) => [...new Set(accountIds.flatMap((id) => managed[id] ?? []))],
);

export const getManagersByPeopleId = createSelector(
  [getManagedPeopleIdByAccountId],
  computeManagersByPeopleId,
);

/** For a person whom nobody manages directly, all managers. */
export const getDirectManagersByPeopleId = createSelector(
  [getManagersByPeopleId, getAccounts],
  (managersByPeople, accounts) => {
    const directPeople = new Map(
      Object.values(accounts).map(({ account_id, management_group }) => [
        account_id,
        new Set(management_group?.people),
      ]),
    );
    const directManagers: IdLists = {};
    for (const [key, managers] of Object.entries(managersByPeople)) {
      const person = Number(key);
      // With managers [5, 12] of whom only 12 names the person, [12] is left; if neither did, both
      // would stay.
      const direct = managers.filter((manager) => directPeople.get(manager)?.has(person));
      directManagers[person] = direct.length > 0 ? direct : managers;
    }
    return directManagers;
  },
);

export const getDepartmentManagersByPeopleId = createSelector(
  [getManagersByPeopleId, getAccounts, selectStaff, getSubdepartments],
  (managersByPeople, accounts, staff, subdepartments) => {
    const managedDepartments = new Map(
      Object.values(accounts).map(({ account_id, management_group }) => [
        account_id,
        new Set(withSubdepartments(management_group?.departments, subdepartments)),
      ]),
    );
    const departmentManagers: IdLists = {};
    for (const { people_id, department_id } of staff) {
      const managers = managersByPeople[people_id];
      // People without managers or without a department get no entry, whereas those whose managers
      // all manage them in person get an empty list.
      if (!managers || !department_id) continue;
      departmentManagers[people_id] = managers.filter((manager) =>
        managedDepartments.get(manager)?.has(department_id),
      );
    }
    return departmentManagers;
  },
);

/**
 * Turning the direct managers round again leaves a person out of the list of an account that
 * reaches them only through a department, as long as another account names them directly.
 */
export const getDirectManagedPeopleByAccountId = createSelector(
  [getDirectManagersByPeopleId],
  computeManagersByPeopleId,
);
