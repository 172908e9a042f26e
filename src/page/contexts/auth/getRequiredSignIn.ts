import { AccountType } from '@/libs/constants/accounts';
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { AuthState } from './types';

const GOOGLE = 2;
const MAGIC_LINK = 4;
/** What the service says of the account in view, after a magic link. */
const CURRENT_MAGIC_LINK = 3;

/** The single sign-on that a company still demands of the user, if any. */
export const getRequiredSignIn = (
  { account, company }: AccountEntry,
  /** What held before this sign-in. */
  before: Pick<AuthState, 'signedInType' | 'account'>,
): 'google' | 'saml' | null => {
  const formerMethod = before.account?.account.login_method;
  if (account.account_type_id === AccountType.AccountOwner) return null;
  switch (company.company_prefs.sso_required) {
    case 'google':
      return account.login_method === GOOGLE || formerMethod === GOOGLE ? null : 'google';
    case 'saml':
      return before.signedInType === 'magic' ||
        account.login_method === MAGIC_LINK ||
        formerMethod === CURRENT_MAGIC_LINK
        ? null
        : 'saml';
    default:
      return null;
  }
};

export const usesMagicLink = ({ account }: AccountEntry): boolean =>
  account.login_method === MAGIC_LINK;
