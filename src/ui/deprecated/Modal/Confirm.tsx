/*
 * Draws one question as a modal dialog, with optional title and message above up to two buttons.
 * It holds no open or loading state: whoever renders it passes the request and the loading flag,
 * and hears the answer through the two callbacks. It is open for as long as it is rendered.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Button } from '../Button/Button';
import type { ButtonAppearance } from '../Button/styles';
import { confirmActions, confirmBody, confirmHeader } from './confirm.css';
import Modal from './Modal';
import { ModalHeader } from './ModalHeader';
import { ModalActions, ModalBody, ModalTitle } from './ModalParts';

export type ConfirmOptions = {
  title?: ReactNode;
  message?: ReactNode;
  confirmLabel?: ReactNode;
  cancelLabel?: ReactNode;
  confirmButtonAppearance?: ButtonAppearance;
  hideConfirm?: boolean;
  hideCancel?: boolean;
  /** The dialog stays, with a spinner, until `confirmClose` is called. */
  showLoaderOnConfirm?: boolean;
  onConfirm?: () => void;
  onCancel?: () => void;
  center?: boolean;
};

type ConfirmProps = {
  /**
   * Compared by identity: a new object counts as a new question and moves the focus again, even if
   * its content is the same.
   */
  request: ConfirmOptions;
  isLoading: boolean;
  /**
   * The buttons call this and `onCancel` below; the callbacks of the same names within `request`
   * aren't called here.
   */
  onConfirm: () => void;
  onCancel: () => void;
};

export const Confirm = ({ request, isLoading, onConfirm, onCancel }: ConfirmProps) => {
  const { title, message, confirmLabel, cancelLabel, hideConfirm, hideCancel } = request;
  // Stays null with `hideConfirm`; the focus then remains where the modal put it.
  const confirmButton = useRef<HTMLButtonElement>(null);

  // A click takes the focus off the button, so each new question gives it back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each question
  useLayoutEffect(() => confirmButton.current?.focus(), [request]);

  // A click on the background does nothing, while Escape goes through `onClose` and counts as
  // cancelling.
  return (
    <Modal isOpen shouldCloseOnBgClick={false} center={request.center} onClose={onCancel}>
      {title && (
        <ModalHeader className={confirmHeader}>
          <ModalTitle>{title}</ModalTitle>
        </ModalHeader>
      )}
      {message && <ModalBody className={confirmBody}>{message}</ModalBody>}
      <ModalActions className={confirmActions}>
        {!hideConfirm && (
          <Button
            ref={confirmButton}
            appearance={request.confirmButtonAppearance}
            loader={isLoading}
            onClick={onConfirm}
          >
            {confirmLabel}
          </Button>
        )}
        {!hideCancel && (
          <Button appearance="secondary" onClick={onCancel}>
            {cancelLabel}
          </Button>
        )}
      </ModalActions>
    </Modal>
  );
};
