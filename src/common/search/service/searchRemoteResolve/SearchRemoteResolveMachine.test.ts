/*
 * Drives the search machine, together with its real sign-in and subscription actors, against a
 * fake socket and a fake search. Tests send events, let pending promises run by moving the fake
 * clock by zero, and then look at the machine's state, the results it emitted and the calls it
 * made. Exact waits are checked one millisecond before they end and again when they do.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createActor, fromPromise } from 'xstate';
import type { FoundIds } from '../../../store/searchResults/searchResults.selectors';
import type { SearchResolveOutput, SearchResolveParams } from '../../api/types';
import { SearchRemoteResolveMachine } from './SearchRemoteResolveMachine';
import type { ContextMessage } from './searchContextSocket';

const EXPIRY = { type: 'com.tavro.search.context-expiry' };
const params: SearchResolveParams = { filters: [], context: 'schedule', user: {} };
/**
 * The message carries plain arrays of ids, as the service sends them; the machine is expected to
 * emit them as sets.
 */
const update = (...people: number[]) => ({
  type: 'com.tavro.search.context-update',
  data: { result: { people } },
});

/** A channel that gives what it is told to, until it is told to fail. */
const createChannel = () => {
  // Holds the two ends of the promise the reader is waiting on now. Until somebody reads, both do
  // nothing, so a message said too early is lost.
  let settle = { resolve: (_message: ContextMessage) => {}, reject: (_error: Error) => {} };
  // Each round makes a new promise and puts its ends into `settle`, so one call of `say` gives
  // exactly one message. A rejection is thrown out of the loop and ends the reading.
  async function* read() {
    for (;;) {
      yield await new Promise<ContextMessage>((resolve, reject) => {
        settle = { resolve, reject };
      });
    }
  }
  return {
    read,
    say: async (message: ContextMessage) => {
      settle.resolve(message);
      // Moving the clock by zero fires no later timer but lets the promise callbacks run, so the
      // machine has handled the message when `say` returns.
      await vi.advanceTimersByTimeAsync(0);
    },
    fail: async () => {
      settle.reject(new Error('refused'));
      await vi.advanceTimersByTimeAsync(0);
    },
  };
};

/**
 * Builds a started machine with its fakes. Only the search actor is replaced; signing in and
 * subscribing run their own code on the fake socket.
 */
