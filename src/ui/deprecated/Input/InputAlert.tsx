/*
 * Lays a coloured notice over a field, with a button to dismiss it where the owner listens for
 * that. The cover is positioned absolutely and fills its nearest positioned ancestor, so it has to
 * stand inside the box that it should hide. It keeps no state: after a dismissal it stays until
 * the owner stops rendering it.
 */
import type { MouseEvent, ReactNode } from 'react';
import styled from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import { TextS } from '../Kestova/Typography';

const { White } = ZEP.Lt.Emphasis;
const BLUE = '#2e5fe8';

const Cover = styled.div`
  position: absolute;
  z-index: 1;
  top: 0;
  left: 0;
  box-sizing: border-box;
  width: 100%;
  height: 100%;
  padding: 1px;
  border-radius: 5px;
  background: ${BLUE};
  box-shadow: 0 0 0 1px ${BLUE};
`;

const Message = styled.div`
  ${TextS.M500}
  position: absolute;
  top: 3px;
  left: 6px;
  color: ${White};

  > a {
    color: ${White};
    font-weight: 600;
    text-decoration: underline;
  }
`;

/**
 * The custom property is inherited, so it reaches the icon drawn inside the button.
 */
const DismissButton = styled.button`
  --svg-icon-color: ${White};
  position: absolute;
  top: 0;
  right: 3px;
  padding: 0;

  &:focus-visible {
    outline-color: ${White};
    outline-offset: -2px;
  }
`;

type InputAlertProps = {
  children?: ReactNode;
  /** Without it the notice can't be dismissed. */
  onClose?: () => void;
  className?: string;
};

/** A notice that covers the field in which it stands. */
export const InputAlert = ({ children, onClose, className }: InputAlertProps) => {
  const handleClose = (event: MouseEvent) => {
    // This holds back only the browser's own action; the click still bubbles to handlers further
    // out.
    event.preventDefault();
    onClose?.();
  };

  return (
    <Cover className={className}>
      <Message>{children}</Message>
      {onClose && (
        <DismissButton type="button" aria-label="Dismiss" onClick={handleClose}>
          <IconClose />
        </DismissButton>
      )}
    </Cover>
  );
};
