import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import type { Account } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { fakeUploads } from '../../lib/request/testing/fakeUploads';
import { APP_HOST, initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { listCalls } from '../../lib/request/testing/listCalls';
import { tokenFor } from '../../lib/request/testing/tokens';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { removeAvatar, uploadAvatar } from './avatar';
import { bulkDeletePeople, bulkUpdatePeople } from './bulkPeople';
import { ensureOnlyOneDirectManager } from './directManagers';
import { ensurePeopleLoaded } from './ensurePeopleLoaded';
import { deletePerson, fetchPersonFullNotes } from './people';
import { addPeopleToProject, updatePersonProjects } from './personProjects';

beforeAll(initializeTestConfig);

let store: TestStore;
let calls: RecordedCall[];
let reply: FakeReply;

const person = (people_id: number, rest: Partial<Person> = {}) =>
  ({ people_id, name: `Person ${people_id}`, tags: [], active: true, ...rest }) as Person;

const account = (account_id: number, people: number[]) =>
  ({ account_id, name: '', management_group: { people, departments: [9] } }) as Account;

const startWith = (
  people: Person[],
  { accounts = [], projects = [] }: { accounts?: Account[]; projects?: Partial<Project>[] } = {},
) => {
  store = createSignedInStore({
    people: {
      people: Object.fromEntries(people.map((each) => [each.people_id, each])),
      loadState: 'LOADED',
    },
    accounts: {
      accounts: Object.fromEntries(accounts.map((each) => [each.account_id, each])),
    },
    projects: {
      projects: Object.fromEntries(
        projects.map((each) => [each.project_id, { people_ids: [], ...each } as Project]),
      ),
    },
  });
};

const sent = () => listCalls(calls);
const storedPeople = () => Object.keys(store.getState().people.people).map(Number);

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  reply = {};
  calls = fakeFetch(() => reply);
  startWith([person(1), person(2), person(3)]);
});

describe('loading', () => {
  const loadState = () => store.getState().people.loadState;

  test('sends nothing for a loaded slice or while a load runs', async () => {
    reply = { json: [person(5)] };
    await store.dispatch(ensurePeopleLoaded());
    expect(calls).toHaveLength(0);
    await Promise.all([
      store.dispatch(ensurePeopleLoaded(true)),
      store.dispatch(ensurePeopleLoaded(true)),
    ]);
    expect(sent()).toEqual([['GET people/all?lean=1&expand=managers']]);
    expect([storedPeople(), loadState()]).toEqual([[5], 'LOADED']);
  });

  test.each([[null], [[]], [{}]])('takes %j for a company without people', async (json) => {
    reply = { json };
    await store.dispatch(ensurePeopleLoaded(true));
    expect([storedPeople(), loadState()]).toEqual([[], 'LOADED']);
  });

  test.each<[string, FakeReply]>([
    ['a refusal', { status: 500, json: { message: 'Later' } }],
    ['a page in place of the list', { text: '<html></html>' }],
  ])('keeps the known people after %s', async (_case, failure) => {
    reply = failure;
    await store.dispatch(ensurePeopleLoaded(true));
    expect([storedPeople(), loadState()]).toEqual([[1, 2, 3], 'LOAD_FAILED']);
  });

  test('takes only the notes of a person that is read whole', async () => {
    reply = { json: { people_id: 1, name: 'Other', notes: 'Left-handed' } };
    await store.dispatch(fetchPersonFullNotes(1)).promise;
    expect(store.getState().people.people[1]).toMatchObject({
      name: 'Person 1',
      notes: 'Left-handed',
    });
  });
});

describe('deleting', () => {
  test('one person, or one in a bulk, is a call of its own', async () => {
    reply = { status: 204 };
    await store.dispatch(deletePerson('2'));
    await store.dispatch(bulkDeletePeople([3]));
    expect(sent()).toEqual([['DELETE people/2'], ['DELETE people/3']]);
    expect(storedPeople()).toEqual([1]);
  });

  test('many go in one call, and stay when the service refuses', async () => {
    reply = { status: 500, json: { message: 'No' } };
    await expect(store.dispatch(bulkDeletePeople([1, 2]))).rejects.toThrow('No');
    expect(storedPeople()).toEqual([1, 2, 3]);
    reply = { json: {} };
    await store.dispatch(bulkDeletePeople([1, 2]));
    expect(sent().at(-1)).toEqual(['POST people/bulk-delete', [1, 2]]);
    expect(storedPeople()).toEqual([3]);
  });
});

