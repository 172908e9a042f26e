import type { ComponentPropsWithRef } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { iconButton } from './dateRangePicker.css';

type IconButtonProps = ComponentPropsWithRef<'button'> & { left?: boolean };

/** Turns an icon that points down to the left or to the right. */
export const IconButton = ({ left = false, className, ...attributes }: IconButtonProps) => (
  <button
    type="button"
    {...attributes}
    className={joinClasses(iconButton, className)}
    data-left={left || undefined}
  />
);
