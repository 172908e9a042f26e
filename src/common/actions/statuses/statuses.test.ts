import { expect, test } from 'vitest';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { getApiModel, type StatusToSave } from './getApiModel';
import { createStatus, fetchStatus, removeStatus, updateStatus } from './statuses';

const away: StatusToSave = {
  status_type_id: 1,
  status_name: 'Away',
  people_id: 4,
  start_date: '2026-01-05',
  end_date: '2026-01-06',
  repeat_state: 1,
};

test.each<[string, Partial<StatusToSave>, object]>([
  ['a new one', {}, { status_name: 'Away', repeat_state: 1, repeat_end: null, people_id: 4 }],
  ['an edited name', { name: 'Back' }, { status_name: 'Back' }],
  ['the person of a list', { people_id: undefined, people_ids: [7, 9] }, { people_id: 7 }],
  [
    'a repetition that ends with the status itself',
    { repeat_end_date: '2026-01-06' },
    { repeat_state: 0, repeat_end: null },
  ],
  ['another repetition', { repeat_end_date: '2026-02-06' }, { repeat_end: '2026-02-06' }],
])('the request: %s', (_what, fields, expected) => {
  const request = getApiModel({ ...away, ...fields });
  expect(request).toMatchObject(expected);
  expect(request).not.toHaveProperty('status_id');
});

const fieldErrors = [{ field: 'start_date', message: 'Too early' }];

test.each([
  ['the list of field errors', fieldErrors, fieldErrors],
  ['the message', { message: 'No' }, 'No'],
  ['a general text', {}, 'An error occurred.'],
])('a refused save rejects with %s and changes nothing', async (_what, json, expected) => {
  const calls = fakeFetch(() => ({ status: 422, json }));
  const store = createSignedInStore();
  const before = store.getState().statuses;
  const saved = { ...away, status_id: 3 };
  await expect(store.dispatch(createStatus(away))).rejects.toEqual(expected);
  await expect(store.dispatch(updateStatus(saved))).rejects.toEqual(expected);
  await expect(store.dispatch(removeStatus(saved))).rejects.toEqual(expected);
  await expect(store.dispatch(removeStatus(away))).rejects.toBe('Status not found.');
  expect(calls.map(({ method }) => method)).toEqual(['POST', 'PUT', 'DELETE']);
  expect(store.getState().statuses).toBe(before);
});

test('a network’s own page is no status', async () => {
  fakeFetch(() => ({ text: '<html>Sign in to this network</html>' }));
  const store = createSignedInStore();
  await expect(store.dispatch(fetchStatus(3))).rejects.toThrow('status/3');
  expect(store.getState().statuses.statuses).toEqual({});
});
