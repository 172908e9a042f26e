import { beforeEach, expect, test, vi } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import type { AppThunk } from '../../state/appThunk';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { clearJWT, fetchedJWT } from '../jwt/actionCreators';
import { ensureStatusTypesLoaded } from '../statusTypes/statusTypes';
import { ensureTimeoffTypesLoaded } from '../timeoffTypes/timeoffTypes';
import { ensureHolidaysLoaded } from './holidays';

let calls: RecordedCall[];
let answer: FakeReply;
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  calls = fakeFetch(() => answer);
});

test.each([
  ['holidays', 'holidays', 'holiday_id', 'holidays?per-page=5000', ensureHolidaysLoaded],
  [
    'time-off types',
    'timeoffTypes',
    'timeoff_type_id',
    'timeoff-types?per-page=5000',
    ensureTimeoffTypesLoaded,
  ],
  ['status types', 'statusTypes', 'status_type_id', 'status-type-co', ensureStatusTypesLoaded],
] as const)('%s are loaded once, and a failed reload keeps them', async (...args) => {
  const [, slice, id, path] = args;
  const ensureLoaded: (forceLoad?: boolean) => AppThunk<Promise<unknown>> = args[4];
  const store = createSignedInStore();
  const read = () => {
    const { loadState, ...records } = store.getState()[slice];
    return [loadState, Object.keys(Object.values(records)[0] ?? {})];
  };

  answer = { json: [{ [id]: 2 }, { [id]: 1 }] };
  await Promise.all([false, true].map((force) => store.dispatch(ensureLoaded(force))));
  await store.dispatch(ensureLoaded());
  expect(calls.map(({ url }) => url.split('/v3/')[1])).toEqual([path]);
  expect(read()).toEqual(['LOADED', ['1', '2']]);

  answer = { status: 503, json: {} };
  await store.dispatch(ensureLoaded(true));
  expect(read()).toEqual(['LOAD_FAILED', ['1', '2']]);

  answer = { json: [{ [id]: 3 }] };
  await store.dispatch(ensureLoaded());
  expect(read()).toEqual(['LOADED', ['3']]);
});

test('a load that outlives its user asks for nothing more', async () => {
  const store = createSignedInStore();
  const { promise, resolve } = promiseWithResolvers<FakeReply>();
  calls = fakeFetch(() => promise);
  const load = store.dispatch(ensureHolidaysLoaded());
  await vi.waitUntil(() => calls.length > 0);
  const { jwt } = store.getState();
  store.dispatch(clearJWT());
  store.dispatch(fetchedJWT(jwt));
  resolve({ json: [{ holiday_id: 1 }] });
  await load;
  expect(calls).toHaveLength(1);
  expect(store.getState().holidays).toEqual({ loadState: 'UNLOADED', holidays: {} });
});
