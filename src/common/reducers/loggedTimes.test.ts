/*
 * Exercises the logged time reducer on its three kinds of stored rows: full entries, search rows
 * and the placeholders that deletions leave. The first tests cover merging and identity, the table
 * covers deletions and changes that arrive through projects, phases and tasks, and the last ones
 * cover search results and sums per day. Many checks use toBe, because an untouched entry has to
 * remain the same object.
 */
import { expect, test } from 'vitest';
import type { RawLoggedTime, StoredLoggedTime } from '@/libs/types/loggedTime';
import {
  LOGGED_TIME_BULK_CREATED_UNDO,
  LOGGED_TIME_CREATED,
  LOGGED_TIME_DELETED,
  LOGGED_TIME_HOURS_LOAD_FINISH,
  LOGGED_TIME_LOAD_FINISH,
  LOGGED_TIME_UPDATED,
} from '../actions/loggedTimes/actionTypes';
import { PHASES_DELETED } from '../actions/phases/actionTypes';
import { PROJECTS_BULK_DELETED, PROJECTS_DELETED } from '../actions/projects/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import {
  DELETE_TASK_META_SUCCESS,
  DELETE_TASK_SUCCESS,
  MERGE_TASK_META_SUCCESS,
  REPLACE_TASK_SUCCESS,
  UPDATE_TASK_META_SUCCESS,
} from '../actions/tasks/actionTypes';
import loggedTimes, { DEFAULT_STATE } from './loggedTimes';

type Action = Parameters<typeof loggedTimes>[1];

/**
 * The defaults link the entry to project 1, phase 12, task '42' and task name 7, which the actions
 * in the table below aim at.
 */
const raw = (logged_time_id: string, rest: Partial<RawLoggedTime> = {}): RawLoggedTime => ({
  logged_time_id,
  people_id: 4,
  project_id: 1,
  phase_id: 12,
  task_id: '42',
  task_meta_id: 7,
  task_name: 'Draw',
  billable: 1,
  date: '2024-03-13',
  hours: 1,
  created: 'then',
  ...rest,
});
/**
 * It shares project 1 with the full entries, so a deletion by project would reach it if search
 * rows were not passed over.
 */
const search = (logged_time_id: string) => ({
  logged_time_id,
  project_id: 1,
  data_type: 'search' as const,
});
/**
 * The placeholder names its own id as the one it replaces.
 */
const placeholder = (id: string) => ({
  logged_time_id: id,
  replacesTempId: id,
  data_type: 'delete_placeholder' as const,
});

const load = (entries: RawLoggedTime[]) =>
  loggedTimes(DEFAULT_STATE, { type: LOGGED_TIME_LOAD_FINISH, loggedTimes: entries });
/**
 * Puts rows into the state without the reducer, which is how search rows and placeholders get
 * there beside full entries.
 */
const stateOf = (entries: StoredLoggedTime[]) => ({
  ...DEFAULT_STATE,
  loggedTimes: Object.fromEntries(entries.map((entry) => [entry.logged_time_id, entry])),
});

test('a newer copy replaces the entry whole, but an entry keeps when it was created', () => {
  const stored = stateOf([
    { ...raw('a', { notes: 'Old' }), data_type: 'full' },
    search('b'),
    placeholder('c'),
  ]);
  const entries = ['a', 'b', 'c'].map((id) => raw(id, { created: 'now' }));
  const { loggedTimes: map } = loggedTimes(stored, {
    type: LOGGED_TIME_UPDATED,
    loggedTime: entries,
  });
  // The old notes of 'a' are gone, as the new copy has none, yet its created stays 'then'. The
  // search row and the placeholder had no created to keep, so 'b' and 'c' take 'now'.
  expect(map).toEqual({
    a: { ...raw('a'), data_type: 'full' },
    b: { ...entries[1], data_type: 'full' },
    c: { ...entries[2], data_type: 'full' },
  });
});

test('an echo leaves the entry the same record; the answer to a save makes a new one', () => {
  const created: Action = {
    type: LOGGED_TIME_CREATED,
    loggedTime: { ...raw('a'), replacesTempId: 'ref-42.4.2024-03-13' },
    createdAt: 5,
  };
  const state = loggedTimes(DEFAULT_STATE, created);
  expect(state.lastCreatedAt).toBe(5);
  const echo: Action = { type: LOGGED_TIME_CREATED, loggedTime: [raw('a')], isLiveUpdate: true };
  // Only the maps are compared. The echo has no createdAt, so lastCreatedAt becomes undefined and
  // the state itself is a new object.
  expect(loggedTimes(state, echo).loggedTimes).toBe(state.loggedTimes);
  // The same content sent again as an answer must give a new record, which the echo above must
  // not.
  expect(loggedTimes(state, created).loggedTimes.a).not.toBe(state.loggedTimes.a);
});

test('what has no id is no entry', () => {
  const { logged_time_id: _id, ...timer } = raw('a');
  const action = { type: LOGGED_TIME_CREATED, loggedTime: timer as RawLoggedTime } as const;
  // The action is accepted, but the entry without an id adds nothing to the map.
  expect(loggedTimes(load([raw('b')]), action).loggedTimes).toEqual(load([raw('b')]).loggedTimes);
});

