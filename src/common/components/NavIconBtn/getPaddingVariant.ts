import type { ReactNode } from 'react';

type ButtonIcons = { icon?: ReactNode; iconLeft?: ReactNode; iconRight?: ReactNode };

export const getPaddingVariant = ({ icon, iconLeft, iconRight }: ButtonIcons) => {
  if (icon) return 'none';
  if (iconLeft && iconRight) return 'bothIcons';
  if (iconRight) return 'rightIcon';
  return iconLeft ? 'leftIcon' : 'noIcons';
};
