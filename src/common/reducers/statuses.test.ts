/*
 * Exercises the statuses reducer through its default export, starting from one shared state with
 * two loaded statuses. The cases cover when a finished load merges or replaces, which actions must
 * give back the same state object, the order inside one change, and how the selector joins
 * statuses with their types.
 */
import { expect, test } from 'vitest';
import type { RawStatus } from '@/libs/types/status';
import {
  STATUS_DELETED,
  STATUS_UPDATED,
  STATUSES_LOAD_FINISH,
} from '../actions/statuses/actionTypes';
import { getStatuses } from '../selectors/statuses';
import statuses from './statuses';

const raw = (status_id: number, rest: Partial<RawStatus> = {}): RawStatus => ({
  status_id,
  status_type_id: 1,
  people_id: 4,
  start_date: '2026-01-05',
  end_date: '2026-01-05',
  ...rest,
});

const loaded = statuses(undefined, { type: STATUSES_LOAD_FINISH, statuses: [raw(1), raw(2)] });

test.each([
  ['is added to the rest', [raw(3)], {}, ['1', '2', '3']],
  ['takes the place of all when rebuilt', [raw(3)], { rebuild: true }, ['3']],
  ['takes the place of all when refreshed', [raw(3)], { shouldRefresh: true }, ['3']],
  ['empties the rest when rebuilt', [], { rebuild: true }, []],
])('a loaded list %s', (_what, list, options, expected) => {
  // Starting from 'LOADING' makes the expected 'LOADED' prove that the finish action set it.
  const state = statuses(
    { ...loaded, loadState: 'LOADING' },
    { type: STATUSES_LOAD_FINISH, statuses: list, ...options },
  );
  expect([state.loadState, Object.keys(state.statuses)]).toEqual(['LOADED', expected]);
});

test('an empty list, none, or a repeated deletion changes nothing', () => {
  // A refresh alone does not let an empty list clear the store; that takes rebuild, as the last
  // row of the table above shows.
  const refresh = { type: STATUSES_LOAD_FINISH, shouldRefresh: true } as const;
  expect(statuses(loaded, { ...refresh, statuses: [] })).toBe(loaded);
  expect(statuses(loaded, { ...refresh, statuses: {} })).toBe(loaded);
  expect(statuses(loaded, { type: STATUS_UPDATED, response: { status: [] } })).toBe(loaded);
  expect(statuses(loaded, { type: STATUS_DELETED, id: 9 })).toBe(loaded);
});

test('a change deletes before it stores', () => {
  // Id 2 is both deleted and saved, so it survives with its new values, while id 1 is only deleted
  // and goes.
  const response = {
    status: [raw(2, { repeat_end: '2026-02-02' })],
    delete: { status: [{ status_id: 1 }, { status_id: 2 }] },
  };
  const item = { temporaryId: 'temp' };
  const state = statuses(loaded, { type: STATUS_UPDATED, response, item });
  // The stored form carries repeat_end_date in place of repeat_end, so the raw field is taken out
  // before the comparison.
  const { repeat_end: _, ...stored } = raw(2);
  expect(state.statuses).toEqual({
    2: { ...stored, repeat_end_date: '2026-02-02', replacesTempId: 'temp' },
  });
});

test('a status has the name and colour of its type', () => {
  const state = {
    statuses: statuses(loaded, {
      type: STATUSES_LOAD_FINISH,
      statuses: [raw(3, { status_type_id: 9 })],
    }),
  };
  const type = { status_type_id: 1, status_type_name: 'Remote', color: '#0078a1' };
  const enriched = getStatuses({
    ...state,
    statusTypes: { statusTypes: { 1: type }, loadState: 'LOADED' },
  });
  // Status 3 has type 9, which is not among the types, so it gets no name and the fallback colour.
  expect(enriched).toMatchObject({
    1: { status_type_name: 'Remote', color: '#0078a1' },
    3: { status_type_name: undefined, color: '#14bfff' },
  });
});
