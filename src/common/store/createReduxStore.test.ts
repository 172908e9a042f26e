import { expect, test } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { CLEAR_JWT } from '../actions/jwt/actionTypes';
import type { AppThunk } from '../state/appThunk';
import { createReduxStore } from './createReduxStore';

type Names = { names: string[] };
const names = (state: string[] = [], action: { type: string; name: string }) =>
  action.type === 'loaded' ? [...state, action.name] : state;
const loaded = (name: string) => ({ type: 'loaded', name }) as const;

test('a record changes the state at once and is what its dispatch promises', async () => {
  const store = createReduxStore<Names>({ names });
  const record = loaded('Ada');
  const promise = store.dispatch(record);
  expect(store.getState().names).toEqual(['Ada']);
  expect(await promise).toBe(record);
  expect(globalThis.reduxStoreDispatch).toBe(store.dispatch);
});

test('a load that began before a sign-out adds nothing to the next user’s store', async () => {
  const store = createReduxStore<Names>({ names }, { names: ['old'] });
  const load =
    (name: string, answer: Promise<void>): AppThunk<Promise<string>, Names> =>
    async (dispatch) => {
      await answer;
      await dispatch(loaded(name));
      dispatch((later) => later(loaded(`${name} again`)));
      return name;
    };
  const { promise, resolve } = promiseWithResolvers<void>();
  const late = store.dispatch(load('late', promise));
  store.dispatch({ type: CLEAR_JWT });
  resolve();
  expect(await late).toBe('late');
  expect(store.getState().names).toEqual([]);

  await store.dispatch(load('next', Promise.resolve()));
  expect(store.getState().names).toEqual(['next', 'next again']);
});
