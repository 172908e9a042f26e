/*
 * Checks the time off thunks against a faked fetch: what goes into a request, what the store shows
 * while an answer is pending and what remains after a refusal. Every test starts with one stored
 * vacation and a service that refuses everything, and replaces `answer` where it needs another
 * reply. `calls` records the requests, so a test can also prove that none was sent. Several tests
 * look at the store before they await the promise, because the thunks show an edit before the
 * service has answered.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { getFullTimeoffsMap } from '../../selectors/timeoffs';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { DELETE_TIMEOFF_FAILURE } from './actionTypes';
import { insertTimeoff, replaceTimeoff } from './changeSchedule';
import { formatTimeoffForRequest, type TimeoffToSave } from './formatTimeoffForRequest';
import { fetchedTimeoffs, fetchTimeoff, fetchTimeoffsWithDates } from './loadTimeoffs';
import { createTimeoff, deleteTimeoff, updateTimeoff } from './timeoffs';

const vacation: RawTimeoff = {
  timeoff_id: 7,
  timeoff_type_id: 1,
  people_ids: [4],
  start_date: '2026-01-05',
  end_date: '2026-01-06',
  full_day: 1,
  repeat_state: 1,
  repeat_end: '2026-03-02',
  status: 2,
};
const refusal = { status: 422, json: { message: 'No' } };

let store: TestStore;
let calls: RecordedCall[];
let answer: () => FakeReply | Promise<FakeReply>;

beforeEach(() => {
  store = createSignedInStore();
  store.dispatch(fetchedTimeoffs([vacation]));
  answer = () => refusal;
  // `answer` is looked up at each request, so a test can assign a new one at any time without
  // faking fetch again.
  calls = fakeFetch(() => answer());
});

const stored = () => store.getState().timeoffs.timeoffs;

test.each<[string, Partial<TimeoffToSave>, object]>([
  ['full days have no hours', { full_day: true, hours: 8 }, { full_day: 1, hours: undefined }],
  ['hours go as a number', { full_day: 0, hours: '7.5' }, { full_day: 0, hours: 7.5 }],
  ['nothing known of hours', { full_day: undefined }, { full_day: null, hours: null }],
  [
    'a repetition that ends with the time off itself',
    { repeat_end_date: new Date(2026, 0, 6), repeat_state: 1 },
    { repeat_state: 0, repeat_end: undefined },
  ],
  [
    'a repetition without an end',
    { repeat_end_date: null, repeat_state: 1 },
    { repeat_state: 1, repeat_end: null },
  ],
  ['approved unless told otherwise', { status: undefined }, { status: 2 }],
  ['tentative', { status: 1 }, { status: 1 }],
  ['places of its people only', { priority_info: { 4: 1, 9: 2 } }, { priority_info: { 4: 1 } }],
  ['the request of a new part', { isSplitting: true, temporaryId: 't' }, { status_request: 5 }],
  ['and of no other', { temporaryId: 't' }, { status_request: undefined }],
])('the request: %s', (_what, fields, expected) => {
  // The fields of a row win over those of the vacation, even when undefined: the row without a
  // status removes the 2, so the expected 2 can only come from the default. In the row where the
  // repetition ends on 6 January, that is also the last day of the time off, so nothing is left to
  // repeat and the state becomes 0.
  const timeoff = { ...vacation, status_request: 5, ...fields };
  expect(formatTimeoffForRequest(timeoff)).toMatchObject(expected);
});

test('a refused edit, removal or creation leaves the store as it was and is told of', async () => {
  const before = stored();
  const edit = store.dispatch(updateTimeoff({ ...vacation, end_date: '2026-01-09' }));
  // The thunk runs up to its first await before `dispatch` returns, so the new end is stored while
  // the refusal is still to come.
  expect(stored()[7]).toMatchObject({ end_date: '2026-01-09' });
  await expect(edit).rejects.toThrow('No');
  expect(stored()).toEqual(before);

  const creation = store.dispatch(createTimeoff({ ...vacation, temporaryId: 'temp' }));
  // The given temporary id serves as the key and as the `timeoff_id` until the service assigns
  // one.
  expect(stored().temp).toMatchObject({ timeoff_id: 'temp' });
  await expect(creation).rejects.toThrow('No');
  expect(stored()).toEqual(before);

  // Unlike the others, a deletion resolves after a refusal, with the action that tells of it.
  expect(await store.dispatch(deleteTimeoff(vacation))).toMatchObject({
    type: DELETE_TIMEOFF_FAILURE,
    error: { message: 'No' },
  });
  const onError = vi.fn();
  await expect(store.dispatch(insertTimeoff(vacation, onError))).rejects.toThrow('No');
  await expect(store.dispatch(replaceTimeoff(vacation, { type: 'create' }))).rejects.toThrow('No');
  // The one call is from the insert. The replace was given an object in place of a function, which
  // is ignored.
  expect(onError).toHaveBeenCalledOnce();
  expect(stored()).toEqual(before);
});

/** As the schedule does it: the stored record itself has changed by the time of the edit. */
const dragTo = (start_date: string) => {
  const dragged = getFullTimeoffsMap(store.getState())[7] ?? expect.unreachable();
  // The copy must be taken before the next line changes the stored record, since afterwards
  // nothing else knows the old start.
  const originalEntity = { ...dragged };
  dragged.start_date = start_date;
  // Catching here lets the test await a refused edit like a saved one, without a rejection ending
  // it.
  return store.dispatch(updateTimeoff(dragged, { originalEntity })).catch(() => 'refused');
};

