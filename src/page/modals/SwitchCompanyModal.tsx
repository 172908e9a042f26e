import { settleChanges } from '@/common/lib/answers/settleChanges';
import { onSessionEnd } from '@/common/lib/request/noSession';
import { WINDOW_RELOAD } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { TeamPicker } from '../components/TeamPicker';
import { useAuth } from '../contexts/auth/AuthContext';
import { BaseModal } from './BaseModal';
import type { SheetProps } from './SheetProps';

export const SwitchCompanyModal = ({ open, onToggle }: SheetProps) => {
  const send = useMainMessenger();
  const isSwitching = Boolean(useAuth()?.loadingCompany);

  const close = () => {
    // Under it lies the former team's day, which is about to be reloaded for the new team.
    if (!isSwitching) onToggle(false);
  };

  const startAgain = async () => {
    // Later, the reload would take what is typed to sign in again, or come to the former team.
    await Promise.race([settleChanges(), new Promise(onSessionEnd)]);
    send(WINDOW_RELOAD);
  };

  return (
    <BaseModal open={open} label="Switch teams" onClickClose={close}>
      {/* The page starts again with the stored sign-in, which names the chosen company by now. */}
      <TeamPicker isSwitchingTeams onTeamSelected={startAgain} />
    </BaseModal>
  );
};
