/*
 * Tests the time off reducer by running sequences of actions through it and comparing the records
 * that remain. Small builders make rows, loads and search results, and most checks look only at
 * ids and people. The cases cover loads, optimistic edits with their answers and live updates,
 * schedule changes, deletions and the order of records. Several use toBe, since an action without
 * effect has to return the same state object.
 */
import { expect, test, vi } from 'vitest';
import type { RawTimeoff, Timeoff } from '@/libs/types/timeoff';
import type { PersonUpdatedAction } from '../actions/people/actionRecords';
import { PEOPLE_BULK_DELETED, PEOPLE_DELETED, PEOPLE_UPDATED } from '../actions/people/actionTypes';
import { SEARCH_CONTEXT_LOAD_FINISH } from '../actions/search/actionTypes';
import { REPLACE_TASK_SUCCESS, UPDATE_TASK } from '../actions/tasks/actionTypes';
import {
  CREATE_TIMEOFF,
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_TYPE_SUCCESS,
  FETCH_TIMEOFFS_SUCCESS,
  REPLACE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF,
  UPDATE_TIMEOFF_FAILURE,
} from '../actions/timeoffs/actionTypes';
import { getTimeoffsListRaw } from '../selectors/timeoffs';
import type { TimeoffsState } from '../state/timeoffs';
import timeoffs, { DEFAULT_STATE } from './timeoffs';

type Action = Parameters<typeof timeoffs>[1];

/**
 * A full day of person 4 with type 1, unless rest says otherwise; it is spread last so that it
 * wins.
 */
const raw = (timeoff_id: number, rest: Partial<RawTimeoff> = {}): RawTimeoff => ({
  timeoff_id,
  timeoff_type_id: 1,
  people_ids: [4],
  start_date: '2026-01-05',
  end_date: '2026-01-06',
  full_day: 1,
  ...rest,
});

/**
 * Applies the actions in the order given, each to the result of the one before.
 */
const reduce = (state: TimeoffsState, ...actions: Action[]) => actions.reduce(timeoffs, state);

const load = (...items: RawTimeoff[]) =>
  reduce(DEFAULT_STATE, { type: FETCH_TIMEOFFS_SUCCESS, items });

/**
 * Search rows belong to person 9 and loaded rows to person 4, so the people of a record show where
 * it came from.
 */
const searchContext = (ids: number[], rebuild = false): Action => ({
  type: SEARCH_CONTEXT_LOAD_FINISH,
  context: {
    tasks: [],
    savedSearches: {},
    timeoffs: [
      { val: 'Vacation', ids: Object.fromEntries(ids.map((id) => [id, { peopleIds: [9] }])) },
    ],
  },
  rebuild,
});

/**
 * Reduces the state to pairs of id and people, which keeps the expectations short.
 */
const held = (state: TimeoffsState) =>
  Object.entries(state.timeoffs).map(([id, { people_ids }]) => [id, people_ids]);

test.each<[string, Partial<Action>, object]>([
  ['keeps what is known in full', {}, { 1: 'old', 2: 'new', 3: 'new' }],
  ['replaces it when asked to', { rebuild: true }, { 1: 'new', 2: 'new', 3: 'new' }],
  ['forgets the rest when asked to', { shouldRefresh: true }, { 2: 'new', 3: 'new' }],
])('a load %s', (_what, options, expected) => {
  // Time off 1 is stored in full and keeps person 4 although the search names it too; 2 is known
  // from the search only.
  const before = reduce(load(raw(1, { timeoff_notes: 'old' })), searchContext([1, 2]));
  expect(held(before)).toEqual([
    ['1', [4]],
    ['2', [9]],
  ]);
  // The refresh brings no row for 1, so its absence afterwards shows that the old records were
  // dropped and not just overwritten.
  const ids = 'shouldRefresh' in options ? [2, 3] : [1, 2, 3];
  const items = ids.map((id) => raw(id, { timeoff_notes: 'new' }));
  const after = reduce(before, { type: FETCH_TIMEOFFS_SUCCESS, items, ...options } as Action);
  // A leftover search row has no notes and would show up as false.
  const notes = Object.entries(after.timeoffs).map(([id, timeoff]) => [
    id,
    'timeoff_notes' in timeoff && timeoff.timeoff_notes,
  ]);
  expect(Object.fromEntries(notes)).toEqual(expected);
  expect(after).toMatchObject({ isLoading: false, fullyHydrated: true });
});

// The full record 1 has to go as well, although the search says nothing about it.
test('a rebuilt search context leaves nothing but its own rows', () => {
  expect(held(reduce(load(raw(1)), searchContext([2], true)))).toEqual([['2', [9]]]);
});

