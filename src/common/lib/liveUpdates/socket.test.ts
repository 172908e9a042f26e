import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { liveUpdateSession } from '../request/liveUpdateSession';
import { service, tellOfAnswer, tellOfOutage } from '../request/outages';
import { initializeTestConfig } from '../request/testing/initializeTestConfig';
import { ensureConnectionClosed, socket } from '.';

type Client = {
  transports: string[] | undefined;
  isClosed: boolean;
  sent: string[];
  drop: () => void;
  onopen?: () => void;
  onclose?: (event?: { wasClean: boolean }) => void;
  onheartbeat?: () => void;
  onmessage?: (event: { data: string }) => void;
};

const clients = vi.hoisted((): Client[] => []);

vi.mock('sockjs-client', () => {
  class FakeClient implements Client {
    isClosed = false;
    sent: string[] = [];
    onopen?: () => void;
    onclose?: Client['onclose'];
    transports: string[] | undefined;
    constructor(_url: string, _protocols: null, options: { transports?: string[] }) {
      this.transports = options.transports;
      clients.push(this);
    }
    drop() {
      this.isClosed = true;
      this.onclose?.();
    }
    send(text: string) {
      this.sent.push(JSON.parse(text).event);
    }
    close() {
      this.isClosed = true;
      setTimeout(() => this.onclose?.({ wasClean: true }));
    }
  }
  return { default: FakeClient };
});

initializeTestConfig();

const options = {
  jwt: 'token',
  currentUser: { cid: 1, admin_id: 104 },
  onSocketMessageReceive: () => undefined,
};
const getLatest = () => clients.at(-1) as Client;

/** How long the page waits before its next attempt, in seconds. */
const waitForAttempt = () => {
  const count = clients.length;
  let seconds = 0;
  while (clients.length === count && seconds < 200) {
    vi.advanceTimersByTime(1000);
    seconds += 1;
  }
  return seconds;
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  globalThis.reduxStoreDispatch = undefined;
});
afterEach(() => {
  ensureConnectionClosed();
  tellOfAnswer();
  // The next test's pauses begin with a short one.
  socket.retryNow();
  vi.useRealTimers();
});

test('attempts become rarer, but never rarer than one in a minute or so', () => {
  socket.init(options);
  const waits = Array.from({ length: 9 }, () => {
    getLatest().drop();
    return waitForAttempt();
  });
  expect(waits).toEqual([1, 2, 4, 8, 16, 32, 64, 64, 64]);

  getLatest().onopen?.();
  expect(getLatest().sent).toEqual(['initConn']);
  getLatest().drop();
  expect(waitForAttempt()).toBe(1);
});

test.each([
  ['without a token that holds', null, []],
  ['with one that the service refuses', 'refused', ['initConn']],
])('%s attempts become rarer, too', async (_case, token, sent) => {
  socket.init(options);
  getLatest().onopen?.();
  getLatest().drop();
  const waits = [waitForAttempt()];
  globalThis.reduxStoreDispatch = async () => token;
  for (let attempts = 0; attempts < 3; attempts += 1) {
    getLatest().onopen?.();
    await vi.advanceTimersByTimeAsync(0);
    if (token) getLatest().onclose?.({ wasClean: true });
    expect(getLatest().sent).toEqual(sent);
    waits.push(waitForAttempt());
  }
  expect(waits).toEqual([1, 2, 4, 8]);

  getLatest().onopen?.();
  await vi.advanceTimersByTimeAsync(0);
  getLatest().onheartbeat?.();
  getLatest().onclose?.({ wasClean: true });
  expect(waitForAttempt()).toBe(token ? 1 : 16);
});

test('polls end when others answer for the service, and are left out until it answers itself', () => {
  socket.init(options);
  const polling = getLatest();
  expect(polling.transports).toBeUndefined();
  tellOfOutage();
  expect(polling.isClosed).toBe(true);
  waitForAttempt();
  expect(getLatest().transports).toEqual(['websocket']);

  getLatest().onopen?.();
  tellOfOutage();
  expect(getLatest().isClosed).toBe(false);
  tellOfAnswer();
  getLatest().drop();
  waitForAttempt();
  expect(getLatest().transports).toBeUndefined();
});

test('a reason to try ends the pause, and opens nothing beside what is open or being opened', () => {
  socket.init(options);
  for (let drops = 0; drops < 6; drops += 1) {
    getLatest().drop();
    waitForAttempt();
  }
  getLatest().drop();
  const count = clients.length;
  socket.retryNow();
  expect(clients).toHaveLength(count + 1);
  socket.retryNow();
  getLatest().onopen?.();
  socket.retryNow();
  expect(clients).toHaveLength(count + 1);
});

test('nothing comes of a connection that was given up, open, opening or waiting', () => {
  socket.init(options);
  const first = getLatest();
  socket.init(options);
  expect(first.isClosed).toBe(true);
  first.onopen?.();
  expect(liveUpdateSession.isOpen).toBe(false);

  getLatest().onopen?.();
  ensureConnectionClosed();
  expect(getLatest().sent).toEqual(['initConn', 'close']);
  socket.init(options);
  getLatest().drop();
  ensureConnectionClosed();
  const count = clients.length;
  vi.advanceTimersByTime(1e6);
  expect(clients).toHaveLength(count);
});

test('a connection that died is replaced, after a sleep within seconds of waking', () => {
  socket.init(options);
  const { uuid } = socket;
  const first = getLatest();
  first.onopen?.();
  // Not every service sends heartbeats.
  const signs = [() => first.onheartbeat?.(), () => first.onmessage?.({ data: '{}' })];
  for (const giveSign of signs) {
    for (let beat = 0; beat < 10; beat += 1) {
      giveSign();
      vi.advanceTimersByTime(25_000);
    }
    expect(getLatest()).toBe(first);
  }

  vi.setSystemTime(Date.now() + 3600_000);
  vi.advanceTimersByTime(5000);
  expect(getLatest()).not.toBe(first);
  expect(first.isClosed).toBe(true);
  expect(liveUpdateSession).toMatchObject({
    isOpen: false,
    uuid: expect.not.stringMatching(`${uuid}`),
  });

  // Who wakes doesn't wait for the next check.
  const awakened = getLatest();
  awakened.onopen?.();
  vi.setSystemTime(Date.now() + 3600_000);
  socket.retryNow();
  expect(getLatest()).not.toBe(awakened);

  // One that dies before its first sign of life is no exception.
  const second = getLatest();
  second.onopen?.();
  vi.advanceTimersByTime(60_000);
  expect(getLatest()).toBe(second);
  expect(service.isLost).toBe(false);
  vi.advanceTimersByTime(40_000);
  expect(getLatest()).not.toBe(second);
  expect(service.isLost).toBe(true);
});
