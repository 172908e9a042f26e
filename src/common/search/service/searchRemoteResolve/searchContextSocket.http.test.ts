/*
 * Tries the real socket client against a served test company: who may follow a search context, how
 * reading ends and whether the token gets stored. The contexts it follows come from a real search
 * request made after signing in.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { search } from '../../../api3/search';
import { serveCompany } from '../../../store/testing/serveCompany';
import { signInToService } from '../../../store/testing/signInToService';
import { createSearchContextSocket, type SearchContextSocket } from './searchContextSocket';

serveCompany();
let socket: ReturnType<typeof createSearchContextSocket>;
const save = vi.fn();

beforeEach(() => {
  // The stub records each write, so the test can show that the socket client leaves no token in
  // local storage.
  vi.stubGlobal('localStorage', { setItem: save, getItem: () => null, removeItem: () => {} });
  socket = createSearchContextSocket();
});
afterEach(() => {
  socket.disconnect();
  vi.unstubAllGlobals();
});

const openContext = async () => {
  const { accessToken } = (await signInToService()).getState().jwt;
  const { contextId } = await search.resolve({
    query: { filters: [], logicalOperator: 'and' },
    context: 'schedule',
  });
  return { accessToken: accessToken ?? '', contextId };
};

/**
 * Collects message types until the channel ends. A refused subscription is thrown out of the loop
 * and rejects the promise.
 */
const readAll = async (from: SearchContextSocket, contextId: string) => {
  const types: string[] = [];
  for await (const { type } of from.subscribe(contextId)) types.push(type);
  return types;
};

test('only who is signed in may follow a search, and the token is written nowhere', async () => {
  const { accessToken, contextId } = await openContext();
  // Someone not signed in gets the same answer as someone signed in who names an unknown context.
  await expect(readAll(socket, contextId)).rejects.toThrow('No such search context');
  await expect(socket.authenticate('made up')).rejects.toThrow();

  expect(await socket.authenticate(accessToken)).toMatchObject({ isAuthenticated: true });
  await expect(readAll(socket, 'unknown')).rejects.toThrow('No such search context');
  // Not awaited yet, as the reading lasts until the channel is closed. Unsubscribing ends it
  // without an error, and since no message came, the list is empty.
  const reading = readAll(socket, contextId);
  socket.unsubscribe(contextId);
  expect(await reading).toEqual([]);
  expect(save).not.toHaveBeenCalled();
});
