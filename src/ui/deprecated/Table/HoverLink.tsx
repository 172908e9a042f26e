import type { ReactNode } from 'react';
import type { To } from 'react-router';
import { stopPropagation } from '@/libs/web/events';
import * as Styled from './companionStyles';
import { cutText } from './cutText';

type HoverLinkProps = {
  children?: ReactNode;
  /** Without it the children stand alone. */
  to?: To;
  className?: string;
  /** Only the look: the link still leads to its target. */
  disabled?: boolean;
  primary?: boolean;
};

/** A text that turns out to be a link under the pointer; its row hears nothing of the click. */
export const HoverLink = ({
  children,
  to,
  className = '',
  disabled = false,
  primary = false,
}: HoverLinkProps) =>
  to ? (
    <Styled.HoverLink
      to={to}
      className={className}
      disabled={disabled}
      $primary={primary}
      onClick={stopPropagation}
    >
      {cutText(children)}
    </Styled.HoverLink>
  ) : (
    children
  );

export default HoverLink;
