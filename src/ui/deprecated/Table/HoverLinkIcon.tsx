/*
 * Draws an icon in a table row, as a link or as the children given in its place, and wraps it in a
 * tooltip where there is a label and it is not disabled.
 */
import type { MouseEvent, ReactNode } from 'react';
import { Link, type To } from 'react-router';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { TextTooltip } from '../Tooltip/TextTooltip';
import * as Styled from './companionStyles';

type HoverLinkIconProps = {
  to?: To;
  icon?: ReactNode;
  /** Names the icon, in a tooltip too. */
  label?: string;
  /** In the place of the link. */
  children?: ReactNode;
  className?: string;
  /** Only the look, without a tooltip: clicks still count. */
  disabled?: boolean;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
};

export const HoverLinkIcon = ({
  to,
  icon,
  label,
  children,
  className,
  disabled = false,
  onClick,
}: HoverLinkIconProps) => {
  // The two exclude each other because children replace the link, and the target would be lost
  // silently.
  if (children && to) throw new Error('Cannot specify both children and to props');

  const element = (
    <Styled.HoverLinkIcon
      className={joinClasses(className, disabled && 'disabled')}
      onClick={(event) => {
        // Stopped before the handler runs, and also without a handler, so a click on the icon does
        // not count as a click on the row.
        event.stopPropagation();
        onClick?.(event);
      }}
    >
      {children ?? (
        <Link to={to ?? ''}>
          {icon}
          {label && <span className="mobile">{label}</span>}
        </Link>
      )}
    </Styled.HoverLinkIcon>
  );
  if (disabled || !label) return element;
  return (
    <TextTooltip className="hint" delay={250} content={label}>
      {element}
    </TextTooltip>
  );
};

export default HoverLinkIcon;
