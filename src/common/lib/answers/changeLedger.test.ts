/*
 * Drives `sendInTurn` with fake timers and requests answered by hand, to fix how changes to one
 * place wait for each other, time out and are looked for after a lost answer. `wish` builds a
 * change, `press` hands it in, and `pass` moves the clock while promises go on. `loseWish`
 * followed by `repeatWish` gives the case in which a lost attempt may still turn up beside its
 * repetition.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { noop } from '@/libs/utils/noop';
import { delay } from '../promise';
import { emptySessionCaches } from '../request/sessionCaches';
import { type Change, sendInTurn } from './changeLedger';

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
  // Filled only when `send` is called, so a test has to let `pass` run before `answer` has
  // anything to settle.
  const answers: ((answer: string) => void)[] = [];
  const change = {
    kind,
    place: 'lt1',
    wish: text,
    send: vi.fn(() => new Promise<string>((resolve) => answers.push(resolve))),
    find: vi.fn(async () => found),
  };
  // A failure becomes the resolved value, so a test can examine it, and a press that nobody awaits
  // leaves no unhandled rejection.
  const press = () => sendInTurn(change).answer.catch((failure) => failure);
  return { ...change, press, answer: () => answers.shift()?.(text) };
};

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * SECOND);

const loseWish = async () => {
  const lost = wish('time', 'add');
  // Fails as `fetch` does without a connection, which doesn't tell whether the change was carried
  // out.
  lost.send.mockRejectedValue(new TypeError('Failed to fetch'));
  await lost.press();
  return lost;
};

/** The same once more, which is answered. Gives what takes back a late one. */
const repeatWish = async (seconds = 0) => {
  const second = wish('time', 'add');
  const takeBack = vi.fn(async () => undefined);
  const told = sendInTurn({ ...second, takeBack }).answer;
  await pass(seconds);
  second.answer();
  await told;
  return takeBack;
};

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
  // The synchronous jump over the night lets no promise go on in between. Awake time since the
  // save is now 10 + 45 = 55 seconds, short of the minute; the next step makes it 65.
  await pass(45);
  expect(stop.send).not.toHaveBeenCalled();
  await pass(10);
  expect(stop.send).toHaveBeenCalledOnce();
  expect(add.send).toHaveBeenCalledOnce();
});

test('what has waited until somebody signed out isn’t sent in the next person’s name', async () => {
  const save = wish('save', 'notes');
  const add = wish('time', 'add');
  save.press();
  const outcome = add.press();
  await pass(1);
  emptySessionCaches();
  save.answer();
  expect(await outcome).toBeInstanceOf(Error);
  expect(add.send).not.toHaveBeenCalled();
});

test('an answer that comes late counts at once, though a look for it is under way', async () => {
  const stop = wish('press', 'stop');
  // This look never ends, so only the late answer can settle `told`.
  stop.find.mockReturnValue(new Promise(noop));
  const told = stop.press();
  await pass(16);
  expect(stop.find).toHaveBeenCalledOnce();
  stop.answer();
  expect(await told).toBe('stop');
});

test('what may have been carried out is looked for before it is sent again', async () => {
  const first = wish('time', 'add');
  const told = first.press();
  await pass(61);
  expect(await told).toMatchObject({ timeout: true });

  // Only the first one knows what was there before it.
  first.find.mockResolvedValue('found');
  const second = wish('time', 'add');
  expect(await second.press()).toBe('found');
  expect(second.send).not.toHaveBeenCalled();

  // The second press has already been given what the first attempt led to, so this one is a new
  // wish and is sent, even though its own `find` has a result.
  const meantAgain = wish('time', 'add', 'found');
  meantAgain.press();
  await pass(0);
  expect(meantAgain.send).toHaveBeenCalledOnce();
});

test('after a change that succeeded, the same once more needs no look', async () => {
  const first = wish('time', 'add');
  const told = first.press();
  await pass(0);
  first.answer();
  await told;

  const second = wish('time', 'add');
  second.press();
  await pass(0);
  expect(second.send).toHaveBeenCalledOnce();
  expect(first.find).not.toHaveBeenCalled();
});

test('what a lost attempt leads to after the next one is taken back, once it can be', async () => {
  const first = await loseWish();

  const takeBack = await repeatWish();
  await pass(20);
  expect(takeBack).not.toHaveBeenCalled();

  // A look that fails mustn't end the search: a later one still finds 'late', which is taken back
  // once.
  first.find.mockRejectedValue(new TypeError('Failed to fetch'));
  await pass(100);
  first.find.mockResolvedValueOnce('late').mockResolvedValue(undefined);
  await pass(600);
  expect(takeBack.mock.calls).toEqual([['late', 'add']]);
  expect(vi.getTimerCount()).toBe(0);
});

test('what arrives while a long look is under way is taken back', async () => {
  const first = await loseWish();

  // Comes back empty after 100 seconds, so only another look can find what arrived in the
  // meantime.
  first.find.mockImplementationOnce(async () => {
    await delay(100 * SECOND);
    return undefined;
  });
  const takeBack = await repeatWish(100);
  first.find.mockResolvedValueOnce('late');
  await pass(100);
  expect(takeBack.mock.calls).toEqual([['late', 'add']]);
});

test('nobody looks for ever when the last of three equal wishes stays without an answer', async () => {
  const lost = await loseWish();
  const takeBack = await repeatWish();

  await lost.press();
  // What turns up now may stem from the third wish, which was lost too, so it has to stay.
  lost.find.mockResolvedValue('found');
  await pass(600);
  expect(takeBack).not.toHaveBeenCalled();
  expect(vi.getTimerCount()).toBe(0);
});
