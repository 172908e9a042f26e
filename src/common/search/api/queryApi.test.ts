/*
 * Runs queryApi against a faked fetch, so that the tests can check both the request bodies it
 * sends and the items it makes of the replies. The fake records what it is asked in `calls` and
 * takes its reply from `answer`, which a test may replace at any moment, even between two pages.
 * Both are set anew before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { logger } from '@/libs/logger/logger';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { fakePublishedStore } from '../../lib/request/testing/fakePublishedStore';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from '../../lib/request/testing/tokens';
import { queryApi } from './queryApi';

let calls: RecordedCall[];
let answer: (page: number) => FakeReply | Promise<FakeReply>;

const bodies = () => calls.map(({ body }) => JSON.parse(String(body)));
const askedPages = () => bodies().map(({ pagination }) => pagination?.page ?? 1);

beforeAll(initializeTestConfig);
beforeEach(() => {
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(6000) });
  vi.spyOn(featureFlags, 'isFeatureEnabled').mockReturnValue(true);
  // By default each page holds one person whose id is the page number, so the ids in a result tell
  // which pages went into it. The headers announce 4 pages for 151 records.
  answer = (page) => ({
    json: [{ id: page, name: `Ann ${page}`, type: 'people' }],
    headers: { 'x-pagination-page-count': '4', 'x-pagination-total-count': '151' },
  });
  // `answer` is read at the time of each call, so a later assignment takes effect without faking
  // fetch again. A body without pagination counts as page 1.
  calls = fakeFetch(({ body }) => answer(JSON.parse(String(body)).pagination?.page ?? 1));
});

test('asks for three letters or within a category', async () => {
  const found = await queryApi({ query: 'ab' });
  expect([found.items, found.count, found.hasNextPage()]).toEqual([[], 0, false]);
  expect(await found.fetchNextPage()).toEqual([]);
  await queryApi({ query: 'abc', category: 'savedSearches' });
  expect(calls).toEqual([]);

  // Without a category the first request carries no pagination, while with one it asks for page 1
  // outright. Two letters are enough there, since the category lifts the minimum length.
  await queryApi({ query: 'abc' });
  await queryApi({ query: 'ab', category: 'timeoffs' });
  expect(bodies()).toEqual([
    { query: 'abc', alg: 'contains' },
    {
      query: 'ab',
      filter: { key: 'category', value: 'timeOffType' },
      pagination: { page: 1, pageSize: 50 },
      alg: 'contains',
    },
  ]);
});

test('a page that failed is asked for again before the next new one', async () => {
  vi.spyOn(logger, 'log').mockReturnValue();
  const found = await queryApi({ query: 'ann' });
  expect(found.count).toBe(151);
  const answerAll = answer;
  answer = (page) => (page === 2 ? { status: 422, json: {} } : answerAll(page));
  // Both calls start before either reply arrives. Each takes its page number before it first
  // waits, so they ask for pages 2 and 3 and not twice for page 2.
  const [second, third] = await Promise.allSettled([found.fetchNextPage(), found.fetchNextPage()]);
  expect([second.status, third.status]).toEqual(['rejected', 'fulfilled']);

  answer = answerAll;
  // Page 2 is waiting among the failed ones and goes first, so the call after this one gets page
  // 4.
  await found.fetchNextPage();
  const items = await found.fetchNextPage();
  expect(found.hasNextPage()).toBe(false);
  expect(await found.fetchNextPage()).toEqual(items);
  expect(askedPages()).toEqual([1, 2, 3, 2, 4]);
  // Sorted because items stand in the order their pages arrived, with those of page 2 behind those
  // of page 3.
  expect(items.map(({ id }) => id).sort()).toEqual([1, 2, 3, 4]);
});

// Zoë and zoe are folded to the same name and type, so they become one person that keeps the id
// and spelling of the first. Record 2 has no meta, which counts as active, and that makes the
// whole suggestion active.
test('records of one name are one suggestion, active when any of them is', async () => {
  const inactive = { meta: { isActive: 0 } };
  answer = () => ({
    json: [
      { id: 1, name: 'Zoë', type: 'people', ...inactive },
      { id: 2, name: 'zoe', type: 'people' },
      { id: 3, name: 'Zoe', type: 'project', ...inactive },
      { id: 4, name: 'Zoe', type: 'department', meta: { parent_department_id: 9 } },
      { id: 5, name: 'Zoe', type: 'role' },
    ],
  });
  const { items } = await queryApi({ query: 'zoe' });
  const normalizedVal = 'zoe';
  expect(items).toEqual([
    { type: 'person', val: 'Zoë', normalizedVal, id: 1, isActive: true },
    { type: 'project', val: 'Zoe', normalizedVal, id: 3, isActive: false },
    { type: 'department', val: 'Zoe', normalizedVal, id: 4, parent_id: 9 },
    { type: 'jobTitle', val: 'Zoe', normalizedVal, id: 5 },
  ]);
});
