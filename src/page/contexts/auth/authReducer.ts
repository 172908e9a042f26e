import type { AuthState } from './types';

export type AuthAction = { type: 'SET_DATA'; payload: Partial<AuthState> } | { type: 'RESET_DATA' };

export const SIGNED_OUT: AuthState = {
  accounts: [],
  account: null,
  refreshToken: null,
  signedInType: null,
};

export const authReducer = (state: AuthState, action: AuthAction): AuthState => {
  switch (action.type) {
    case 'SET_DATA': {
      const next = { ...state, ...action.payload };
      // Nobody's day waits any more.
      return next.account ? { ...next, interrupted: undefined } : next;
    }
    case 'RESET_DATA':
      return SIGNED_OUT;
    default:
      throw new Error(`Unhandled action type: ${(action as { type: string }).type}`);
  }
};
