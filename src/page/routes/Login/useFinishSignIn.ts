import { useRef } from 'react';
import { useNavigate } from 'react-router';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { getSignInDemand } from '../../components/TeamPicker/getSignInDemand';
import { AuthRoutesMap, useSignInFollowUp } from '../../contexts/auth';
import { identifyAccount } from '../../contexts/auth/identifyAccount';
import type { OnboardingAction } from '../../store/actions/onboarding/actionRecords';
import { ONBOARDING_SET_INITAL_STATE } from '../../store/actions/onboarding/actionTypes';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

type NavigateTo = Parameters<typeof useSignInFollowUp>[0]['navigateTo'];
type Destination = { path: string; parameters: Parameters<NavigateTo>[1] };

const { Schedule, SignInWithGoogle, SignInWithMagicLinkInitScreen } = AuthRoutesMap;

/** The sign-ins that have no screen here, by path. */
const DEMANDS: Partial<Record<string, 'google' | 'saml'>> = {
  [SignInWithGoogle]: 'google',
  [SignInWithMagicLinkInitScreen]: 'saml',
};

/**
 * Gives the function that leads from a sign-in to the next screen. When the only company demands
 * another sign-in, it stays here and resolves with a sentence that says so.
 */
export const useFinishSignIn = () => {
  const dispatch = useTimerAppDispatchStrict();
  const navigate = useNavigate();
  const destination = useRef<Destination>(undefined);

  const signInFollowUp = useSignInFollowUp({
    navToScheduleWithSingleCompany: true,
    canGoBack: () => false,
    goBack: () => navigate(-1),
    navigateTo: (path, parameters) => {
      destination.current = { path, parameters };
      if (!DEMANDS[path]) navigate(path, { replace: true });
    },
    onSignIn: async ({ account, company }) => {
      if (!account || !company) throw new Error('The user has no company');
      await identifyAccount({ account, company });
      dispatch<OnboardingAction>({ type: ONBOARDING_SET_INITAL_STATE, account });
    },
  });

  return async (entries: AccountEntry[], signedInWith: 'password' | 'google') => {
    await signInFollowUp(entries);
    const { path, parameters } = destination.current ?? {};
    destination.current = undefined;
    if (path) {
      const demand = DEMANDS[path];
      if (!demand) return;
      const isMet = path === SignInWithGoogle && signedInWith === 'google';
      if (!isMet) return getSignInDemand(demand, entries[0]?.company.company_name);
      await parameters?.signInFollowUp();
    }
    navigate(Schedule, { replace: true });
  };
};
