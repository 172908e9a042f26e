import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cachedFetch } from './cachedFetch';
import { purgeCachedResponse, setCachedResponse } from './responseCache';
import { emptySessionCaches } from './sessionCaches';
import { fakeFetch } from './testing/fakeFetch';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  emptySessionCaches();
  vi.useRealTimers();
});

/** The caller reads its reply; the copy for the cache is read in the background. */
const read = async (...args: Parameters<typeof cachedFetch>) => {
  const reply = await cachedFetch(...args);
  const text = await reply.text();
  await vi.advanceTimersByTimeAsync(1);
  return text;
};

test('a read is repeated from memory until its lifetime ends', async () => {
  const calls = fakeFetch(() => ({ json: { number: calls.length } }));
  expect(await read('/a')).toBe('{"number":1}');
  const repeated = await cachedFetch('/a');
  expect([repeated.status, [...repeated.headers]]).toEqual([200, []]);
  expect(await repeated.text()).toBe('{"number":1}');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await read('/a')).toBe('{"number":2}');

  await read('/b', 30);
  await vi.advanceTimersByTimeAsync(29_000);
  expect(await read('/b')).toBe('{"number":3}');
  expect(calls).toHaveLength(3);
});

test('two requests share an answer only when method and body are the same, too', async () => {
  const calls = fakeFetch(({ method, body }) => ({ json: `${method} ${body}` }));
  const post = (body: BodyInit) => read('/report', { method: 'POST', body });
  expect(await post('q=1')).toBe('"POST q=1"');
  expect(await post('q=2')).toBe('"POST q=2"');
  expect(await read('/report')).toBe('"GET undefined"');
  expect(await post('q=1')).toBe('"POST q=1"');
  expect(calls).toHaveLength(3);
  await post(new FormData());
  await post(new FormData());
  expect(calls).toHaveLength(5);
});

test.each([
  ['a failure', { status: 500, json: {} }],
  ['a picture', { text: 'x', headers: { 'Content-Type': 'image/png' } }],
  ['the sign-in page', { text: 'x', redirectedTo: '/login' }],
])('%s is never kept', async (_case, reply) => {
  const calls = fakeFetch(() => reply);
  await read('/a');
  await read('/a');
  expect(calls).toHaveLength(2);
});

test('the next user meets no answer of the last one, also none that was under way', async () => {
  const calls = fakeFetch(() => ({ json: 'first' }));
  await read('/a');
  const late = cachedFetch('/b');
  emptySessionCaches();
  await late;
  await vi.advanceTimersByTimeAsync(1);
  await read('/a');
  await read('/b');
  expect(calls).toHaveLength(4);
});

test('what is stored by hand answers a read until it is purged', async () => {
  const calls = fakeFetch(() => ({ json: 'sent' }));
  setCachedResponse({ key: '/a', value: { b: 1 } });
  expect(await read('/a')).toBe('{"b":1}');
  purgeCachedResponse('/a');
  expect(await read('/a')).toBe('"sent"');
  expect(calls).toHaveLength(1);
});
