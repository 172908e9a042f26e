import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { onSessionEnd } from '@/common/lib/request/noSession';
import { getUse24HourFormat } from '@/common/lib/time/timeFormatPreference';
import { useAppSelectorStrict, useAppStoreStrict } from '@/common/store';
import { createAuthStore } from './authStore';
import { createAuthOperations } from './createAuthOperations';
import { followStoreToken } from './followStoreToken';
import type { AuthContextValue, CompanyId } from './types';
import { useLateRestore } from './useLateRestore';

/** Builds the sign-in of the window page; needs the store's provider around it. */
export const useAuthContext = (): AuthContextValue => {
  const store = useAppStoreStrict();
  const accessToken = useAppSelectorStrict(({ jwt }) => jwt.accessToken);
  const expiry = useAppSelectorStrict(({ jwt }) => jwt.expiry);
  const [auth] = useState(createAuthStore);
  const state = useSyncExternalStore(auth.subscribe, auth.getState);
  const [operations] = useState(() => createAuthOperations(auth, store));
  const [loadingCompany, setLoadingCompany] = useState<CompanyId | null>(null);
  const [companyToNavigateAfterMagicLink, setCompanyToNavigateAfterMagicLink] =
    useState<CompanyId | null>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it reads what holds when it runs
  useEffect(() => followStoreToken(auth, store), [auth, store, accessToken, expiry, state]);
  useLateRestore(operations);
  const { endSession } = operations;
  useEffect(() => onSessionEnd(endSession), [endSession]);

  return useMemo(() => {
    const { isNobodySignedIn, endSession: _, signOut, ...others } = operations;
    const { accounts, account, signedInType, interrupted } = state;
    return {
      ...others,
      accounts,
      account,
      signedInType,
      interrupted,
      loadingCompany,
      setLoadingCompany,
      companyToNavigateAfterMagicLink,
      setCompanyToNavigateAfterMagicLink,
      is24Hours: getUse24HourFormat((account ?? interrupted)?.company.company_prefs),
      signOut: () => {
        setLoadingCompany(null);
        setCompanyToNavigateAfterMagicLink(null);
        return signOut();
      },
    };
  }, [operations, state, loadingCompany, companyToNavigateAfterMagicLink]);
};
