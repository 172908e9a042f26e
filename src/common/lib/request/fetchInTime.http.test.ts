import { once } from 'node:events';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { fetchInTime, renewReads } from './fetchInTime';
import { service, tellOfAnswer } from './outages';
import { emptySessionCaches } from './sessionCaches';

const SECOND = 1000;

let accept: (answer: ServerResponse) => void;
const server = createServer((_request, answer) => accept(answer));
let origin: string;

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The test before may have left the service slow.
  const { answer, readWhole } = await ask('/quick');
  answer.end();
  await readWhole();
  tellOfAnswer();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Asks, and gives the answer that the server is to write. */
const ask = async (path: string, method = 'GET') => {
  const accepted = new Promise<ServerResponse>((resolve) => {
    accept = resolve;
  });
  const reply = fetchInTime(`${origin}${path}`, { method });
  const readWhole = async () => {
    try {
      return await (await reply).text();
    } catch (failure) {
      return Object(failure).timeout ? 'timed out' : failure;
    }
  };
  return { reply, readWhole, answer: await accepted };
};

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * SECOND);

test('a read that meets silence is given up, and has more time when it is asked again', async () => {
  const first = await ask('/slow?day=1');
  const outcome = first.readWhole();
  await pass(30);
  expect(await outcome).toBe('timed out');
  expect(service.isLost).toBe(true);

  const second = await ask('/slow?day=2');
  await pass(45);
  second.answer.end('heard');
  expect(await second.readWhole()).toBe('heard');
});

test('silence about one read is no outage while others are answered', async () => {
  const silent = await ask('/silent');
  const outcome = silent.readWhole();
  const other = await ask('/other');
  other.answer.end('here');
  await other.readWhole();
  await pass(30);
  expect(await outcome).toBe('timed out');
  expect(service.isLost).toBe(false);
});

test('a read that waits over a dead connection is sent anew once the service is back', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const { readWhole } = await ask('/dead');
  await pass(10);
  const again = new Promise<ServerResponse>((resolve) => {
    accept = resolve;
  });
  renewReads();
  (await again).end('here');
  expect(await readWhole()).toBe('here');
});

test('a read whose answer has stopped is sent anew then, too', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const { answer, readWhole } = await ask('/half');
  answer.write('he');
  await pass(10);
  const again = new Promise<ServerResponse>((resolve) => {
    accept = resolve;
  });
  renewReads();
  (await again).end('here');
  expect(await readWhole()).toBe('here');
});

/** What the network gives from now on, piece by piece. */
const answerByHand = () => {
  const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
  const writer = writable.getWriter();
  vi.stubGlobal('fetch', async (_url: string, { signal }: RequestInit) => {
    signal?.addEventListener('abort', () => writer.abort(signal.reason));
    return new Response(readable);
  });
  return { write: (text: string) => writer.write(Buffer.from(text)), end: () => writer.close() };
};

test('an answer may take as long as it keeps coming, and fails where it stops', async () => {
  const long = answerByHand();
  const whole = fetchInTime(origin);
  for (const piece of ['a', 'b', 'c']) {
    await long.write(piece);
    await pass(20);
  }
  void long.end();
  expect(await (await whole).text()).toBe('abc');

  const half = answerByHand();
  const outcome = expect(fetchInTime(origin)).rejects.toMatchObject({ timeout: true });
  await half.write('a');
  await pass(30);
  await outcome;
});

test('a connection that breaks within an answer is lost like one that breaks before', async () => {
  const { answer, readWhole } = await ask('/half');
  answer.write('he', () => answer.destroy());
  expect(await readWhole()).toEqual(new TypeError('Failed to fetch'));
});

test('a change is waited for, but not for good', async () => {
  const saved = await ask('/save', 'POST');
  await pass(4 * 60);
  saved.answer.end('saved');
  expect(await saved.readWhole()).toBe('saved');

  const lost = await ask('/save', 'POST');
  const outcome = lost.readWhole();
  await pass(5 * 60);
  expect(await outcome).toBe('timed out');
});

test('a sign-out ends the reads under way, also half-way, and no change', async () => {
  const silent = await ask('/silent');
  const half = await ask('/half');
  half.answer.write('he');
  const save = await ask('/save', 'POST');
  const outcomes = [silent, half].map(({ readWhole }) => readWhole());
  const closed = [silent, half].map(({ answer }) => once(answer, 'close'));
  emptySessionCaches();
  const signedOut = new Error('Signed out before the answer had come');
  expect(await Promise.all(outcomes)).toEqual([signedOut, signedOut]);
  await Promise.all(closed);
  save.answer.end('saved');
  expect(await save.readWhole()).toBe('saved');
});

test('a service that needs long for all it answers is heard the first time from then on', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const late = await ask('/late', 'POST');
  await pass(35);
  late.answer.end('saved');
  await late.reply;

  for (const path of ['/list', '/list', '/other']) {
    const read = await ask(path);
    await pass(35);
    read.answer.end('heard');
    expect(await read.readWhole()).toBe('heard');
  }
});
