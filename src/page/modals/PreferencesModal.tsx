import { t } from '@/libs/i18n/t';
import { PreferencesContent } from '../components/PreferencesContent';
import { BaseModal } from './BaseModal';
import type { SheetProps } from './SheetProps';

const PreferencesModal = ({ open, onToggle }: SheetProps) => {
  const close = () => onToggle(false);
  return (
    <BaseModal open={open} label={t('Q6hhn8', 'Preferences')} onClickClose={close}>
      <PreferencesContent onHide={close} />
    </BaseModal>
  );
};

export default PreferencesModal;
