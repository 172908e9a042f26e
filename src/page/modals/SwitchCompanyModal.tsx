import { WINDOW_RELOAD } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { TeamPicker } from '../components/TeamPicker';
import { BaseModal } from './BaseModal';
import type { SheetProps } from './SheetProps';

export const SwitchCompanyModal = ({ open, onToggle }: SheetProps) => {
  const send = useMainMessenger();
  return (
    <BaseModal open={open} onClickClose={() => onToggle(false)}>
      {/* The page starts again with the stored sign-in, which names the chosen company by now. */}
      <TeamPicker isSwitchingTeams onTeamSelected={() => send(WINDOW_RELOAD)} />
    </BaseModal>
  );
};
