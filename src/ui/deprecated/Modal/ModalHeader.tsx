import type { CSSProperties, ReactNode, Ref } from 'react';
import CloseDynamic from '../Icons/icon-close-dynamic';
import { StyledModalHeader } from './partStyles';

type ModalHeaderProps = {
  /** Of the ground; the text is drawn in a colour that can be read on it. */
  color?: string;
  withCloseIcon?: boolean;
  /** Called by the close icon alone. */
  onClose?: () => void;
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
  ref?: Ref<HTMLDivElement>;
};

export const ModalHeader = ({
  color = 'white',
  withCloseIcon = false,
  onClose,
  className,
  style,
  children,
  ref,
}: ModalHeaderProps) => (
  <StyledModalHeader
    ref={ref}
    className={className}
    style={style}
    $color={color}
    $withCloseIcon={withCloseIcon}
  >
    {children}
    {withCloseIcon && <CloseDynamic onClick={() => onClose?.()} />}
  </StyledModalHeader>
);
