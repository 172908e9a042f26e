import { expect, test, vi } from 'vitest';
import { clearJWT } from '../../actions/jwt/actionCreators';
import jwt from '../../reducers/jwt';
import { createReduxStore } from '../../store/createReduxStore';
import { emptyOnSignOut } from './sessionCaches';

test('signing out empties every registered cache', () => {
  const empty = vi.fn();
  emptyOnSignOut(empty);
  const store = createReduxStore({ jwt });
  expect(empty).not.toHaveBeenCalled();
  store.dispatch(clearJWT());
  expect(empty).toHaveBeenCalledOnce();
});