test('a bulk change takes the kinds of placeholder from the answer', async () => {
  const kinds = [1, 0, 1].map((kind, index) => ({
    people_id: index + 1,
    new_role_placeholder: kind,
  }));
  reply = { json: { people_ids: [1, 2, 3], fields: { new_role_placeholder: kinds } } };
  await store.dispatch(bulkUpdatePeople([1, 2, 3, 99], { people_type_id: 3 }));
  expect(sent()).toEqual([
    ['POST people/bulk-update', { people_ids: [1, 2, 3, 99], fields: { people_type_id: 3 } }],
  ]);
  expect(Object.values(store.getState().people.people)).toMatchObject(
    kinds.map((kind) => ({ ...kind, people_type_id: 3 })),
  );
  await expect(store.dispatch(bulkUpdatePeople([1], {}))).rejects.toMatchObject({
    message: 'No changes made.',
  });
});

test('a saved manager takes its people from all other direct managers at once', () => {
  const saved = account(12, [1, 2]);
  startWith([person(1), person(2), person(3)], {
    accounts: [account(5, [1, 2, 3]), saved, account(13, [3])],
  });
  ensureOnlyOneDirectManager(saved, store.dispatch, store.getState);
  const { accounts } = store.getState().accounts;
  expect(accounts[5]?.management_group).toEqual({ people: [3], departments: [9] });
  expect(accounts[12]?.management_group?.people).toEqual([1, 2]);
  expect(accounts[13]?.management_group?.people).toEqual([3]);
});

test('joining and leaving projects are requests of their own', async () => {
  startWith([person(1)], { projects: [{ project_id: 7, active: false }] });
  await store.dispatch(updatePersonProjects(1, { add: [], del: [] }));
  reply = { json: {} };
  await store.dispatch(updatePersonProjects(1, { add: [8], del: [7, 9] }));
  const query = '?expand=project_team,project_dates';
  expect(sent()).toEqual([
    [`PATCH projects/8${query}`, { project_team: { add: [{ people_id: 1 }] } }],
    [`PATCH projects/7${query}`, { project_team: { del: [1] }, active: 0 }],
    [`PATCH projects/9${query}`, { project_team: { del: [1] } }],
  ]);
});

test('only people who are new to a project are added', async () => {
  startWith([person(1), person(2)], { projects: [{ project_id: 7, people_ids: [1] }] });
  await store.dispatch(addPeopleToProject([1], 7));
  expect(calls).toHaveLength(0);
  reply = { json: { project_id: 7, name: 'Pier', active: 1 } };
  await store.dispatch(addPeopleToProject([1, 2], 7));
  expect(sent()[0]?.[1]).toEqual({ project_team: { add: [{ people_id: 2 }] } });
  expect(store.getState().projects.projects[7]?.people_ids).toEqual([1, 2]);
});

describe('an avatar', () => {
  const file = new Blob(['picture']);
  const avatars = () => {
    const { accounts, people, currentUser } = store.getState();
    return [accounts.accounts[12]?.avatar, people.people[1]?.avatar_file, currentUser.avatar_file];
  };

  test("goes to the service's host with the person's own account", async () => {
    startWith([person(1, { account_id: 12 })], { accounts: [account(12, [])] });
    const uploads = fakeUploads();
    await store.dispatch(uploadAvatar({ personId: 1, accountId: 99 }, file));
    const query = 'people_id=1&account_id=12&avatar_type=undefined';
    expect(uploads).toMatchObject([
      {
        request: `POST ${APP_HOST}/svc/api3/v3/avatars?${query}`,
        headers: { Authorization: `Bearer ${tokenFor(3)}`, 'X-Token-Type': 'JWT' },
      },
    ]);
    const [ofAccount, ofPerson, ofUser] = avatars();
    expect(ofAccount).toMatch(/^a\.png\?\d+$/);
    expect([ofPerson, ofUser]).toEqual([ofAccount, undefined]);
  });

  test('of the user without a person reaches the user', async () => {
    const uploads = fakeUploads();
    await store.dispatch(uploadAvatar({ accountId: 12, myInfo: true }, file));
    expect(uploads[0]?.request).toMatch(/\?people_id=null&account_id=12&avatar_type=myinfo$/);
    expect(avatars()[2]).toMatch(/^a\.png\?/);
  });

  test('is gone everywhere once the service removed it', async () => {
    startWith([person(1, { account_id: 12, avatar_file: 'a.png' })], {
      accounts: [account(12, [])],
    });
    reply = { json: { filename: '' } };
    await store.dispatch(removeAvatar({ personId: 1 }));
    expect(sent()).toEqual([
      ['DELETE avatars', { people_id: 1, account_id: 12, avatar_type: null }],
    ]);
    expect(avatars()).toEqual(['', '', undefined]);
  });
});
