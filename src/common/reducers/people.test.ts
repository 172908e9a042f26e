/*
 * Checks the people reducer together with sanitizeFetchedPerson, since the reducer's merges depend
 * on the shape that the sanitizer gives. The first cases look at the sanitizer alone, the next at
 * what survives a merge of its output, and the rest at bulk changes, deletions, loads and actions
 * of departments, roles and settings. Many expectations compare by reference, because a person
 * that didn't change must stay the same object, and so must the state when nobody changed.
 */
import { expect, test } from 'vitest';
import { TAG_TYPE } from '@/libs/constants/tags';
import { type Person, PersonType, type RawPerson } from '@/libs/types/person';
import type { PeopleAction } from '../actions/people/actionRecords';
import { sanitizeFetchedPerson } from '../lib/people/sanitizeFetchedPerson';
import type { PeopleState } from '../state/people';
import people, { DEFAULT_STATE } from './people';

const rawPerson = (rest: Partial<RawPerson> = {}): RawPerson => ({
  people_id: 1,
  name: 'Ada',
  job_title: 'Designer',
  people_type_id: PersonType.EMPLOYEE,
  employee_type: 1,
  active: 1,
  start_date: null,
  end_date: null,
  ...rest,
});

const design = { name: 'design', type: TAG_TYPE.PEOPLE };

/**
 * Stored people go through the sanitizer just like incoming ones. With raw records here, a
 * comparison of equal people could fail on the shape alone.
 */
const stateOf = (...persons: Partial<RawPerson>[]): PeopleState => ({
  loadState: 'LOADED',
  people: Object.fromEntries(
    persons.map((person) => {
      const stored = sanitizeFetchedPerson(rawPerson(person));
      return [stored.people_id, stored];
    }),
  ),
});

const WEEK = [0, 8, 8, 8, 8, 8, 0];
const SHORT_WEEK = [0, 4, 4, 4, 4, 4, 0];

// Only the listed fields are compared. An expected undefined still asks for the key to be there,
// and that matters to the reducer: a key with undefined overwrites the stored value in a spread,
// while an absent key leaves it alone.
test.each<[string, Partial<RawPerson>, Partial<Person>]>([
  ['hours as text', { work_days_hours: JSON.stringify(WEEK) }, { work_days_hours: WEEK }],
  [
    'a history takes the place of the hours, newest first',
    {
      work_days_hours: WEEK,
      work_days_hours_history: { '2023-06-01': WEEK, '2024-01-01': SHORT_WEEK },
    },
    {
      work_days_hours: undefined,
      work_days_hours_history: [
        ['2024-01-01', SHORT_WEEK],
        ['2023-06-01', WEEK],
      ],
    },
  ],
  [
    'a list of history stays as it is',
    { work_days_hours_history: [['2024-01-01', WEEK]] },
    { work_days_hours_history: [['2024-01-01', WEEK]] },
  ],
  [
    'an empty history takes no hours away',
    { work_days_hours: WEEK, work_days_hours_history: {} },
    { work_days_hours: WEEK },
  ],
  ['a department', { department: { department_id: 3, name: 'Web' } }, { department_id: 3 }],
  ['no department', { department: null, department_id: 3 }, { department_id: null }],
  ['a department id alone', { department_id: 3 }, { department_id: 3 }],
  ['texts for numbers', { account_id: '12', name: 7 }, { account_id: 12, name: '7' }],
  ['no tags', { tags: null }, { tags: [] }],
  ['a role', { role_id: 4 }, { role: { role_id: 4 } }],
])('a person from the service: %s', (_case, raw, expected) => {
  expect(sanitizeFetchedPerson(rawPerson(raw))).toMatchObject(expected);
});

// The raw person lacks these three fields, and the sanitizer must not add them as undefined or
// null. If it did, the spread in the reducer would wipe the stored values.
test('a field that the service left out survives the merge', () => {
  const state = stateOf({ account_id: 12, department_id: 3, work_days_hours: WEEK });
  const person = sanitizeFetchedPerson(rawPerson({ name: 'Ada L.' }));
  expect(people(state, { type: 'people/UPDATED', person }).people[1]).toMatchObject({
    name: 'Ada L.',
    account_id: 12,
    department_id: 3,
    work_days_hours: WEEK,
  });
});

// The counterpart of the case above: null is an answer, not a gap. It has to reach the reducer as
// a present key, or the old history would outlive the new hours.
test('a history that the service took away gives way to the hours', () => {
  const state = stateOf({ work_days_hours_history: { '2024-01-01': WEEK } });
  const person = sanitizeFetchedPerson(
    rawPerson({ work_days_hours: SHORT_WEEK, work_days_hours_history: null }),
  );
  expect(people(state, { type: 'people/UPDATED', person }).people[1]).toMatchObject({
    work_days_hours: SHORT_WEEK,
    work_days_hours_history: undefined,
  });
});

test('only what changes gets a new record', () => {
  const state = stateOf({}, { people_id: 2 });
  const renamed = people(state, {
    type: 'people/UPDATED',
    person: { people_id: 2, name: 'Grace' },
  });
  expect(renamed.people[2]?.name).toBe('Grace');
  expect(renamed.people[1]).toBe(state.people[1]);
  // The trip through JSON makes new objects with equal content. Person 1 keeping its record
  // therefore shows that a reload compares contents, not references. The reload starts from the
  // state before the rename, so person 2 does change.
  const reloaded = people(state, {
    type: 'people/LOAD_FINISH',
    people: JSON.parse(JSON.stringify(renamed.people)),
  });
  expect(reloaded.people[1]).toBe(state.people[1]);
  expect(reloaded.people[2]?.name).toBe('Grace');
});

