import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { request } from './request';
import { fakePublishedStore } from './testing/fakePublishedStore';
import { initializeTestConfig } from './testing/initializeTestConfig';
import { secondsFromNow, tokenFor } from './testing/tokens';

const server = createServer(({ url }, reply) => {
  if (url === '/moved') reply.writeHead(302, { Location: '/login' }).end();
  else if (url === '/login') reply.setHeader('Content-Type', 'text/html').end('<form>');
  // Everything else begins its answer and never ends it.
  else reply.writeHead(url === '/refused' ? 500 : 200).write('{"message":');
});
let hostname: string;

beforeAll(async () => {
  initializeTestConfig();
  fakePublishedStore({ accessToken: tokenFor(7), expiry: secondsFromNow(900) });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  hostname = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test.each(['stalled', 'refused'])(
  'the time limit also ends an answer that is %s half-way',
  (path) =>
    expect(
      request.get(path, null, { version: '', hostname, jwt: true, timeout: 50 }),
    ).rejects.toMatchObject({ timeout: true }),
);

test('an ended session is a refusal, not a page', () =>
  expect(request.get('moved', null, { version: '', hostname })).rejects.toMatchObject({
    statusCode: 401,
  }));
