/*
 * Tests how an edited person becomes a request, and then the whole save against a fake service and
 * a test store. The table calls `mapV3PersonToSave` directly, while the other two tests dispatch
 * `savePerson` and check the recorded requests, the store and the tracked events. The fake service
 * echoes the fields it was sent, so the saved person mirrors the request. Store, calls, events and
 * refusal are set anew before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Person, PersonType } from '@/libs/types/person';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { type EditedPerson, mapV3PersonToSave } from './mapV3PersonToSave';
import { savePerson } from './savePerson';

beforeAll(initializeTestConfig);

/**
 * Has no `people_id`, so saving it as it stands creates a person; the test of an update adds the
 * id.
 */
const PERSON: EditedPerson = {
  name: 'Ada',
  email: 'ada@example.com',
  people_type_id: PersonType.EMPLOYEE,
  employee_type: 1,
  active: 1,
};

// Each row gives a label, the edited fields and the part of the request they must lead to; further
// fields in the request are ignored. An emptied rate becomes null, whereas a rate of '0' has to
// survive as '0'.
test.each<[string, EditedPerson, object]>([
  ['a name of emoji only', { name: '👩🏽‍🚀 ❤️' }, { name: '* New Person' }],
  ['quotes and dashes in a name', { name: 'Siân O’Neill–Ray 🎉' }, { name: 'Siân O’Neill–Ray' }],
  ['an amount as typed', { default_hourly_rate: '1,250.5' }, { default_hourly_rate: '1250.5' }],
  ['an emptied rate', { default_hourly_rate: '' }, { default_hourly_rate: null }],
  ['a rate of nothing', { default_hourly_rate: '0' }, { default_hourly_rate: '0' }],
  ['no word of the region', {}, { region_id: undefined }],
  ['no region', { region_id: 0 }, { region_id: null }],
  [
    'a department filter that is off',
    { account: { account_type: 4, department_filter: [3] } },
    { access_rights: 4, department_filter: [] },
  ],
  [
    'a department filter that is on',
    { account: { department_filter_set: true, department_filter: [3] } },
    { access_rights: 0, department_filter: [3] },
  ],
  ['a tag without a name', { tags: [{ label: 'x', type: 2 }] }, { tags: [{ name: 'x', type: 2 }] }],
])('the request for %s', (_case, person, expected) => {
  // The field may hold the name of a department still to be created, which `savePerson` turns into
  // an id before mapping. It is taken off here because the mapper is called without that step.
  const { department_id, ...fields } = person;
  expect(mapV3PersonToSave(fields)).toMatchObject(expected);
});

let store: TestStore;
let calls: RecordedCall[];
let refused: string | undefined;

const answer = ({ method, url, body }: RecordedCall): FakeReply => {
  // Checked first and read at each call, so a test can refuse a request and later let the same one
  // through.
  if (refused && url.includes(refused)) return { status: 422, json: { message: 'No' } };
  if (url.includes('/accounts/')) return { json: { account_id: 12, name: 'Ada' } };
  const { department, ...fields } = JSON.parse(String(body));
  // The id of a new person comes back as text, which makes the expected number 50 prove the
  // conversion.
  const people_id = method === 'POST' ? '50' : 4;
  return { json: { people_id, account_id: 12, ...fields, department } };
};

/**
 * Leaves out the requests for accounts and cuts each address down to what follows `/v3/`, so that
 * a creation reads 'POST people'.
 */
const peopleCalls = () =>
  calls
    .filter(({ url }) => url.includes('/people'))
    .map(({ method, url, body }) => ({
      call: `${method} ${url.replace(/^.*\/v3\//, '')}`,
      body: JSON.parse(String(body)),
    }));

const events: { eventName?: string; eventData?: object }[] = [];
const tracked = () => events.map(({ eventName, eventData }) => [eventName, eventData]);

beforeEach(() => {
  refused = undefined;
  calls = fakeFetch(answer);
  // Emptied in place, because `tracked` and the stubbed `dataLayer` share this one array.
  events.length = 0;
  vi.stubGlobal('dataLayer', events);
  // The starting point for the update: department 3, which has a parent, and a rate of '50'.
  const stored = { people_id: 4, name: 'Old', department_id: 3, default_hourly_rate: '50' };
  store = createSignedInStore({
    people: { people: { 4: stored as Person }, loadState: 'LOADED' },
    departments: {
      departments: { 3: { id: 3, name: 'Web', parent_id: 1 }, 5: { id: 5, name: 'Design' } },
    },
  });
});

test('a new person joins projects in requests of at most 35', async () => {
  const add = Array.from({ length: 80 }, (_each, index) => index + 1);
  expect(await store.dispatch(savePerson(PERSON, { add, del: [90] }))).toBe(50);

  const [created, ...memberships] = peopleCalls();
  expect(created?.call).toBe('POST people');
  // The projects follow in requests of their own, once the answer has given the new person's id.
  expect(created?.body).not.toHaveProperty('projects');
  expect(memberships.map(({ call }) => call)).toEqual(Array(4).fill('PUT people/50'));
  // Gives the size of a chunk of additions, but the ids themselves for a removal.
  const sizes = memberships.map(({ body: { projects } }) => projects.add?.length ?? projects.del);
  // 80 additions make chunks of 35, 35 and 10, and the one removal makes the fourth request.
  expect(sizes).toEqual([35, 35, 10, [90]]);

  const { people, accounts } = store.getState();
  expect(people.people[50]).toMatchObject({ people_id: 50, name: 'Ada', account_id: 12 });
  expect(accounts.accounts[12]?.name).toBe('Ada');
  expect(tracked()).toEqual([
    ['Person added', { type: 'Employee', emailSet: true, accessSet: true, viewAccessCount: null }],
  ]);
});

test('a move between departments and a new rate are reported once the service agreed', async () => {
  const moved = { ...PERSON, people_id: 4, department_id: 5, default_hourly_rate: '60' };
  // Refuses the save of person 4, which must then leave both the events and the store untouched.
  refused = 'people/4';
  await expect(store.dispatch(savePerson(moved))).rejects.toThrow('No');
  expect(tracked()).toEqual([]);
  expect(store.getState().people.people[4]?.name).toBe('Old');

  refused = undefined;
  expect(await store.dispatch(savePerson(moved, { add: [], del: [] }))).toBe(4);
  // One refused and one accepted save; the empty project lists add no request.
  expect(peopleCalls().map(({ call }) => call)).toEqual(['PUT people/4', 'PUT people/4']);
  // The order counts here. Department 5 has no parent and department 3 has one, hence false and
  // then true.
  expect(tracked()).toEqual([
    ['person-assigned-to-department', { subDepartment: false }],
    ['person-removed-from-department', { subDepartment: true }],
    ['Person updated', expect.anything()],
    [
      'Set hourly rate',
      { from_rate: '50', to_rate: '60', scope: 'person', page: 'person modal', person_id: 4 },
    ],
  ]);
  expect(store.getState().people.people[4]).toMatchObject({ name: 'Ada', department_id: 5 });
});
