import { expect, test } from 'vitest';
import { PersonType } from '@/libs/types/person';
import { sortByDateAndName, sortByName, sortByOffsetAndName } from './itemSort';
import { keyBy } from './keyBy';
import { sortPeople, sortPeopleCustom, sortProjects } from './sort';

const { EMPLOYEE, PLACEHOLDER } = PersonType;

const people = [
  { people_id: 1, name: 'Aaron', job_title: null, people_type_id: PLACEHOLDER },
  { people_id: 2, name: 'Zoe', job_title: 'Tester', people_type_id: EMPLOYEE },
  { people_id: 3, name: 'émile', job_title: 'Designer', people_type_id: EMPLOYEE },
  { people_id: 4, name: 'Fay', job_title: '', people_type_id: EMPLOYEE },
];
const availabilities = { 2: 10, 3: 30, 4: 10 };

test.each([
  [{ type: 'name', dir: 'asc' }, [3, 4, 2, 1]],
  [{ type: 'name', dir: 'desc' }, [2, 4, 3, 1]],
  [{ type: 'job_title', dir: 'asc' }, [3, 2, 4, 1]],
  [{ type: 'job_title', dir: 'desc' }, [4, 1, 2, 3]],
  [{ type: 'avail', dir: 'asc', availabilities }, [2, 4, 3, 1]],
  [{ type: 'avail', dir: 'desc', availabilities }, [3, 2, 4, 1]],
])('people by %o', (sorter, ids) => {
  expect(people.toSorted(sortPeople(sorter)).map((person) => person.people_id)).toEqual(ids);
});

test('a manual order decides by the first field that both records have', () => {
  const rows = [
    { name: 'Cy', projectOrder: { 7: 2 } },
    { name: 'Bo', projectOrder: {} },
    { name: 'Al', projectOrder: { 7: 2 }, isNew: true },
    { name: 'Di', projectOrder: { 7: 1 } },
  ];
  const compare = sortPeopleCustom(['projectOrder.7', 'isNew', 'name']);
  const [cy, bo, al, di] = rows as [object, object, object, object];
  expect(compare(di, cy)).toBeLessThan(0);
  expect(compare(al, cy)).toBeLessThan(0);
  expect(compare(bo, di)).toBeLessThan(0);
  expect(compare(cy, cy)).toBe(0);
  expect(sortPeopleCustom(['first'])({ first: true }, { first: false })).toBeLessThan(0);
});

const projects = () => [
  { project_id: 1, project_name: 'z', client_name: 'ab' },
  { project_id: 2, project_name: 'A', client_name: 'abc' },
  { project_id: 3, project_name: 'm', client_name: 'No Client' },
];
const dates = { 1: { start_date: '2024-03-01' }, 2: { start_date: '2024-01-01' }, 3: {} };

test.each([
  ['asc', 'start_date', [2, 1, 3]],
  ['desc', 'start_date', [3, 1, 2]],
  ['asc', 'client_name', [2, 1, 3]],
  ['desc', 'project_name', [1, 3, 2]],
])('projects %s by %s', (dir, type, ids) => {
  const list = projects();
  expect(sortProjects(list, dir, type, dates)).toBe(list);
  expect(list.map((project) => project.project_id)).toEqual(ids);
});

test('lists are sorted as copies, by the lower-cased name, equal ones in their order', () => {
  const list = [
    { name: 'beta', date: '2024-01-02', parent_offset: 2 },
    { name: 'Alpha', date: '2024-01-02', parent_offset: 10 },
    { name: 'alpha', date: '2024-01-01', parent_offset: 2 },
  ];
  const [beta, Alpha, alpha] = list;
  expect(sortByName(list, 'name')).toEqual([Alpha, alpha, beta]);
  expect(sortByDateAndName(list, 'date', 'name')).toEqual([alpha, Alpha, beta]);
  expect(sortByOffsetAndName(list, 'name')).toEqual([alpha, beta, Alpha]);
  expect(list[0]).toBe(beta);
  expect(sortByName(undefined, 'name')).toEqual([]);
  expect(sortByOffsetAndName(list, undefined)).toEqual([]);
});

test('a keyed map holds the later of two records, and nothing that wasn’t stored', () => {
  const later = { id: 5, name: 'later' };
  const map = keyBy([{ id: 5, name: 'earlier' }, later], 'id');
  expect(map['5']).toBe(later);
  expect(map.toString).toBeUndefined();
});
