/*
 * Runs the live-update socket over real HTTP, first against a test service and then against a bare
 * server that stands for an interfering network. init signs in and opens the connection, received
 * frames gather in one shared array, and the service's listener count tells when a connection is
 * up or gone. Each test ends with the connection closed and that count back at 0, so that the next
 * one starts from there.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { delay } from '../promise';
import { liveUpdateSession } from '../request/liveUpdateSession';
import { ensureConnectionClosed, socket } from './socket';

const getService = serveCompany();

const user = { cid: 1, admin_id: 104 };
const frames: unknown[] = [];
const onDelivery = vi.fn();

const init = async () => {
  const store = await signInToService();
  const jwt = store.getState().jwt.accessToken;
  const onSocketMessageReceive = (frame: unknown) => frames.push(frame);
  socket.init({ jwt, currentUser: user, onSocketMessageReceive, onDelivery });
  return store;
};
const waitForListeners = (count: number) =>
  vi.waitFor(() => expect(getService().listenerCount()).toBe(count));
const push = (marker: number) => getService().push({ update: { marker } });
/**
 * Compares the whole list, so a repeated or stray frame fails as well as a lost one.
 */
const expectFrames = (...markers: number[]) =>
  vi.waitFor(() =>
    expect(frames).toEqual(markers.map((marker) => ({ event: 'update', data: { marker } }))),
  );

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(logger, 'warn').mockReturnValue();
  // Emptied in place, because the message callback pushes to this very array.
  frames.length = 0;
});
afterEach(async () => {
  ensureConnectionClosed();
  await waitForListeners(0);
});

test('a connection delivers until it is closed', async () => {
  await init();
  await waitForListeners(1);
  expect(socket.uuid).toMatch(/^1-104-[0-9a-f-]{36}$/);
  expect(liveUpdateSession.isOpen).toBe(true);
  push(1);
  await expectFrames(1);

  ensureConnectionClosed();
  expect(liveUpdateSession.isOpen).toBe(false);
  await waitForListeners(0);
  expect(onDelivery).toHaveBeenCalledOnce();
});

test('a dropped connection comes back with a token that still holds, and says so', async () => {
  const { getState } = await init();
  await waitForListeners(1);
  const { uuid } = socket;
  const { accessToken } = getState().jwt;
  getService().expireTokens();
  // Moves only the date, as timers aren't faked, so the polling of waitFor goes on. It comes
  // before the drop, so that the reconnect meets an outdated token.
  vi.setSystemTime(Date.now() + 2 * 3600_000);
  getService().dropLiveConnections();
  // Without this wait, the count of 1 below could still be that of the old connection.
  await vi.waitFor(() => expect(liveUpdateSession.isOpen).toBe(false));

  await waitForListeners(1);
  expect(getState().jwt.accessToken).not.toBe(accessToken);
  expect(socket.uuid).not.toBe(uuid);
  // Two connections have opened and nothing has been pushed yet: the count follows connections,
  // not frames.
  expect(onDelivery).toHaveBeenCalledTimes(2);
  push(2);
  await expectFrames(2);
  vi.useRealTimers();
});

test.each([
  ['open', 'o\n', 2],
  ['opening', '<html>\n</html>', 1],
])(
  '%s polls end when a network answers them with a page of its own',
  async (_state, first, count) => {
    let polls = 0;
    const network = createServer(({ url = '' }, answer) => {
      // Rules out WebSocket, which makes the client poll.
      if (url.includes('/info')) return answer.end('{"websocket":false}');
      if (url.includes('/xhr_send')) return answer.writeHead(204).end();
      polls += 1;
      // In the 'open' case the first poll opens the connection and the second gets the page, so 2
      // are expected; in the 'opening' case the first gets it already, so 1.
      return answer.end(polls === 1 ? first : '<html>\n</html>');
    });
    await new Promise<void>((resolve) => network.listen(0, '127.0.0.1', resolve));
    onTestFinished(() => {
      network.close();
    });
    const socketServer = `http://127.0.0.1:${(network.address() as AddressInfo).port}`;
    vi.spyOn(config, 'api', 'get').mockReturnValue({ ...config.api, socketServer });
    socket.init({ jwt: 'token', currentUser: user, onSocketMessageReceive: vi.fn(), onDelivery });
    await vi.waitFor(() => expect(polls).toBeGreaterThanOrEqual(count));
    // Leaves time for a further poll, which would raise the count.
    await delay(300);
    expect(polls).toBe(count);
  },
);
