// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { batch } from '../lib/batch';
import {
  provideStoreHoc,
  useAppDispatch,
  useAppDispatchDecorator,
  useAppDispatchStrict,
  useAppSelector,
  useAppSelectorWithParams,
} from '.';
import { type AppStore, createReduxStore } from './createReduxStore';
import type { ReduxState } from './reduxState';

type Hours = { hours: Record<number, number> };
type Logged = { type: 'logged'; id: number; hours: number };
const logged = (id: number, hours: number): Logged => ({ type: 'logged', id, hours });
const hours = (state: Hours['hours'] = {}, action: Logged) =>
  action.type === 'logged' ? { ...state, [action.id]: action.hours } : state;

const createStore = () => createReduxStore<Hours>({ hours });

const HookHost = ({ useHook }: { useHook: () => void }) => {
  useHook();
  return null;
};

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
  const made: ((id: number, hours: number) => Promise<Logged>)[] = [];
  const useHook = () => {
    made.push(useAppDispatchDecorator(logged));
    expect(useAppDispatch()).toBe(useAppDispatchStrict());
  };
  const show = render(store, <HookHost useHook={useHook} />);
  show(<HookHost useHook={useHook} />);
  expect(made).toHaveLength(2);
  expect(made[1]).toBe(made[0]);
  expect(await made[0]?.(1, 8)).toEqual(logged(1, 8));
  expect(store.getState().hours[1]).toBe(8);
});

test('a batch of dispatches draws a component once, with the last state', () => {
  const store = createStore();
  const seen: unknown[] = [];
  const useHook = () => {
    seen.push(useAppSelector((state: Hours) => state.hours[1]));
  };
  render(store, <HookHost useHook={useHook} />);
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
  const selectHours = (state: unknown, id: number) => (state as Hours).hours[id];
  const useHoursOf = (id: number) => () => {
    seen.push(useAppSelectorWithParams(selectHours, id));
  };
  const show = render(store, <HookHost useHook={useHoursOf(1)} />);
  show(<HookHost useHook={useHoursOf(2)} />);
  act(() => void store.dispatch(logged(1, 4)));
  expect(seen).toEqual([2, 5]);
});

test('the provider’s store goes over a property of that name', () => {
  const store = createStore();
  const seen: unknown[] = [];
  const Component = provideStoreHoc((properties: { store: AppStore<ReduxState>; id: number }) => {
    seen.push(properties);
    return null;
  });
  const given = { id: 1, store: 'another' };
  render(store, <Component {...given} />);
  expect(seen).toEqual([{ id: 1, store }]);
});