// Each action misses for its own reason: a value that is held already, an unknown id, a missing
// payload, or a field such as access that isn't stored on the person. The bulk change that adds
// 'design' builds a new tag list, but one with equal content.
test.each<PeopleAction | Parameters<typeof people>[1]>([
  { type: 'people/UPDATED', person: { people_id: 1, name: 'Ada' } },
  { type: 'people/IMPORTED' },
  { type: 'people/DELETED', person: { people_id: 0 } },
  { type: 'people/BULK_DELETED', ids: [99] },
  { type: 'people/BULK_UPDATED', people: [{ people_id: 99 }], fields: { active: 0 } },
  {
    type: 'people/BULK_UPDATED',
    people: [{ people_id: 1 }],
    fields: { access: { account_type_id: 2, department_filter: [] } },
  },
  {
    type: 'people/BULK_UPDATED',
    people: [{ people_id: 1 }],
    fields: { tags: { add: ['design'] } },
  },
  { type: 'person/UPDATE_AUTO_EMAIL', personId: 1 },
  { type: 'settings/UPDATE_AUTO_EMAIL', auto_email: 1 },
  { type: 'DELETE_DEPARTMENT_SUCCESS', id: 99 },
  { type: 'UPDATE_ROLE_SUCCESS', payload: { id: 9, name: 'Chief', default_hourly_rate: null } },
])('$type that changes nobody gives the same state', (action) => {
  // The person sits just outside the conditions: auto_email -2 isn't above the limit of -2,
  // department 3 isn't 99, and without a role_id it can't match role 9.
  const state = stateOf({ tags: [design], auto_email: -2, department_id: 3 });
  expect(people(state, action)).toBe(state);
});

test('a bulk change replaces fields, and tags by name', () => {
  const state = stateOf({ tags: [design, { ...design, name: 'remote' }] }, { people_id: 2 });
  // The same name is in both lists. Removal goes first, so design and remote become remote alone,
  // and then design is added at the end as a new tag with a label.
  const fields = { active: false, tags: { add: ['design'], del: ['design'] } };
  const next = people(state, { type: 'people/BULK_UPDATED', people: [{ people_id: 1 }], fields });
  expect(next.people[1]).toMatchObject({
    active: false,
    tags: [{ name: 'remote' }, { name: 'design', label: 'design', type: 2 }],
  });
  expect(next.people[2]).toBe(state.people[2]);
});

test('people are deleted by number and by text', () => {
  const state = stateOf({ people_id: 12 }, { people_id: 13 }, { people_id: 14 });
  // The text '12' has to become a number before the lookup. Person 14 is in neither form in the
  // list and stays.
  const next = people(state, { type: 'people/BULK_DELETED', ids: ['12', 13] });
  expect(Object.keys(next.people)).toEqual(['14']);
});

test('a failed first load leaves nobody, a failed reload everybody', () => {
  const state = stateOf({});
  expect(people(state, { type: 'people/LOAD_FAILED' }).people).toEqual({});
  // keepPeople is what tells a reload from a first load; the load state is LOAD_FAILED either way.
  const reloaded = people(state, { type: 'people/LOAD_FAILED', keepPeople: true });
  expect(reloaded).toEqual({ people: state.people, loadState: 'LOAD_FAILED' });
});

test('people follow their department, their role and the setting for mails', () => {
  const state = stateOf(
    { department_id: 3, role_id: 4, auto_email: 0 },
    { people_id: 2, department_id: 5, auto_email: -2 },
  );
  const role = { id: 4, name: 'Lead', default_hourly_rate: '90' };
  // The actions run one after another on the same state. Person 1 matches all three: department 3,
  // role 4 and an auto_email of 0, which is above -2. Person 2 matches none and must come through
  // as the same object.
  const next = [
    { type: 'DELETE_DEPARTMENT_SUCCESS', id: 3 } as const,
    { type: 'UPDATE_ROLE_SUCCESS', payload: role } as const,
    { type: 'settings/UPDATE_AUTO_EMAIL', auto_email: 1 } as const,
  ].reduce(people, state);
  // The key itself must be gone; a department_id of undefined would still count as a property.
  expect(next.people[1]).not.toHaveProperty('department_id');
  expect(next.people[1]).toMatchObject({
    job_title: 'Lead',
    role: { role_id: 4, name: 'Lead', default_hourly_rate: '90' },
    auto_email: 1,
  });
  expect(next.people[2]).toBe(state.people[2]);
});

test('leaving the settings has the people loaded again', () => {
  const state = stateOf({});
  // Only the load state goes back. The people stay in place until the next load brings its answer.
  const next = people(state, { type: 'app/UNMOUNT_SETTINGS_v2' });
  expect(next).toEqual({ people: state.people, loadState: 'UNLOADED' });
  expect(people(undefined, { type: 'people/LOAD_START' }).people).toBe(DEFAULT_STATE.people);
});
