import type { ReactNode } from 'react';
import { t } from '@/libs/i18n/t';
import { Button } from '@/ui/deprecated/Button/Button';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { Modal } from '@/ui/deprecated/Modal';
import { answer, message as messageClass, title as titleClass } from './confirmDialog.css';

type Props = {
  title?: string;
  message?: ReactNode;
  submitLabel?: string;
  submitAppearance?: ButtonAppearance;
  /** Another way to go on than to submit. */
  otherLabel?: string;
  cancelLabel?: string;
  hideCancel?: boolean;
  /** Neither Escape nor a press beside it closes it. */
  isByButtons?: boolean;
  onSubmit: () => void;
  onOther?: () => void;
  onClose: () => void;
};

export const ConfirmDialog = ({
  title,
  message,
  submitLabel,
  submitAppearance,
  otherLabel,
  cancelLabel = t('dEgA5A', 'Cancel'),
  hideCancel,
  isByButtons,
  onSubmit,
  onOther,
  onClose,
}: Props) => (
  <Modal
    isOpen
    center
    focusFirstEl
    width={288}
    style={{ fontFamily: 'Inter' }}
    onClose={isByButtons ? undefined : onClose}
  >
    {title && (
      <Modal.Header>
        <Modal.Title className={titleClass}>{title}</Modal.Title>
      </Modal.Header>
    )}
    <Modal.Body className={messageClass}>{message}</Modal.Body>
    <Modal.Actions>
      <Button size="small" className={answer} appearance={submitAppearance} onClick={onSubmit}>
        {submitLabel}
      </Button>
      {otherLabel && (
        <Button size="small" className={answer} appearance="secondary" onClick={onOther}>
          {otherLabel}
        </Button>
      )}
      {!hideCancel && (
        <Button size="small" className={answer} appearance="secondary" onClick={onClose}>
          {cancelLabel}
        </Button>
      )}
    </Modal.Actions>
  </Modal>
);
