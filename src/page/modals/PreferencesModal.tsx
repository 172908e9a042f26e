import { useEffect } from 'react';
import { t } from '@/libs/i18n/t';
import { TRAY_TIME_TOGGLE } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { PreferencesContent } from '../components/PreferencesContent';
import { useTimerAppSelectorStrict } from '../store/storeAccess';
import { BaseModal } from './BaseModal';
import type { SheetProps } from './SheetProps';

const PreferencesModal = ({ open, onToggle }: SheetProps) => {
  const send = useMainMessenger();
  const { showTrayTime } = useTimerAppSelectorStrict(({ app }) => app.appPrefs);
  // The shell learns the stored preference without the panel being opened.
  useEffect(() => send(TRAY_TIME_TOGGLE, showTrayTime ? 1 : 0), [send, showTrayTime]);

  const close = () => onToggle(false);
  return (
    <BaseModal open={open} label={t('Q6hhn8', 'Preferences')} onClickClose={close}>
      <PreferencesContent onHide={close} />
    </BaseModal>
  );
};

export default PreferencesModal;
