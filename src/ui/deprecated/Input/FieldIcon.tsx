/*
 * Puts an icon into a button where onClick is given, so the keyboard reaches it too, and into a
 * span otherwise.
 */
import type { ReactNode } from 'react';

type FieldIconProps = {
  side: 'left' | 'right';
  onClick?: () => void;
  children: ReactNode;
};

export const FieldIcon = ({ side, onClick, children }: FieldIconProps) =>
  onClick ? (
    <button type="button" className={`icon ${side} iconClickable`} onClick={onClick}>
      {children}
    </button>
  ) : (
    <span className={`icon ${side}`}>{children}</span>
  );
