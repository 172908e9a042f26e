import type { ComponentPropsWithRef, ReactNode } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { getPaddingVariant } from './getPaddingVariant';
import { navButton } from './navButton.css';

type NavIconBtnProps = ComponentPropsWithRef<'button'> & {
  /** Takes the place of the label and its icons. */
  icon?: ReactNode;
  iconLeft?: ReactNode;
  iconRight?: ReactNode;
  isPrimary?: boolean;
  noBorder?: boolean;
};

export const NavIconBtn = ({
  icon,
  iconLeft,
  iconRight,
  isPrimary,
  noBorder,
  className,
  children,
  ...attributes
}: NavIconBtnProps) => {
  const look = isPrimary ? 'primary' : 'default';
  const classes = navButton({
    color: look,
    background: look,
    border: isPrimary || noBorder ? 'transparent' : 'default',
    padding: getPaddingVariant({ icon, iconLeft, iconRight }),
  });
  return (
    <button type="button" {...attributes} className={joinClasses(classes, className)}>
      {icon || (
        <>
          {iconLeft}
          {children}
          {iconRight}
        </>
      )}
    </button>
  );
};
