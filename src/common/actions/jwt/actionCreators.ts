import type { TokenFields } from '../../state/jwt';
import { CLEAR_JWT, type GET_JWT, type GET_JWT_FAILURE, GET_JWT_SUCCESS } from './actionTypes';

export type JwtAction =
  | { type: typeof GET_JWT }
  | ({ type: typeof GET_JWT_SUCCESS } & Partial<TokenFields>)
  | { type: typeof GET_JWT_FAILURE }
  | { type: typeof CLEAR_JWT };

export const fetchedJWT = (payload: Partial<TokenFields>) =>
  ({ ...payload, type: GET_JWT_SUCCESS }) as const;

export const clearJWT = () => ({ type: CLEAR_JWT }) as const;