test('a load forgets other entries only when it is to refresh all', () => {
  const state = load([raw('a')]);
  const rebuilt = loggedTimes(state, {
    type: LOGGED_TIME_LOAD_FINISH,
    loggedTimes: [raw('b')],
    fetchKey: '4:2024-03-11',
    rebuild: true,
  });
  // The rebuild flag does not drop 'a'; shouldRefresh does so further down.
  expect(Object.keys(rebuilt.loggedTimes)).toEqual(['a', 'b']);
  // The stamp is the current time, so the test can only ask that it is positive.
  expect(rebuilt.fetchedLoggedTime['4:2024-03-11']).toBeGreaterThan(0);
  const refresh = { type: LOGGED_TIME_LOAD_FINISH, loggedTimes: [], shouldRefresh: true } as const;
  expect(loggedTimes(state, refresh)).toMatchObject({ loggedTimes: {}, loadState: 'LOADED' });
});

const TASK_NAME = {
  task_meta_id: 7,
  task_name: 'Paint',
  billable: 0 as const,
  project_id: 1,
  phase_id: 12,
  budget: null,
  count_logged_time: 1,
  count_tasks: 1,
};

// Each action should hit 'a' alone. Deletions leave a placeholder, whereas a lost task only clears
// task_id. Ids come in mixed forms: the number 42 and the repetition '42_3' both reach the entry
// of task '42', and the merged ids are an object whose values count.
test.each<[what: string, action: Action, expected: object]>([
  ['a deleted entry', { type: LOGGED_TIME_DELETED, id: 'a', loggedTime: {} }, placeholder('a')],
  ['an undone bulk create', { type: LOGGED_TIME_BULK_CREATED_UNDO, ids: ['a'] }, placeholder('a')],
  ['a deleted project', { type: PROJECTS_DELETED, projectId: 1 }, placeholder('a')],
  ['deleted projects', { type: PROJECTS_BULK_DELETED, ids: ['1'] }, placeholder('a')],
  ['a deleted phase', { type: PHASES_DELETED, phaseIds: [12] }, placeholder('a')],
  ['a deleted task name', { type: DELETE_TASK_META_SUCCESS, ids: [7] }, placeholder('a')],
  [
    'a repetition deleted',
    { type: DELETE_TASK_SUCCESS, item: { task_id: '42_3' } },
    { ...raw('a'), task_id: null },
  ],
  [
    'a replaced task',
    { type: REPLACE_TASK_SUCCESS, response: { delete: { task: [{ task_id: 42 }] } } },
    { ...raw('a'), task_id: null },
  ],
  [
    'a changed task name',
    { type: UPDATE_TASK_META_SUCCESS, item: TASK_NAME },
    { ...raw('a'), task_name: 'Paint', billable: 0 },
  ],
  [
    'merged task names',
    { type: MERGE_TASK_META_SUCCESS, ids: { 0: '7' }, item: { ...TASK_NAME, task_meta_id: 8 } },
    { ...raw('a'), task_meta_id: 8, task_name: 'Paint', billable: 0 },
  ],
])('%s changes its entries and no others', (_what, action, expected) => {
  // Differs from 'a' in every link, so none of the actions has a reason to touch it.
  const other = raw('b', { project_id: 2, phase_id: 0, task_id: null, task_meta_id: 9 });
  const state = stateOf([
    { ...raw('a'), data_type: 'full' },
    { ...other, data_type: 'full' },
    search('s'),
  ]);
  const next = loggedTimes(state, action);
  expect(next.loggedTimes.a).toMatchObject(expected);
  expect(next.loggedTimes.b).toBe(state.loggedTimes.b);
  expect(next.loggedTimes.s).toBe(state.loggedTimes.s);

  const without = load([other]);
  // Leaves out the two actions that name entries by their own id. The others look for linked
  // entries, and where they find none the very same state must come back.
  if (!('id' in action || action.type === LOGGED_TIME_BULK_CREATED_UNDO)) {
    expect(loggedTimes(without, action)).toBe(without);
  }
});

test('search rows fill only gaps, or begin anew', () => {
  const state = stateOf([placeholder('a')]);
  const context = { tasks: [], timeoffs: [], savedSearches: {} };
  const found = { ...context, loggedTimes: [search('a'), search('b')] };
  const merge = loggedTimes(state, {
    type: SEARCH_CONTEXT_LOAD_FINISH,
    context: found,
    rebuild: false,
  });
  // A search row does not bring a deleted entry back: 'a' stays a placeholder and only 'b' is
  // added.
  expect(merge.loggedTimes).toEqual({ a: placeholder('a'), b: search('b') });
  const rebuild = { type: SEARCH_CONTEXT_LOAD_FINISH, context, rebuild: true } as const;
  // The context has no loggedTimes, so a rebuild starts from an empty map and adds nothing.
  expect(loggedTimes(state, rebuild).loggedTimes).toEqual({});
});

test('sums of days are numbers, or empty as they came', () => {
  const loggedHours = [
    { date: '2024-03-12', hours: '1.50' },
    { date: '2024-03-13', hours: 0 },
  ];
  const action = { type: LOGGED_TIME_HOURS_LOAD_FINISH, loggedHours, fetchKey: '4:x' } as const;
  // '1.50' becomes the number 1.5, while 0 passes through unchanged.
  expect(loggedTimes(DEFAULT_STATE, action)).toMatchObject({
    loggedHours: { '2024-03-12': 1.5, '2024-03-13': 0 },
    loadingLoggedHours: { '4:x': 'FETCHED' },
  });
});
