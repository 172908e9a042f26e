import { useMemo } from 'react';
import { t } from '@/libs/i18n/t';
import { useConfirmModal } from '../ConfirmModalProvider';
import type { Confirm, ConfirmDelete } from './actions/DialogRequests';

export type HostDialogs = { confirm: Confirm; confirmDelete: ConfirmDelete };

/** How the schedule asks the user, unless it is given ways of its own. */
export const useHostDialogs = (given: Partial<HostDialogs>): HostDialogs => {
  const { show } = useConfirmModal();

  const own = useMemo<HostDialogs>(
    () => ({
      confirm: async ({ title, message, hideCancel, confirmLabel, onConfirm, onCancel }) => {
        const label = confirmLabel || t('zga9sT', 'OK');
        // Who has made an edit waits for what becomes of it.
        const isConfirmed = await show(title, message, label, 'primary', hideCancel);
        (isConfirmed ? onConfirm : onCancel)?.();
      },
      confirmDelete: async ({ title, message, onDelete }) => {
        if (await show(title, message, t('cnGeoo', 'Delete'), 'danger')) onDelete();
      },
    }),
    [show],
  );

  return {
    confirm: given.confirm ?? own.confirm,
    confirmDelete: given.confirmDelete ?? own.confirmDelete,
  };
};
