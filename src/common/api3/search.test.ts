import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { emptySessionCaches } from '../lib/request/sessionCaches';
import { type FakeReply, fakeFetch, type RecordedCall } from '../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../lib/request/testing/fakePublishedStore';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../lib/request/testing/tokens';
import { search } from './search';

let calls: RecordedCall[];
let isFlagOn: boolean;
let answer: () => FakeReply | Promise<FakeReply>;

const found = (items: [id: number, name: string][], pageCount = 1): FakeReply => ({
  json: items.map(([id, name]) => ({ id, name, type: 'people' })),
  headers: { 'x-pagination-page-count': `${pageCount}` },
});

beforeAll(initializeTestConfig);
beforeEach(() => {
  emptySessionCaches();
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(6000) });
  isFlagOn = false;
  vi.spyOn(featureFlags, 'isFeatureEnabled').mockImplementation(() => isFlagOn);
  answer = () => found([[9, 'Zoë']]);
  calls = fakeFetch(() => answer());
});

const bodies = () => calls.map(({ body }) => JSON.parse(String(body)));

test('the flag chooses how names are compared', async () => {
  for (isFlagOn of [false, true]) {
    await search.query({ query: 'x' });
    await search.lookup(`x${isFlagOn}`, 'people');
  }
  expect(bodies().map(({ alg }) => alg)).toEqual([
    'full_text_wildcard',
    'full_text_exact',
    'contains',
    'exact',
  ]);
  expect(calls[0]?.headers).toMatchObject({ 'Accept-Version': '1.0.0' });
});

test('a name that was suggested needs no look-up, however it is written', async () => {
  answer = () =>
    found([
      [1, 'Zoë'],
      [2, 'Max'],
      [3, 'zoe'],
      [1, 'Zoë'],
    ]);
  await search.query({ query: 'z' });
  expect(await search.lookup(' ZOE ', 'people')).toEqual([1, 3]);
  expect(calls).toHaveLength(1);
});

test('suggestions that go on on another page are not taken for all', async () => {
  answer = () => found([[1, 'Zoë']], 2);
  await search.query({ query: 'z' });
  answer = () =>
    found([
      [1, 'Zoë'],
      [4, 'Zoë'],
    ]);
  expect(await search.lookup('Zoë', 'people')).toEqual([1, 4]);
});

test('look-ups of one name share a request, for a minute', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const lookup = () => search.lookup('Zoë', 'people');
  expect(await Promise.all([lookup(), lookup()])).toEqual([[9], [9]]);
  vi.advanceTimersByTime(59_000);
  await lookup();
  expect(calls).toHaveLength(1);
  vi.advanceTimersByTime(2_000);
  await lookup();
  expect(calls).toHaveLength(2);
  vi.useRealTimers();
});

test('the next user sees no ids of the last one', async () => {
  await search.lookup('Zoë', 'people');
  let arrive = (_reply: FakeReply) => {};
  answer = () =>
    new Promise((resolve) => {
      arrive = resolve;
    });
  const late = search.query({ query: 'max' });
  await vi.waitFor(() => expect(calls).toHaveLength(2));
  emptySessionCaches();
  arrive(found([[5, 'Max']]));
  await late;

  answer = () => found([[70, 'Somebody else']]);
  expect(await search.lookup('Zoë', 'people')).toEqual([70]);
  expect(await search.lookup('Max', 'people')).toEqual([70]);
});
