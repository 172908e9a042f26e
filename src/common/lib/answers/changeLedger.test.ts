import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptySessionCaches } from '../request/sessionCaches';
import { type Change, carryOut } from './changeLedger';

const SECOND = 1000;

beforeEach(() => {
  vi.useFakeTimers();
  emptySessionCaches();
});
afterEach(() => {
  vi.useRealTimers();
});

/** A change whose requests are answered by hand. */
const wish = (kind: Change<string>['kind'], text: string, found?: string) => {
  const answers: ((answer: string) => void)[] = [];
  const change = {
    kind,
    place: 'lt1',
    wish: text,
    send: vi.fn(() => new Promise<string>((resolve) => answers.push(resolve))),
    find: vi.fn(async () => found),
  };
  const press = () => carryOut(change).answer.catch((failure) => failure);
  return { ...change, press, answer: () => answers.shift()?.(text) };
};

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * SECOND);

test('a stop waits for a save that hangs, at most for a minute in which the machine is awake', async () => {
  const save = wish('save', 'notes');
  const stop = wish('press', 'stop');
  const add = wish('time', 'add');
  save.press();
  await pass(10);
  stop.press();
  add.press();
  // The lid is closed for a night.
  vi.advanceTimersByTime(8 * 3600 * SECOND);
  await pass(45);
  expect(stop.send).not.toHaveBeenCalled();
  await pass(10);
  expect(stop.send).toHaveBeenCalledOnce();
  expect(add.send).toHaveBeenCalledOnce();
});

test('what may have been carried out is looked for before it is sent again', async () => {
  const first = wish('time', 'add');
  const told = first.press();
  await pass(61);
  expect(await told).toMatchObject({ timeout: true });

  const second = wish('time', 'add', 'found');
  expect(await second.press()).toBe('found');
  expect(second.send).not.toHaveBeenCalled();

  const meantAgain = wish('time', 'add', 'found');
  meantAgain.press();
  await pass(0);
  expect(meantAgain.send).toHaveBeenCalledOnce();
});
