import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { LoggedTimeEntity } from '@/common/dunavo/types/entities';
import {
  type FakeReply,
  fakeFetch,
  type RecordedCall,
} from '@/common/lib/request/testing/fakeFetch';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import { logger } from '@/libs/logger/logger';
import type { LoggedTimeChange } from '../types/LoggedTimeChange';
import { persistLoggedTimeChanges } from './persistLoggedTimeChanges';

const DATE = '2024-03-13';
const REFERENCE = `ref-42.4.${DATE}`;

const change = (fields: Partial<LoggedTimeEntity> = {}): LoggedTimeChange => {
  const entity = {
    logged_time_id: REFERENCE,
    people_id: 4,
    project_id: 1,
    phase_id: 0,
    task_id: 42,
    task_name: 'Draw',
    billable: 1,
    date: DATE,
    reference_date: DATE,
    hours: 2,
    data_type: 'full',
    ...fields,
  } satisfies LoggedTimeEntity;
  return {
    type: 'loggedTime',
    id: entity.logged_time_id,
    entity,
    originalEntity: { ...entity, hours: 1 },
  };
};
const reference = (fields?: Partial<LoggedTimeEntity>) =>
  change({ isTaskReference: true, ...fields });
const stored = (fields?: Partial<LoggedTimeEntity>) => change({ logged_time_id: '7', ...fields });

let calls: RecordedCall[];
let answerTask: () => FakeReply;
let answerSave: () => FakeReply | Promise<FakeReply>;
let persist: (...changes: LoggedTimeChange[]) => ReturnType<typeof persistLoggedTimeChanges>;

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  answerTask = () => ({ status: 404, json: {} });
  answerSave = () => ({ json: [{ ...change().entity, logged_time_id: '8' }] });
  calls = fakeFetch(({ url }) => (url.includes('/tasks/') ? answerTask() : answerSave()));
  const { dispatch } = createSignedInStore({ currentUser: { account_id: 104 } });
  persist = (...changes) => persistLoggedTimeChanges({ reduxDispatch: dispatch }, changes);
});

const getSaves = () =>
  calls.flatMap(({ method, body }) => {
    if (!body) return [];
    const [entry] = [JSON.parse(String(body))].flat();
    return { method, ...entry };
  });

const DROPPED = { trigger: 'DRAG_ENTITY_STOP' } as const;

test.each([
  ['a suggestion', reference(), 'POST'],
  ['one from a side panel', { ...reference({ isSidebarItem: true }), ...DROPPED }, 'POST'],
  ['one without its mark', change(), 'POST'],
  ['a new entry', change({ logged_time_id: '' }), 'POST'],
  ['a dismissed suggestion', reference({ hours: 0 }), 'POST'],
  ['a deleted entry', stored({ hours: 0 }), 'PUT'],
])('%s', async (_, given, method) => {
  const isCreate = method === 'POST';
  await expect(persist(given)).resolves.toHaveLength(1);
  expect(given.isCreate).toBe(isCreate);
  const [save] = getSaves();
  const { hours } = given.entity;
  expect(save).toMatchObject({ method, hours, date: DATE, reference_date: DATE, task_id: 42 });
  expect(save.logged_time_id).toBe(isCreate ? undefined : '7');
});

const EXCERPT = 'n'.repeat(250);
const WHOLE = `${EXCERPT} and more`;

test.each([
  ['a suggestion gets the whole notes of its task', reference({ notes: EXCERPT }), WHOLE, WHOLE],
  ['shorter notes are whole', reference({ notes: 'n'.repeat(249) }), WHOLE, 'n'.repeat(249)],
  ['no notes', reference({ notes: null }), WHOLE, ''],
  ['an entry that began with its task’s notes', stored({ notes: EXCERPT }), WHOLE, WHOLE],
  ['an entry with as many letters of its own', stored({ notes: EXCERPT }), 'Other', EXCERPT],
  ['an entry whose task is gone', stored({ notes: EXCERPT }), undefined, EXCERPT],
])('notes: %s', async (_, given, taskNotes, sent) => {
  if (taskNotes) answerTask = () => ({ json: { task_id: 42, notes: taskNotes } });
  await persist(given);
  expect(getSaves()).toMatchObject([{ notes: sent }]);
});

test('a double press on a suggestion logs it once', async () => {
  const [first, second] = await Promise.all([persist(reference()), persist(reference())]);
  expect(second).toEqual(first);
  expect(getSaves()).toHaveLength(1);
});

test('a suggestion that is deleted while it is being logged ends up deleted', async () => {
  const logging = persist(reference());
  const deleting = [persist(reference({ hours: 0 })), persist(reference({ hours: 0 }))];
  await Promise.all([logging, ...deleting]);
  expect(getSaves()).toMatchObject([
    { method: 'POST', hours: 2 },
    { method: 'PUT', hours: 0, logged_time_id: '8' },
  ]);
  await persist(reference());
  expect(getSaves()).toHaveLength(3);
});

test('both presses hear of a refusal, and the next one is sent', async () => {
  answerSave = () => ({ status: 422, json: { message: 'Locked' } });
  const presses = await Promise.allSettled([persist(reference()), persist(reference())]);
  expect(presses.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(getSaves()).toHaveLength(1);
  answerSave = () => ({ json: [{ ...change().entity, logged_time_id: '8' }] });
  await expect(persist(reference())).resolves.toHaveLength(1);
});

test('entries put into another order log no suggestion', async () => {
  const changes = [stored({ priority: 10 }), reference(), stored({ logged_time_id: '9' })];
  await expect(persist(...changes)).resolves.toBeNull();
  expect(getSaves()).toMatchObject([{ logged_time_id: '7' }]);
  await expect(persist(stored({ priority: 0 }), reference())).resolves.toHaveLength(2);

  const movedToZero = stored({ priority: 0 });
  movedToZero.originalEntity = stored({ priority: -10 }).entity;
  await expect(persist(reference(), movedToZero)).resolves.toBeNull();
});

test('a suggestion that is put among the entries of another day is logged there', async () => {
  const moved = reference({ date: '2024-03-14' });
  moved.originalEntity = reference().entity;
  await expect(persist(moved, stored({ priority: 10 }))).resolves.toHaveLength(2);
  expect(getSaves()).toMatchObject([{ method: 'POST', date: '2024-03-14' }, { method: 'PUT' }]);
});

test('a suggestion that is dropped on its own day isn’t logged; what came along is saved', async () => {
  const dropped: LoggedTimeChange = { ...reference(), ...DROPPED };
  await expect(persist(dropped, stored())).resolves.toHaveLength(1);
  expect(getSaves()).toMatchObject([{ method: 'PUT' }]);
});

test('one after the other, until one fails', async () => {
  const refused = { message: 'Too many' };
  const answers = [{ json: [change().entity] }, { status: 422, json: refused }];
  answerSave = () => answers.shift() ?? expect.unreachable('sent after a failure');
  await expect(persist(stored(), stored(), stored())).rejects.toMatchObject(refused);
  expect(getSaves()).toHaveLength(2);
});
