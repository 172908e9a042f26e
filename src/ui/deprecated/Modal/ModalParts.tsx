/*
 * The pieces a dialog's content is put together from, plus a backdrop that stands alone. The
 * title's fixed id is what the dialog's `aria-labelledby` points to, so it is set after the
 * caller's props.
 */
import type { CSSProperties, ReactNode, Ref } from 'react';
import { createPortal } from 'react-dom';
import { LogoLoader } from '../Loader/LogoLoader';
import { StyledModal, StyledModalBg } from './dialogStyles';
import { LoaderWrapper, StyledModalActions, StyledModalBody, StyledModalTitle } from './partStyles';

type PartProps = { className?: string; style?: CSSProperties; children?: ReactNode };

/** Names the dialog for screen readers. */
export const ModalTitle = (props: PartProps) => <StyledModalTitle {...props} id="modal-title" />;

/**
 * While loading, the children are unmounted and lose their state. The wrapper gives the body
 * height, since the loader is positioned absolutely and takes up none.
 */
export const ModalBody = ({
  isLoading = false,
  children,
  ...props
}: PartProps & { isLoading?: boolean }) => (
  <StyledModalBody {...props}>
    {isLoading ? (
      <LoaderWrapper>
        <LogoLoader />
      </LoaderWrapper>
    ) : (
      children
    )}
  </StyledModalBody>
);

export const ModalActions = (props: PartProps & { ref?: Ref<HTMLDivElement> }) => (
  <StyledModalActions {...props} />
);

/** The backdrop without a dialog. */
export const ModalBg = () =>
  createPortal(
    <StyledModal>
      <StyledModalBg />
    </StyledModal>,
    document.body,
  );
