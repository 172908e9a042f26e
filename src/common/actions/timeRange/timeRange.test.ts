// @vitest-environment happy-dom
import { addWeeks, endOfWeek, startOfWeek } from 'date-fns';
import { beforeEach, expect, test } from 'vitest';
import { formatToTavroDate } from '@/libs/dates/dateText';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createTestStore } from '../../store/testing/createTestStore';
import { removeTimeRange, updateTimeRange } from './timeRange';

/**
 * The key starts with the `cid` 3 and the `admin_id` 12 of the user in `createStore`, so each user
 * has an entry of their own.
 */
const KEY = '3:12:timeRange';
const readStored = () => localStorage.getItem(KEY);

let events: unknown[];
beforeEach(() => {
  localStorage.clear();
  events = [];
  // Tracked events are pushed to this global, so the stub collects them in order.
  globalThis.dataLayer = { push: (event) => events.push(event) };
});

const createStore = () => {
  initializeTestConfig();
  return createTestStore({ currentUser: { cid: 3, admin_id: 12 } });
};

test('a time range is kept for the user, with the preset that it matches', async () => {
  const { dispatch, getState } = createStore();
  const before = getState();
  // The range is built from today's date, because presets such as 'Next week' move with the
  // calendar.
  const nextWeek = addWeeks(new Date(), 1);
  const range = {
    start_date: formatToTavroDate(startOfWeek(nextWeek)),
    end_date: formatToTavroDate(endOfWeek(nextWeek)),
  };
  await dispatch(updateTimeRange(range));
  // The thunk writes the preset on the object it was given, which is why the whole `range` can be
  // compared with the stored text next.
  expect(range).toHaveProperty('range_mode', '8');
  expect(readStored()).toBe(JSON.stringify(range));

  await dispatch(removeTimeRange());
  // Removing overwrites the entry with a marker instead of deleting it.
  expect(readStored()).toBe('{"disabled":true}');

  await dispatch(updateTimeRange({ start_date: '2024-01-03', end_date: '2024-01-04' }));
  expect(readStored()).toContain('"range_mode":"custom"');
  expect(events).toMatchObject([
    { eventName: 'Time range preset set', eventData: { type: 'Next week' } },
    { eventName: 'Time range removed' },
    { eventName: 'Time range preset set', eventData: { type: 'Custom' } },
  ]);
  // None of the thunks touches the store; the state is still the same object.
  expect(getState()).toBe(before);
});
