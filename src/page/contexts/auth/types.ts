import type { Dispatch, SetStateAction } from 'react';
import type { AccountEntry } from '@/libs/types/accountEntry';

export type { AccountEntry } from '@/libs/types/accountEntry';
export type { TokenReply } from '@/libs/types/tokenReply';

export type SignedInType = 'password' | 'google' | 'apple' | 'magic';

/** The service's ids are numbers; a text of the same digits means the same company. */
export type CompanyId = number | string;

export type AuthState = {
  /** One for each company of the user. */
  accounts: AccountEntry[];
  /** The company being viewed. */
  account: AccountEntry | null;
  refreshToken: string | null;
  /** Null again once a company has been selected. */
  signedInType: SignedInType | null;
  /** Whose day waits on the page: the service has ended the session, and nobody else has signed in. */
  interrupted?: AccountEntry | undefined;
};

/** What a sync with the service ends with. */
export type FreshSignIn = {
  accounts: AccountEntry[];
  account: AccountEntry;
  refreshToken: string;
};

/** The stored sign-in; all null when there is none. */
export type AccountsInfo = {
  accounts: AccountEntry[] | null;
  refreshToken: string | null;
  currentCompanyId: CompanyId | null;
  signedInType: SignedInType | null;
};

export type AuthContextValue = Omit<AuthState, 'refreshToken'> & {
  /** The company that the team picker is selecting. */
  loadingCompany: CompanyId | null;
  setLoadingCompany: Dispatch<SetStateAction<CompanyId | null>>;
  /** Opens after the next sign-in by magic link. */
  companyToNavigateAfterMagicLink: CompanyId | null;
  setCompanyToNavigateAfterMagicLink: Dispatch<SetStateAction<CompanyId | null>>;
  is24Hours: boolean;
  restoreAccounts: () => Promise<FreshSignIn | null>;
  generateMagicLink: (email: string) => Promise<unknown>;
  signInWithMagicToken: (magicToken: string) => Promise<AccountEntry[]>;
  signInWithPassword: (email: string, password: string) => Promise<AccountEntry[]>;
  signInWithGoogle: (token: string) => Promise<AccountEntry[]>;
  signInWithApple: (code: string) => Promise<AccountEntry[]>;
  /** Rejects when it fails or a sign-out overtakes it. */
  selectCompany: (companyId: CompanyId, isSwitchingTeams?: boolean) => Promise<void>;
  /** Doesn't wait for the store, which is emptied a second later. */
  signOut: () => Promise<void>;
};