test('a new time off is there once, whether its answer or its live update comes first', () => {
  // The temporary id is both timeoff_id and createdTs. The answer names it again, but the live
  // update doesn't, so only the answer can link 7 to it.
  const unsaved = { ...raw(0), timeoff_id: 'temp', createdTs: 'temp' };
  const answer: Action = { type: CREATE_TIMEOFF_SUCCESS, item: { ...raw(7), createdTs: 'temp' } };
  const echo: Action = { type: CREATE_TIMEOFF_SUCCESS, item: raw(7), isLiveUpdate: true };
  const optimistic = reduce(DEFAULT_STATE, { type: CREATE_TIMEOFF, item: unsaved });
  expect(Object.keys(optimistic.timeoffs)).toEqual(['temp']);
  const answered = reduce(optimistic, answer);
  expect(answered.timeoffs).toMatchObject({ 7: { timeoff_id: 7, replacesTempId: 'temp' } });
  // In either order a single record must remain under the real id, with nothing left under 'temp'.
  for (const order of [
    [answer, echo],
    [echo, answer],
  ]) {
    expect(Object.keys(reduce(optimistic, ...order).timeoffs)).toEqual(['7']);
  }
});

test('an edit of a repetition changes the time off itself, and so does its refusal', () => {
  const before = load(raw(7, { priority: 3 }));
  const previous = before.timeoffs[7];
  // The id '7_2' stands for a repetition and the edit has to land on 7. The expected 4 hours come
  // from hours_pd, not from the 8 in hours.
  const item = { ...raw(7), timeoff_id: '7_2', end_date: '2026-01-09', hours: 8, hours_pd: '4' };
  const edited = reduce(before, { type: UPDATE_TIMEOFF, item: { ...item, full_day: 0 }, previous });
  expect(Object.entries(edited.timeoffs)).toMatchObject([
    ['7', { timeoff_id: 7, end_date: '2026-01-09', hours: 4 }],
  ]);
  // The edit carries no priority, and the 3 of the stored record isn't taken over.
  expect(edited.timeoffs[7]).not.toHaveProperty('priority');
  const refusal = { type: UPDATE_TIMEOFF_FAILURE, error: 'No', item } as const;
  // With previous the refusal restores the whole record, including the priority that the edit had
  // dropped.
  expect(reduce(edited, { ...refusal, previous })).toEqual(before);
  // An edit of something that wasn't stored leaves nothing behind.
  expect(held(reduce(edited, refusal))).toEqual([]);

  // A live update of the same repetition also lands on 7, but keeps the priority that its row
  // brings.
  const pushed = reduce(edited, {
    type: UPDATE_TIMEOFF,
    item: { ...raw(7, { priority: 3 }), timeoff_id: '7_2' },
    isLiveUpdate: true,
  });
  expect(pushed.timeoffs[7]).toMatchObject({ timeoff_id: 7, priority: 3 });
});

test('new places change full records only', () => {
  const holiday = raw(2, { region_holiday_id: 900 });
  const before = reduce(load(raw(1), holiday), searchContext([3]));
  // Maps time off ids to new priorities. Here 1 and 2 are full records, 3 is a search row and 4
  // isn't stored at all.
  const priority_update = { timeoffs: { 1: 5, 2: 6, 3: 7, 4: 8 } };
  const edited = reduce(before, { type: UPDATE_TIMEOFF, item: { ...raw(1), priority_update } });
  expect(edited.timeoffs).toMatchObject({ 1: { priority: 5 }, 2: { priority: 6 } });
  expect(edited.timeoffs[2]).toEqual({ ...before.timeoffs[2], priority: 6 });
  // The search row must stay the same object, not merely an equal one.
  expect(edited.timeoffs[3]).toBe(before.timeoffs[3]);
  // The same update from a task edit goes into priority_info under the person of the task, here 5
  // for person 4. The unknown id 4 must not create a record.
  const moved = reduce(before, { type: UPDATE_TASK, item: { people_id: 4, priority_update } });
  expect(moved.timeoffs).toMatchObject({ 1: { priority_info: { 4: 5 } } });
  expect(Object.keys(moved.timeoffs)).toEqual(['1', '2', '3']);
  // An update of null has to be tolerated and leaves the state alone.
  const none = { people_id: 4, priority_update: null };
  expect(reduce(before, { type: UPDATE_TASK, item: none })).toBe(before);
});

test('a replace on the schedule comes twice and takes each person off once', () => {
  const before = load(raw(1, { people_ids: [4, 5] }), raw(2, { people_ids: [4, 5, 6] }), raw(3));
  // Each entry takes one person off one time off. That leaves 1 with person 5 and 2 with person 6,
  // since 2 is listed twice; 3 loses its only person and goes, and 99 isn't stored.
  const deleted = [
    { timeoff_id: 1, people_id: 4 },
    { timeoff_id: 2, people_id: 4 },
    { timeoff_id: 2, people_id: 5 },
    { timeoff_id: 3, people_id: 4 },
    { timeoff_id: 99 },
  ];
  const response = { delete: { timeoff: deleted }, timeoff: [raw(8)] };
  const item = { temporaryId: 'temp' };
  const answer: Action = { type: REPLACE_TASK_SUCCESS, response, item };
  const once = reduce(before, answer);
  expect(held(once)).toEqual([
    ['1', [5]],
    ['2', [6]],
    ['8', [4]],
  ]);
  // The new record 8 points to the unsaved item, while the reduced record 1 carries its own id.
  expect(once.timeoffs).toMatchObject({ 1: { replacesTempId: 1 }, 8: { replacesTempId: 'temp' } });
  // Applying the same response a second time must not take off anyone else or add a second 8.
  expect(held(reduce(once, answer))).toEqual(held(once));

  // When the response brings no new time off, the reduced record gets no replacesTempId.
  const withoutNew = { delete: response.delete };
  const replaced = reduce(before, { type: REPLACE_TIMEOFF_SUCCESS, response: withoutNew });
  expect(replaced.timeoffs[1]).not.toHaveProperty('replacesTempId');
});

