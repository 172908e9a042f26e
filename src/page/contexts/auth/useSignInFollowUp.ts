import { useLayoutEffect, useRef } from 'react';
import { getAccountByCompanyId } from '@/common/lib/getAccountByCompanyId';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { AuthContext } from './AuthContext';
import { type AuthRoute, AuthRoutesMap } from './AuthRoutesMap';
import { getRequiredSignIn, usesMagicLink } from './getRequiredSignIn';

/** For the screen of the sign-in that a company demands. */
export type RequiredSignInParameters = {
  /** Opens the company, once the user has signed in as it demands. */
  signInFollowUp: () => Promise<void>;
  onSignInFail: () => void;
};

type SignInFollowUpOptions = {
  navigateTo: (path: AuthRoute, parameters?: RequiredSignInParameters) => void;
  goBack: () => void;
  canGoBack: () => boolean;
  navToScheduleWithSingleCompany: boolean;
  /** Gets an empty entry when the user has no company. */
  onSignIn?: (entry: Partial<AccountEntry>) => Promise<unknown>;
};

/**
 * Gives the function that leads on after a sign-in. It judges by what was known when it was
 * given, before the sign-in: call the one that the handler began with.
 */
export const useSignInFollowUp = ({
  navigateTo,
  goBack,
  canGoBack,
  navToScheduleWithSingleCompany,
  onSignIn,
}: SignInFollowUpOptions) => {
  const auth = useSafeContext(AuthContext, 'AuthContext');
  const { signedInType, companyToNavigateAfterMagicLink: pendingCompany } = auth;

  const latestAuth = useRef(auth);
  useLayoutEffect(() => {
    latestAuth.current = auth;
  });
  const selectCompany = ({ company }: AccountEntry) =>
    latestAuth.current.selectCompany(company.company_id);

  const openOnlyCompany = async (entry: AccountEntry) => {
    switch (getRequiredSignIn(entry, auth)) {
      case 'google':
        return navigateTo(AuthRoutesMap.SignInWithGoogle, {
          signInFollowUp: () => selectCompany(entry),
          onSignInFail: () => {
            if (canGoBack()) goBack();
          },
        });
      case 'saml':
        return navigateTo(AuthRoutesMap.SignInWithMagicLinkInitScreen);
      default:
        await selectCompany(entry);
        if (navToScheduleWithSingleCompany) navigateTo(AuthRoutesMap.Schedule);
    }
  };

  return async (accounts: AccountEntry[], isSignedIn = false): Promise<void> => {
    const [first, ...others] = accounts;
    await onSignIn?.(first ?? {});
    if (first && others.length === 0) return openOnlyCompany(first);

    // Another user may have signed in meanwhile, without that company.
    const pending = pendingCompany && getAccountByCompanyId(accounts, pendingCompany);
    if (pending && (signedInType === 'magic' || usesMagicLink(pending))) {
      auth.setCompanyToNavigateAfterMagicLink(null);
      await selectCompany(pending);
      if (isSignedIn) navigateTo(AuthRoutesMap.Schedule);
      return;
    }
    if (isSignedIn && !pendingCompany) return;
    navigateTo(first ? AuthRoutesMap.CompanySelect : AuthRoutesMap.Intro);
  };
};
