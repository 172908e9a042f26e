import { createStore } from 'redux';
import { expect, test, vi } from 'vitest';
import { batch, batchedNotifications } from './batch';

const createCounter = () =>
  createStore(
    (count: number = 0, action: { type: string }) => (action.type === 'add' ? count + 1 : count),
    batchedNotifications,
  );

test('subscribers hear of a batch once, with its last state, also when the batch throws', () => {
  const store = createCounter();
  const seen: number[] = [];
  store.subscribe(() => seen.push(store.getState()));

  batch(() => {
    store.dispatch({ type: 'add' });
    batch(() => store.dispatch({ type: 'add' }));
    expect(store.getState()).toBe(2);
  });
  expect(() =>
    batch(() => {
      store.dispatch({ type: 'add' });
      throw new Error('half-way');
    }),
  ).toThrow('half-way');
  store.dispatch({ type: 'add' });

  expect(seen).toEqual([2, 3, 4]);
});

test('whoever leaves during a batch is not called any more', () => {
  const store = createCounter();
  const listener = vi.fn();
  const leave = store.subscribe(listener);
  batch(() => {
    store.dispatch({ type: 'add' });
    leave();
  });
  expect(listener).not.toHaveBeenCalled();
});
