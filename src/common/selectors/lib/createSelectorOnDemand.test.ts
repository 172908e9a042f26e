import { expect, test, vi } from 'vitest';
import { createSelectorOnDemand } from './createSelectorOnDemand';

type State = { user: string; people: readonly string[] };

test('only what was read is worked out, and makes another record when it changes', () => {
  const count = vi.fn(({ people }: State) => people.length);
  const select = createSelectorOnDemand({ user: ({ user }: State) => user, count });
  const first = select({ user: 'Ada', people: [] });
  expect(first.user).toBe('Ada');
  expect(select({ user: 'Ada', people: ['Ada'] })).toBe(first);
  expect(count).not.toHaveBeenCalled();
  // As the store is now, not as it was when the record was made.
  expect(first.count).toBe(1);

  const second = select({ user: 'Ada', people: ['Ada', 'Grace'] });
  expect([first.count, second.count]).toEqual([1, 2]);
  expect(select({ user: 'Ada', people: ['Grace', 'Ada'] })).toBe(second);
  // Nobody has read this record's user, but that of the one before may still be on show.
  expect(select({ user: 'Grace', people: ['Grace', 'Ada'] })).not.toBe(second);
});

test('a former record holds no former state', () => {
  const select = createSelectorOnDemand({
    user: ({ user }: State) => user,
    all: (state: State) => state,
  });
  const former = select({ user: 'Ada', people: [] });
  expect(former.user).toBe('Ada');
  const state = { user: 'Grace', people: [] };
  expect(select(state)).not.toBe(former);
  expect(former.all).toBe(state);
});
