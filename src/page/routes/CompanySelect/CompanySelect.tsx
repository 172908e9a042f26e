import { useNavigate } from 'react-router';
import { TeamPicker } from '../../components/TeamPicker';
import Onboarding from '../../components/TimerSingleDayView/Onboarding';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';

export const CompanySelect = () => {
  const navigate = useNavigate();
  return (
    <Onboarding>
      <TeamPicker
        withSignOut
        onTeamSelected={() => navigate(AuthRoutesMap.Schedule, { replace: true })}
      />
    </Onboarding>
  );
};
