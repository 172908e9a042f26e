import { useNavigate } from 'react-router';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { TeamPicker } from '../../components/TeamPicker';
import Onboarding from '../../components/TimerSingleDayView/Onboarding';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';
import { getAccountByCompanyId } from '../../contexts/auth/getAccountByCompanyId';
import { setOnboardingCompleted } from '../../store/actions/onboarding';
import type { OnboardingAction } from '../../store/actions/onboarding/actionRecords';
import { ONBOARDING_SET_INITAL_STATE } from '../../store/actions/onboarding/actionTypes';
import { useTimerAppDispatchStrict } from '../../store/storeAccess';

export const CompanySelect = () => {
  const { accounts } = useSafeContext(AuthContext, 'AuthContext');
  const dispatch = useTimerAppDispatchStrict();
  const navigate = useNavigate();

  const openDay = async (companyId: number) => {
    const account = getAccountByCompanyId(accounts, companyId)?.account;
    dispatch<OnboardingAction>({ type: ONBOARDING_SET_INITAL_STATE, account });
    // Read before the picker, the introduction counts for the team that was picked.
    await dispatch(setOnboardingCompleted());
    navigate(AuthRoutesMap.Schedule, { replace: true });
  };

  return (
    <Onboarding>
      <TeamPicker withSignOut onTeamSelected={openDay} />
    </Onboarding>
  );
};
