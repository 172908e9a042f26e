/*
 * Turns the value of a filter into the ids of the people it stands for. Names, tags and job titles
 * are looked up in indexes that are kept for each version of the records, while types, managers
 * and departments are compared record by record on each call.
 */
import type { Department } from '@/libs/types/department';
import type { Person } from '@/libs/types/person';
import { uniteIds } from '../../../../helpers/uniteIds';
import { matchPersonByType } from '../matchStatus';
import { matchString } from '../matchString';
import { collectIds, type Extractor } from './collectIds';
import { createNameIndex } from './createNameIndex';

/** Stands for the lack of a department, a job title, a project or a role. */
export const NONE = 'none';

const getId = ({ people_id }: Person) => people_id;
const findByName = createNameIndex(({ name }: Person) => [name], getId);
const findByTag = createNameIndex(({ tags }: Person) => tags.map(({ name }) => name), getId);
const findByJobTitle = createNameIndex(({ job_title }: Person) => [job_title], getId);

export const getPeopleIdsByName: Extractor = ({ people }, value, partial) =>
  findByName(people, value, partial);

export const getPeopleIdsByTag: Extractor = ({ people }, value, partial) =>
  findByTag(people, value, partial);

export const getPeopleIdsByJobTitle: Extractor = ({ people }, value, partial) => {
  const titled = findByJobTitle(people, value, partial);
  // People without a job title join those whose title itself fits the value.
  return value === NONE ? new Set([...titled, ...findByJobTitle(people, '', false)]) : titled;
};

export const getPeopleIdsByType: Extractor = ({ people }, value) =>
  collectIds(people, 'people_id', (person) => matchPersonByType(person, value));

/** The people whom an account of the name manages. */
export const getPeopleIdsByManager: Extractor = ({ accounts, search }, value, partial) => {
  const { accountManagedPeople, accurateNameByAccountId } = search;
  // Accounts that manage nobody are skipped, and the name compared comes from
  // accurateNameByAccountId, not from the account.
  const managers = collectIds(
    accounts,
    'account_id',
    ({ account_id }) =>
      account_id in accountManagedPeople &&
      matchString(accurateNameByAccountId[account_id], value, partial),
  );
  return uniteIds(managers, (id) => accountManagedPeople[id]);
};

/** The departments of the name and all that lie below them. */
export const getDeparmentsIdsByName: Extractor = ({ departments = {} }, value, partial) => {
  // These are not ids of departments but the forms that a lack of one takes. With null turned into
  // undefined below, people with null, undefined or 0 are all found.
  if (value === NONE) return new Set([undefined, 0]);
  // Climbs from a department to its parents until a name fits. The departments passed on the way
  // are kept in the path, and a parent already in it ends the climb: with 1 below 2 and 2 below 1,
  // the climb from 1 tries 1, then 2, and stops.
  const isMatch = (department: Department, below: readonly Department[] = []): boolean => {
    if (matchString(department.name, value, partial)) return true;
    const parent = department.parent_id ? departments[department.parent_id] : undefined;
    const path = [...below, department];
    return parent !== undefined && !path.includes(parent) && isMatch(parent, path);
  };
  return collectIds(departments, 'id', (department) => isMatch(department));
};

export const getPeopleIdsByDepartment: Extractor = (context, value, partial) => {
  const departments = getDeparmentsIdsByName(context, value, partial);
  return collectIds(context.people, 'people_id', ({ department_id }) =>
    departments.has(department_id ?? undefined),
  );
};

export const getPeopleIdsOfUser: Extractor = ({ user: { people_id } }) =>
  new Set(people_id ? [people_id] : []);
