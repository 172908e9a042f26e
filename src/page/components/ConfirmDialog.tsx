import { type ReactNode, useContext, useState } from 'react';
import { useOnMount } from '@/libs/hooks/useOnMount';
import { t } from '@/libs/i18n/t';
import { Button } from '@/ui/deprecated/Button/Button';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { Modal } from '@/ui/deprecated/Modal';
import { ActiveElementContext } from '@/ui/deprecated/Tooltip/ActiveElementContext';
import { message as messageClass, title as titleClass } from './confirmDialog.css';

type Props = {
  title?: string;
  message?: ReactNode;
  submitLabel?: string;
  submitAppearance?: ButtonAppearance;
  hideCancel?: boolean;
  onSubmit: () => void;
  onClose: () => void;
};

/** The kit's buttons drop the focus when they are pressed. */
const findOpener = (lastFocused?: EventTarget | null) =>
  document.activeElement === document.body && lastFocused instanceof HTMLButtonElement
    ? lastFocused
    : document.activeElement;

export const ConfirmDialog = ({
  title,
  message,
  submitLabel,
  submitAppearance,
  hideCancel,
  onSubmit,
  onClose,
}: Props) => {
  const lastFocused = useContext(ActiveElementContext);
  // Found before the dialog takes the focus, which it has again before the asker goes on.
  const [opener] = useState(() => findOpener(lastFocused?.current));
  useOnMount(() => () => {
    if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  });

  return (
    <Modal isOpen center focusFirstEl width={288} style={{ fontFamily: 'Inter' }} onClose={onClose}>
      {title && (
        <Modal.Header>
          <Modal.Title className={titleClass}>{title}</Modal.Title>
        </Modal.Header>
      )}
      <Modal.Body className={messageClass}>{message}</Modal.Body>
      <Modal.Actions>
        {/* biome-ignore lint/a11y/noPositiveTabindex: Tab begins here wherever it was before */}
        <Button size="small" appearance={submitAppearance} tabIndex={1} onClick={onSubmit}>
          {submitLabel}
        </Button>
        {!hideCancel && (
          // biome-ignore lint/a11y/noPositiveTabindex: else Tab would leave the dialog before it
          <Button size="small" appearance="secondary" tabIndex={1} onClick={onClose}>
            {t('dEgA5A', 'Cancel')}
          </Button>
        )}
      </Modal.Actions>
    </Modal>
  );
};