test('deleted people and types take their time off along', () => {
  // Time off 2 differs from the others in both people and type, so it survives the deletions of
  // people and of type 1 below. The search row 4 belongs to person 9 and stays throughout.
  const shared = raw(2, { people_ids: [4, 5], timeoff_type_id: 2 });
  const before = reduce(load(raw(1), shared, raw(3, { people_ids: [6] })), searchContext([4]));
  const ids = (...actions: Action[]) => Object.keys(reduce(before, ...actions).timeoffs);
  expect(ids({ type: PEOPLE_DELETED, person: { people_id: 4 } })).toEqual(['2', '3', '4']);
  // The ids come as a string and a number, and both must match: 1 goes with person 4 and 3 with
  // person 6.
  expect(ids({ type: PEOPLE_BULK_DELETED, ids: ['4', 6] })).toEqual(['2', '4']);
  expect(ids({ type: DELETE_TIMEOFF_TYPE_SUCCESS, id: '1' })).toEqual(['2', '4']);
  // The id of a repetition deletes the time off itself, here 3.
  expect(ids({ type: DELETE_TIMEOFF_SUCCESS, item: { timeoff_id: '3_1' } })).toEqual([
    '1',
    '2',
    '4',
  ]);
});

// Person 8 joins holiday 900, whose region was chosen, but not 901.
test('a new person has the public holidays of the chosen regions', () => {
  const before = load(raw(1, { region_holiday_id: 900 }), raw(2, { region_holiday_id: 901 }));
  const saved: PersonUpdatedAction = {
    type: PEOPLE_UPDATED,
    person: { people_id: 8 },
    regionHolidayIds: [900],
  };
  const after = reduce(before, { ...saved, isNew: true });
  expect(held(after)).toEqual([
    ['1', [4, 8]],
    ['2', [4]],
  ]);
  // Neither a save without isNew nor a repeated one for the new person may change anything, so
  // person 8 isn't added twice.
  expect(reduce(after, saved, { ...saved, isNew: true })).toBe(after);
});

test('what changes nothing returns the same state', () => {
  // The update without an item logs an error. The spy keeps it out of the test output and lets the
  // last line check it.
  vi.spyOn(console, 'error').mockReturnValue();
  // Two people share this time off, so the deletion of person 4 below leaves it as it is.
  const before = load(raw(1, { people_ids: [4, 5] }));
  const nothing: Action[] = [
    { type: UPDATE_TIMEOFF },
    { type: REPLACE_TASK_SUCCESS, response: { delete: { timeoff: [] }, timeoff: [] } },
    { type: REPLACE_TASK_SUCCESS },
    { type: UPDATE_TASK, item: { people_id: 4 } },
    { type: DELETE_TIMEOFF_SUCCESS, item: {} },
    { type: DELETE_TIMEOFF_SUCCESS, item: { timeoff_id: 99 } },
    { type: PEOPLE_DELETED, person: { people_id: 4 } },
    { type: DELETE_TIMEOFF_TYPE_SUCCESS },
    searchContext([1]),
  ];
  // All actions run in one chain, so a single needless copy of the state fails the test.
  expect(reduce(before, ...nothing)).toBe(before);
  expect(console.error).toHaveBeenCalledWith('Trying to update timeoff without item');
});

// JavaScript lists whole-number keys of an object in ascending order and other keys after them, in
// order of insertion. The unsaved id has a fraction, so it comes last even though 3 and 15 are
// added after it.
test('records come in ascending id, unsaved ones last', () => {
  const unsaved = { ...raw(0), timeoff_id: '17676000000000.5', createdTs: '17676000000000.5' };
  const state = reduce(load(raw(12)), { type: CREATE_TIMEOFF, item: unsaved });
  // With skipFormatting the items are a record by id in the store's form, so data_type has to be
  // set by hand.
  const items = { 3: { ...raw(3), data_type: 'full' } as Timeoff };
  const loaded = reduce(
    state,
    { type: FETCH_TIMEOFFS_SUCCESS, items, skipFormatting: true },
    { type: CREATE_TIMEOFF_SUCCESS, item: raw(15) },
  );
  const ids = getTimeoffsListRaw({ timeoffs: loaded }).map(({ timeoff_id }) => timeoff_id);
  expect(ids).toEqual([3, 12, 15, '17676000000000.5']);
});
