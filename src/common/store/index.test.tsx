// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { batch } from '../lib/batch';
import { provideStoreHoc, useAppDispatchDecorator, useAppSelectorWithParams } from '.';
import { type AppStore, createReduxStore } from './createReduxStore';
import type { ReduxState } from './reduxState';

type Hours = { hours: Record<number, number> };
type Logged = { type: 'logged'; id: number; hours: number };
const logged = (id: number, hours: number): Logged => ({ type: 'logged', id, hours });
const hours = (state: Hours['hours'] = {}, action: Logged) =>
  action.type === 'logged' ? { ...state, [action.id]: action.hours } : state;

const selectHours = (state: unknown, id: number) => (state as Hours).hours[id];

type Seen<Value> = { seen: Value[] };

const HoursReader = ({ id, seen }: Seen<unknown> & { id: number }) => {
  seen.push(useAppSelectorWithParams(selectHours, id));
  return null;
};

const HoursLogger = ({ seen }: Seen<(id: number, hours: number) => Promise<Logged>>) => {
  seen.push(useAppDispatchDecorator(logged));
  return null;
};

const StoreReader = provideStoreHoc(
  ({ store, seen }: Seen<unknown> & { store: AppStore<ReduxState> }) => {
    seen.push(store);
    return null;
  },
);

const createStore = () => createReduxStore<Hours>({ hours });

const render = (store: AppStore<Hours>, children: ReactNode) => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const root = createRoot(document.createElement('div'));
  const show = (content: ReactNode) =>
    act(() => root.render(<Provider store={store as never}>{content}</Provider>));
  show(children);
  return show;
};

test('a decorated action creator stays the same function and gives the dispatch result', async () => {
  const store = createStore();
  const seen: ((id: number, hours: number) => Promise<Logged>)[] = [];
  const show = render(store, <HoursLogger seen={seen} />);
  show(<HoursLogger seen={seen} />);
  expect(seen).toHaveLength(2);
  expect(seen[1]).toBe(seen[0]);
  expect(await seen[0]?.(1, 8)).toEqual(logged(1, 8));
  expect(store.getState().hours[1]).toBe(8);
});

test('a batch of dispatches draws a component once, with the last state', () => {
  const store = createStore();
  const seen: unknown[] = [];
  render(store, <HoursReader id={1} seen={seen} />);
  act(() =>
    batch(() => {
      store.dispatch(logged(1, 2));
      expect(store.getState().hours[1]).toBe(2);
      store.dispatch(logged(1, 3));
    }),
  );
  expect(seen).toEqual([undefined, 3]);
});

test('a selector with parameters follows the newest ones', () => {
  const store = createStore();
  store.dispatch(logged(1, 2));
  store.dispatch(logged(2, 5));
  const seen: unknown[] = [];
  const show = render(store, <HoursReader id={1} seen={seen} />);
  show(<HoursReader id={2} seen={seen} />);
  act(() => void store.dispatch(logged(1, 4)));
  expect(seen).toEqual([2, 5]);
});

test('the provider’s store goes over a property of that name', () => {
  const store = createStore();
  const seen: unknown[] = [];
  const given = { seen, store: 'another' };
  render(store, <StoreReader {...given} />);
  expect(seen).toEqual([store]);
});
