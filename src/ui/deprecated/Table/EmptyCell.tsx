/*
 * Draws a cell's children, or a dash when they are falsy, such as null or an empty string; the
 * number 0 counts as content and is shown.
 */
import type { CSSProperties, ReactNode } from 'react';
import * as Styled from './companionStyles';

type EmptyCellProps = {
  children?: ReactNode;
  className?: string;
  style?: CSSProperties;
  disabled?: boolean;
};

/** What a cell shows that has nothing to show. */
export const EmptyCell = ({ children, className = '', style, disabled }: EmptyCellProps) => (
  <Styled.EmptyCell className={className} style={style} disabled={disabled}>
    {children || children === 0 ? children : '—'}
  </Styled.EmptyCell>
);

export default EmptyCell;
