import { useMemo } from 'react';
import { t } from '@/libs/i18n/t';
import { useConfirmModal } from '../ConfirmModalProvider';
import type { Confirm, ConfirmDelete } from './actions/DialogRequests';

export type HostDialogs = { confirm: Confirm; confirmDelete: ConfirmDelete };

/** How the schedule asks the user, unless it is given ways of its own. */
export const useHostDialogs = (given: Partial<HostDialogs>): HostDialogs => {
  const { show, showInTurn } = useConfirmModal();

  const own = useMemo<HostDialogs>(
    () => ({
      confirm: async ({ title, message, hideCancel, confirmLabel, onConfirm, onCancel }) => {
        const label = confirmLabel || t('zga9sT', 'OK');
        // A choice belongs to an edit under way; the others tell what became of one, some time after it.
        const ask = hideCancel ? showInTurn : show;
        const isConfirmed = await ask(title, message, label, 'primary', hideCancel);
        (isConfirmed ? onConfirm : onCancel)?.();
      },
      confirmDelete: async ({ title, message, onDelete }) => {
        if (await show(title, message, t('cnGeoo', 'Delete'), 'danger')) onDelete();
      },
    }),
    [show, showInTurn],
  );

  return {
    confirm: given.confirm ?? own.confirm,
    confirmDelete: given.confirmDelete ?? own.confirmDelete,
  };
};