const start = () => {
  const channel = createChannel();
  const socket = {
    authenticate: vi.fn(async (_token: string) => ({ isAuthenticated: true })),
    subscribe: vi.fn((_channel: string) => channel.read()),
    unsubscribe: vi.fn(),
  };
  // Numbers the answers, so a test can tell which search a result or subscription came from: the
  // second call gives 'context 2' and person 2.
  let count = 0;
  const resolve = vi.fn(
    async (_input: SearchResolveParams | null): Promise<SearchResolveOutput> => {
      count += 1;
      return { contextId: `context ${count}`, result: { people: new Set([count]) } };
    },
  );
  const machine = createActor(
    SearchRemoteResolveMachine.provide({
      actors: {
        searchResolve: fromPromise<SearchResolveOutput, SearchResolveParams | null>(({ input }) =>
          resolve(input),
        ),
      },
    }),
    { input: { socket } },
  );
  const results: FoundIds[] = [];
  // Listening begins before the start, so no emitted result can be missed.
  machine.on('searchResultsUpdated', ({ payload }) => results.push(payload));
  machine.start();
  return {
    ...{ channel, socket, resolve, machine, results },
    state: () => machine.getSnapshot().value,
    search: () => machine.send({ type: 'searchParamsUpdated', payload: params }),
    signIn: (payload = 'token') => machine.send({ type: 'authTokenReceived', payload }),
    settle: () => vi.advanceTimersByTimeAsync(0),
  };
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('results come before the socket is signed in, changes after', async () => {
  const { channel, machine, results, search, settle, signIn, socket, state } = start();
  search();
  await settle();
  // The search has emitted its result although no token was given; only following the changes has
  // to wait for the sign-in.
  expect([state(), results.length]).toEqual(['waitingForSocketAuth', 1]);

  signIn();
  await settle();
  expect(socket.subscribe).toHaveBeenCalledWith('context 1');
  await channel.say(update(4, 5));
  await channel.say({ type: 'anything else' });
  // The message of an unknown type came last, yet the newest result is still the one from the
  // update before it.
  expect(results.at(-1)).toEqual({ people: new Set([4, 5]) });

  // Expiry ends the old subscription, searches again with the stored filters and subscribes to the
  // new context, all without a new event from outside.
  await channel.say(EXPIRY);
  expect(socket.unsubscribe).toHaveBeenCalledWith('context 1');
  expect(socket.subscribe).toHaveBeenLastCalledWith('context 2');

  machine.send({ type: 'searchParamsUpdatedWithNoFilters' });
  expect(socket.unsubscribe).toHaveBeenLastCalledWith('context 2');
  // With no filters there is nothing to find again, so this request is ignored while the machine
  // is waiting.
  machine.send({ type: 'searchContextRevalidationRequested' });
  expect(state()).toBe('waiting');
});

test('a failed search waits longer each time, and no longer than until the next filter', async () => {
  const { resolve, search, settle, state } = start();
  resolve.mockRejectedValue(new Error('offline'));
  search();
  await settle();
  // The count starts at 1 and is raised before the wait is worked out, so the first failure waits
  // 2 * 500 = 1000 ms, the next 3 * 500 = 1500, then 4 * 500 = 2000.
  for (const delay of [1000, 1500, 2000]) {
    const calls = resolve.mock.calls.length;
    await vi.advanceTimersByTimeAsync(delay - 1);
    expect(resolve).toHaveBeenCalledTimes(calls);
    await vi.advanceTimersByTimeAsync(1);
    expect(resolve).toHaveBeenCalledTimes(calls + 1);
  }
  resolve.mockResolvedValue({ contextId: 'a', result: {} });
  // The fourth failure has begun a wait of 2500 ms. New filters leave that state at once, which
  // also cancels its timer, as the count of zero below shows.
  search();
  await settle();
  expect(state()).toBe('waitingForSocketAuth');
  expect(vi.getTimerCount()).toBe(0);
});

test('what an older search finds is dropped', async () => {
  const { resolve, results, search, settle } = start();
  let arrive = (_output: SearchResolveOutput) => {};
  // Only the first search hangs on this promise. The second gets the numbered answer, and as it is
  // the first to be counted, it finds person 1.
  resolve.mockReturnValueOnce(
    new Promise((settleFirst) => {
      arrive = settleFirst;
    }),
  );
  search();
  search();
  await settle();
  // The second search re-entered the state and stopped the first one's actor, so this late answer
  // reaches nobody.
  arrive({ contextId: 'old', result: { people: new Set([99]) } });
  await settle();
  expect(results).toEqual([{ people: new Set([1]) }]);
});

test('a channel that can no longer be read leads to a new search after a pause', async () => {
  const { channel, resolve, search, settle, signIn, socket, state } = start();
  signIn();
  search();
  await settle();
  await channel.fail();
  // The machine is in its pause and the service hasn't been asked again: the one call is the
  // search from before the failure.
  expect([state(), resolve.mock.calls.length]).toEqual(['resolveFailed', 1]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(state()).toBe('subscribed');
  expect(socket.subscribe).toHaveBeenLastCalledWith('context 2');
});

test('signing in is tried again whether refused or broken off, until somebody signs out', async () => {
  const { machine, settle, signIn, socket } = start();
  const child = machine.getSnapshot().context.authMachine;
  socket.authenticate.mockResolvedValueOnce({ isAuthenticated: false });
  socket.authenticate.mockRejectedValue(new Error('lost'));
  signIn();
  await settle();
  // Here the count is raised after the wait, so the waits are 1 * 500 and 2 * 500 ms. A refusal
  // and a broken connection count alike.
  for (const [index, delay] of [500, 1000].entries()) {
    await vi.advanceTimersByTimeAsync(delay - 1);
    expect(socket.authenticate).toHaveBeenCalledTimes(index + 1);
    await vi.advanceTimersByTimeAsync(1);
    expect(socket.authenticate).toHaveBeenCalledTimes(index + 2);
  }
  // Signing out leaves the failed state and with it the timer of 1500 ms, so a whole minute brings
  // no fourth call.
  child.send({ type: 'signedOut' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(socket.authenticate).toHaveBeenCalledTimes(3);

  // An answer that the sign-out overtook counts for nobody.
  socket.authenticate.mockResolvedValue({ isAuthenticated: true });
  signIn();
  child.send({ type: 'signedOut' });
  await settle();
  expect(child.getSnapshot().value).toBe('unauthenticated');
});
