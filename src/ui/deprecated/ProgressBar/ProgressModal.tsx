import type { ReactNode } from 'react';
import Modal from '../Modal/Modal';
import { ModalHeader } from '../Modal/ModalHeader';
import { ModalBody, ModalTitle } from '../Modal/ModalParts';
import ProgressBar from './ProgressBar';

type ProgressModalProps = {
  title?: ReactNode;
  /** In percent. */
  progress?: number;
  /** The least of the body, in pixels. */
  height?: number;
  autotune?: boolean;
  onClose?: () => void;
};

/** Stays for as long as its owner draws it: the user can't close it. */
const ProgressModal = ({
  title = 'Please wait ...',
  progress,
  height = 181,
  autotune = true,
  onClose,
}: ProgressModalProps) => (
  <Modal isOpen noAnimation shouldCloseOnEsc={false} shouldCloseOnBgClick={false} onClose={onClose}>
    <ModalHeader>
      <ModalTitle>{title}</ModalTitle>
    </ModalHeader>
    <ModalBody style={{ display: 'flex', alignItems: 'center', minHeight: height, paddingTop: 0 }}>
      <ProgressBar value={progress} autotune={autotune} style={{ margin: 'auto' }} />
    </ModalBody>
  </Modal>
);

export default ProgressModal;
