/*
 * Gathers the dialog and its parts under one name, so that `Modal.Header` and `ModalHeader` are
 * the same component.
 */
import Dialog from './Modal';
import { ModalHeader } from './ModalHeader';
import { ModalActions, ModalBg, ModalBody, ModalTitle } from './ModalParts';
import { StyledModalEmptyMsg, TopGreySection } from './partStyles';

/**
 * `Object.assign` adds the parts to the dialog component itself, not to a copy.
 */
export const Modal = Object.assign(Dialog, {
  Header: ModalHeader,
  TopGreySection,
  EmptyMessage: StyledModalEmptyMsg,
  Title: ModalTitle,
  Body: ModalBody,
  Actions: ModalActions,
  Bg: ModalBg,
});

export { ModalContentPlaceholder, TopGreySection as ModalTopGreySection } from './partStyles';
export { withConfirm } from './withConfirm';
export { ModalActions, ModalBg, ModalBody, ModalHeader, ModalTitle };
