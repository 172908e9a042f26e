/*
 * Joins raw people with their projects, one-off days, department, account and role, and adds
 * whether the user may edit them. selectEnrich turns the current state into a function that
 * enriches one person, and both the map and the single look-up run through it. They share one
 * cache of finished records, so a person keeps the same object while what went into it stays
 * deeply equal.
 */
import { deepEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Department } from '@/libs/types/department';
import type { EnrichedPerson, Person, PersonDepartment, PersonRole } from '@/libs/types/person';
import type { Role } from '@/libs/types/role';
import { filterAndKeyBy } from '../../lib/keyBy';
import { createRecordMapper } from '../../lib/records/createRecordMapper';
import { groupBy } from '../../lib/records/groupBy';
import { getRecords } from '../../lib/records/recordMap';
import { personEditable } from '../../lib/rights';
import { getUser } from '../currentUser/getUser';
import { getDepartments } from '../departments';
import { getOneOffDays } from '../oneOffs';
import { getRoles } from '../roles';
import {
  getProjectIdsForPerson,
  type ProjectIdsOfPerson,
  selectProjectIdsOfPerson,
} from './getProjectIdsForPerson';
import { getAccounts, getPeopleMapRaw } from './peopleSlice';

type WithDepartment = Pick<Person, 'department_id'> & { department?: PersonDepartment | null };

/**
 * Falls back to the department on the person's own record when the id is empty or not in the map.
 * With department_id 5 and an empty map, the result is that stored department, or null without
 * one.
 */
export const getDepartmentForPerson = (
  { department_id, department }: WithDepartment,
  departments: Record<number, Department>,
): PersonDepartment | null => {
  const known = department_id ? departments[department_id] : undefined;
  return department_id && known ? { department_id, name: known.name } : (department ?? null);
};

export const getRoleForPerson = (
  { role_id }: Pick<Person, 'role_id'>,
  roles: Record<number, Role>,
): PersonRole | null => {
  // Unlike a department, a role has no fallback: an id of 0, null or one not in the map gives
  // null.
  const role = role_id ? roles[role_id] : undefined;
  if (!role_id || !role) return null;
  return { role_id, name: role.name, default_hourly_rate: role.default_hourly_rate };
};

const selectOneOffsByPerson = createSelector([getOneOffDays], (oneOffs) =>
  groupBy(oneOffs, ({ people_id }) => people_id),
);

type Enrichment = { sources: unknown[]; user: MergedUser; enriched: EnrichedPerson };
/**
 * Keyed by the raw person object, so a person that the store replaces is enriched anew and the old
 * entry can be collected.
 */
const enrichments = new WeakMap<Person, Enrichment>();

/** Of the user only the right to edit the person goes into the record. */
const isUpToDate = (known: Enrichment, sources: unknown[], user: MergedUser): boolean => {
  // Compares by position, so the sources must keep one order; equal lists that were merely rebuilt
  // count as unchanged.
  if (!known.sources.every((source, index) => deepEqual(source, sources[index]))) return false;
  if (known.user === user) return true;
  if (known.enriched.canEdit !== personEditable(known.enriched, user)) return false;
  // Remembering the new user spares the next call with it the rights check.
  known.user = user;
  return true;
};

const selectEnrich = createSelector(
  [getUser, selectOneOffsByPerson, getDepartments, getAccounts, getRoles],
  (user, oneOffs, departments, accounts, roles) =>
    (person: Person, projectIds: ProjectIdsOfPerson | undefined): EnrichedPerson => {
      const { people_id, department_id, account_id, role_id } = person;
      const oneOffDays = oneOffs[people_id];
      const department = departments[department_id || 0];
      const account = accounts[account_id || 0];
      // What the record takes from beside the person. An input used below but not listed here
      // would leave an outdated record in use.
      const sources = [projectIds, oneOffDays, department, account, roles[role_id || 0]];
      const known = enrichments.get(person);
      if (known && isUpToDate(known, sources, user)) return known.enriched;

      // The fields after the spread win over the raw ones. Hours come from the second item of the
      // first history entry, if there is one. Spreading an account_id of 0 or null adds no account
      // key.
      const fields = {
        ...person,
        project_ids: projectIds?.project_ids ?? [],
        active_project_ids: projectIds?.active_project_ids ?? [],
        oneOffDays: oneOffDays ?? [],
        department: getDepartmentForPerson(person, departments),
        role: getRoleForPerson(person, roles),
        department_id: department_id || 0,
        work_days_hours: person.work_days_hours_history?.[0]?.[1] ?? person.work_days_hours,
        ...(account_id && { account }),
      };
      // The right is judged on the joined fields, so it comes last.
      const enriched = Object.assign(fields, { canEdit: personEditable(fields, user) });
      enrichments.set(person, { sources, user, enriched });
      return enriched;
    },
);

/** Everybody, with all that the store knows about them; whom no change concerns stays the same. */
export const getPeopleMap = createSelector(
  [selectEnrich, getPeopleMapRaw, getProjectIdsForPerson],
  createRecordMapper<Person, ProjectIdsOfPerson, EnrichedPerson>(),
);

/** The same record as in the map, without a look at anybody else. */
export const getPerson = (
  state: Parameters<typeof getPeopleMap>[0],
  id: number | null | undefined,
): EnrichedPerson | undefined => {
  const person = id ? getPeopleMapRaw(state)[id] : undefined;
  return person && selectEnrich(state)(person, selectProjectIdsOfPerson(state, person.people_id));
};

export const getPeople = createSelector([getPeopleMap], (people) => getRecords(people));

export const getPeopleByAccountId = createSelector([getPeople], (people) =>
  filterAndKeyBy(people, 'account_id', ({ account_id }) => Boolean(account_id)),
);

/** People without a role stand under the empty text. */
export const getPeopleByRoleId = createSelector([getPeople], (people) =>
  groupBy(people, ({ role_id }) => role_id || ''),
);
