import { createListeners } from '@/libs/utils/createListeners';
import { type AuthAction, authReducer, SIGNED_OUT } from './authReducer';
import type { AuthState } from './types';

export type AuthStore = ReturnType<typeof createAuthStore>;

/** Holds the auth state; operations read it between two renders, so it changes at once. */
export const createAuthStore = () => {
  let state: AuthState = SIGNED_OUT;
  const { subscribe, tell } = createListeners();
  return {
    getState: () => state,
    dispatch: (action: AuthAction) => {
      state = authReducer(state, action);
      tell();
    },
    subscribe,
  };
};