/**
 * This still has the old start of 5 January. A success changes no stored record, so the start
 * found at the end comes from the edits, not from this answer.
 */
const saved = { json: vacation };

// The vacation starts on 5 January, the first edit moves it to the 4th and the second to the 3rd.
// Without the first the 3rd remains, without the second the 4th, and without both it is back on
// the 5th.
test.each([
  ['the earlier of two edits', [refusal, saved], '2026-01-03'],
  ['the later', [saved, refusal], '2026-01-04'],
  ['both', [refusal, refusal], '2026-01-05'],
])('when the service refuses %s, the rest stays', async (_which, replies, expected) => {
  // The outcome must not depend on which edit is answered first, so each case runs in both orders.
  for (const order of [
    [0, 1],
    [1, 0],
  ]) {
    // Rebuilding replaces the record that the previous order left behind.
    store.dispatch(fetchedTimeoffs([vacation], true));
    const answers: ((reply: FakeReply) => void)[] = [];
    answer = () => new Promise((resolve) => answers.push(resolve));
    const edits = [dragTo('2026-01-04'), dragTo('2026-01-03')];
    // Both requests have to be pending before either is answered, or the edits would not overlap.
    // `answers` then holds them in the order of the edits.
    await vi.waitUntil(() => answers.length === 2);
    for (const index of order) {
      answers[index]?.(replies[index] ?? refusal);
      // Waiting for this edit to settle makes sure that its answer is dealt with before the next
      // one arrives.
      await edits[index];
    }
    expect(stored()[7]).toMatchObject({ start_date: expected });
  }
});

test('a refused edit of a repetition gives back the time off that it repeats', async () => {
  const series = getFullTimeoffsMap(store.getState())[7] ?? expect.unreachable();
  const repetition = { ...series, start_date: '2026-01-12', end_date: '2026-01-13' };
  // The repetition begins a week after the series. Restoring `originalEntity` itself would move
  // the stored time off to 12 January, so the first of `allInstances` has to be used.
  const originalEntity = { ...repetition, allInstances: [series, repetition] };
  const edit = store.dispatch(updateTimeoff({ ...repetition, status: 1 }, { originalEntity }));
  await expect(edit).rejects.toThrow('No');
  expect(stored()[7]).toMatchObject({ start_date: '2026-01-05', status: 2 });
});

test('an edit that the service knows already sends nothing', async () => {
  // The repetition ends before the time off does, on 1 instead of 6 January, so the edit stores it
  // as not repeating. The object passed in must keep its own state of 1.
  const edited = { ...vacation, repeat_end_date: '2026-01-01' };
  await store.dispatch(updateTimeoff(edited, { taskWasntUpdated: true }));
  expect(stored()[7]).toMatchObject({ repeat_state: 0, repeat_end_date: null });
  expect(edited.repeat_state).toBe(1);
  expect(calls).toEqual([]);
});

test('a replace that removed nothing stores the new time off in place of the unsaved one', async () => {
  // Without `delete` in the answer the replace is handled like a creation, and record 8 takes over
  // from `temp`.
  answer = () => ({ json: { timeoff: [{ ...vacation, timeoff_id: 8 }] } });
  const unsaved = { ...vacation, timeoff_id: 'temp', temporaryId: 'temp' };
  await store.dispatch(replaceTimeoff(unsaved));
  expect(Object.keys(stored())).toEqual(['7', '8']);
  expect(stored()[8]).toMatchObject({ replacesTempId: 'temp' });

  // An empty answer has no time off to store, so the records stay as they are.
  answer = () => ({ json: {} });
  await store.dispatch(replaceTimeoff(unsaved));
  expect(Object.keys(stored())).toEqual(['7', '8']);
});

test('a failed load keeps what is stored', async () => {
  const before = stored();
  // The service refuses this load, yet the promise resolves. A date text and a `Date` both reach
  // the address as plain days; month 0 is January.
  await store.dispatch(fetchTimeoffsWithDates('2026-01-05', new Date(2026, 0, 11)));
  expect(calls[0]?.url).toMatch(/timeoffs\/all\?start_date=2026-01-05&end_date=2026-01-11$/);
  // A reply that is not JSON has to count as a failure too, even with `rebuild`, which would
  // otherwise replace stored records.
  answer = () => ({ text: '<html>Sign in to this network</html>' });
  await store.dispatch(fetchTimeoffsWithDates('2026-01-05', '2026-01-11', true));
  // The very same object, not merely an equal one, shows that neither failure touched the records.
  expect(stored()).toBe(before);
  expect(store.getState().timeoffs).toMatchObject({
    isLoading: false,
    timeoffError: { message: expect.stringContaining('timeoffs/all') },
  });
  answer = () => refusal;
  await expect(store.dispatch(fetchTimeoff(7))).rejects.toThrow('No');
});
