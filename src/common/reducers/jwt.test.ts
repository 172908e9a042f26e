/*
 * Follows the token record through a renewal, its success or failure, and signing out. Each table
 * row gives a start state, an action and the state expected after it.
 */
import { expect, test } from 'vitest';
import { clearJWT, fetchedJWT } from '../actions/jwt/actionCreators';
import { GET_JWT, GET_JWT_FAILURE } from '../actions/jwt/actionTypes';
import type { JwtState } from '../state/jwt';
import reduce from './jwt';

const SIGNED_OUT = { accessToken: null, refreshToken: null, currentCompanyId: null, expiry: 0 };
const TOKENS = { accessToken: 'a', refreshToken: 'r', currentCompanyId: 7, expiry: 99 };
const HELD: JwtState = { ...TOKENS, loadState: 'LOAD_SUCCESS' };
const LOADING: JwtState = { ...TOKENS, loadState: 'LOADING' };

// The second row brings no refresh token, and the held 'r' has to survive. A failed renewal keeps
// the tokens too; signing out alone drops them.
test.each([
  ['a renewal starts', HELD, { type: GET_JWT } as const, LOADING],
  [
    'a renewal brings a token',
    LOADING,
    fetchedJWT({ accessToken: 'b', expiry: 100 }),
    { ...HELD, accessToken: 'b', expiry: 100 },
  ],
  ['a renewal brings nothing new', LOADING, fetchedJWT({}), HELD],
  [
    'a renewal fails',
    LOADING,
    { type: GET_JWT_FAILURE } as const,
    { ...TOKENS, loadState: 'LOAD_FAILED' },
  ],
  ['the user signs out', LOADING, clearJWT(), { ...SIGNED_OUT, loadState: null }],
])('%s', (_case, state, action, expected) => {
  expect(reduce(state, action)).toEqual(expected);
});

// Equal contents would not do here: toBe asks for the same object.
test('an action that changes nothing keeps the record', () => {
  expect(reduce(HELD, fetchedJWT({}))).toBe(HELD);
  expect(reduce(LOADING, { type: GET_JWT })).toBe(LOADING);
});
