import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { asyncNoop, noop } from '@/libs/utils/noop';
import { AuthContext } from '@/page/contexts/auth/AuthContext';
import type { AuthContextValue } from '@/page/contexts/auth/types';
import type { TimerAppState } from '@/page/state/timerAppState';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { WindowFrame } from './WindowFrame';

const NOBODY: AuthContextValue = {
  accounts: [],
  account: null,
  signedInType: null,
  loadingCompany: null,
  setLoadingCompany: noop,
  companyToNavigateAfterMagicLink: null,
  setCompanyToNavigateAfterMagicLink: noop,
  is24Hours: true,
  restoreAccounts: async () => null,
  generateMagicLink: asyncNoop,
  signInWithMagicToken: async () => [],
  signInWithPassword: async () => [],
  signInWithGoogle: async () => [],
  signInWithApple: async () => [],
  selectCompany: asyncNoop,
  signOut: asyncNoop,
};

interface SignedInFrameProps {
  auth?: Partial<AuthContextValue>;
  state?: Partial<TimerAppState>;
  children: ReactNode;
}

/** A window with a store, a sign-in and routes, for screens that lean on them. */
export const SignedInFrame = ({ auth, state, children }: SignedInFrameProps) => (
  <Provider store={createTimerAppStore(state)}>
    <AuthContext value={{ ...NOBODY, ...auth }}>
      <MemoryRouter>
        <WindowFrame>{children}</WindowFrame>
      </MemoryRouter>
    </AuthContext>
  </Provider>
);
