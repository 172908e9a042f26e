import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { t } from '@/libs/i18n/t';
import { AuthContext } from '../../contexts/auth/AuthContext';
import TextLink from '../TextLink';
import Title from '../Title';
import { TeamList } from './TeamList';
import { footer, panel } from './teamPicker.css';
import type { TeamSelectionOptions } from './useTeamSelection';

interface TeamPickerProps extends Pick<TeamSelectionOptions, 'isSwitchingTeams'> {
  onTeamSelected?: TeamSelectionOptions['onSelected'];
  withSignOut?: boolean;
}

export const TeamPicker = ({
  isSwitchingTeams,
  onTeamSelected,
  withSignOut = false,
}: TeamPickerProps) => {
  const { signOut } = useSafeContext(AuthContext, 'AuthContext');
  return (
    <div className={panel}>
      <Title>
        {t('Z6iHCm', 'Which team do you')}
        <br />
        {t('cxkH+d', 'want to view?')}
      </Title>
      <TeamList isSwitchingTeams={isSwitchingTeams} onSelected={onTeamSelected} />
      {withSignOut && (
        <p className={footer}>
          <TextLink onClick={signOut}>{t('fcWrnU', 'Sign out')}</TextLink>
        </p>
      )}
    </div>
  );
};
