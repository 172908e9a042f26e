import { useState } from 'react';
import { t } from '@/libs/i18n/t';
import { TavroLogo } from '@/libs/theme/TavroLogo';
import { Button } from '@/ui/deprecated/Button/Button';
import { ErrorBoundary } from '../../components/ErrorBoundary';
import Text from '../../components/Text';
import Onboarding from '../../components/TimerSingleDayView/Onboarding';
import { useAuth } from '../../contexts/auth/AuthContext';
import PreferencesModal from '../../modals/PreferencesModal';
import { SwitchCompanyModal } from '../../modals/SwitchCompanyModal';
import { buttons, column } from './timeline.css';

/** Stands where the day view will be. */
export const Timeline = () => {
  const auth = useAuth();
  const [isShowingPreferences, setIsShowingPreferences] = useState(false);
  const [isSwitchingTeams, setIsSwitchingTeams] = useState(false);

  return (
    <>
      <ErrorBoundary>
        <Onboarding>
          <section className={column}>
            <TavroLogo />
            <Text>
              {auth?.account?.account.name}, {auth?.account?.company.company_name}
            </Text>
            <div className={buttons}>
              <Button appearance="secondary" onClick={() => setIsShowingPreferences(true)}>
                {t('Q6hhn8', 'Preferences')}
              </Button>
              <Button appearance="secondary" onClick={() => setIsSwitchingTeams(true)}>
                {t('e4cZfz', 'Switch teams')}
              </Button>
              <Button appearance="clear" onClick={() => auth?.signOut()}>
                {t('fcWrnU', 'Sign out')}
              </Button>
            </div>
          </section>
        </Onboarding>
      </ErrorBoundary>
      <PreferencesModal open={isShowingPreferences} onToggle={setIsShowingPreferences} />
      <SwitchCompanyModal open={isSwitchingTeams} onToggle={setIsSwitchingTeams} />
    </>
  );
};
