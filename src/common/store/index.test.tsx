import { act, type ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { beforeEach, expect, test } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { batch } from '../lib/pageStore/batch';
import type { ReduxState } from '../state/reduxState';
import { provideStoreHoc, useAppDispatchDecorator, useAppSelectorWithParams } from '.';
import { type AppStore, createReduxStore } from './createReduxStore';

type Hours = { hours: Record<number, number> };
type Logged = { type: 'logged'; id: number; hours: number };
const logged = (id: number, hours: number): Logged => ({ type: 'logged', id, hours });
const hours = (state: Hours['hours'] = {}, action: Logged) =>
  action.type === 'logged' ? { ...state, [action.id]: action.hours } : state;

const selectHours = (state: unknown, id: number) => (state as Hours).hours[id];

let store: AppStore<Hours>;
beforeEach(() => {
  store = createReduxStore<Hours>({ hours });
});

const StoreProvider = ({ children }: { children: ReactNode }) => (
  <Provider store={store as never}>{children}</Provider>
);

const readHours = (first: number) =>
  renderHookForTest(
    (id: number) => useAppSelectorWithParams(selectHours, id),
    first,
    StoreProvider,
  );

test('a decorated action creator stays the same function and gives the dispatch result', async () => {
  const hook = renderHookForTest(() => useAppDispatchDecorator(logged), undefined, StoreProvider);
  hook.rerender(undefined);
  expect(hook.answers).toHaveLength(2);
  expect(hook.answers[1]).toBe(hook.answers[0]);
  expect(await hook.current(1, 8)).toEqual(logged(1, 8));
  expect(store.getState().hours[1]).toBe(8);
});

test('a batch of dispatches draws a component once, with the last state', () => {
  const hook = readHours(1);
  act(() =>
    batch(() => {
      store.dispatch(logged(1, 2));
      expect(store.getState().hours[1]).toBe(2);
      store.dispatch(logged(1, 3));
    }),
  );
  expect(hook.answers).toEqual([undefined, 3]);
});

test('a selector with parameters follows the newest ones', () => {
  store.dispatch(logged(1, 2));
  store.dispatch(logged(2, 5));
  const hook = readHours(1);
  hook.rerender(2);
  act(() => void store.dispatch(logged(1, 4)));
  expect(hook.answers).toEqual([2, 5]);
});

test('the provider’s store goes over a property of that name', () => {
  const seen: unknown[] = [];
  const StoreReader = provideStoreHoc((properties: { store: AppStore<ReduxState> }) => {
    seen.push(properties.store);
    return null;
  });
  const given = { store: 'another' };
  renderToStaticMarkup(
    <StoreProvider>
      <StoreReader {...given} />
    </StoreProvider>,
  );
  expect(seen).toEqual([store]);
});
