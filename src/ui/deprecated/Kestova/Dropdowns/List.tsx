/*
 * Renders the options as a list box and marks the one equal to `value`. While closed it stays
 * mounted but inert, so the closing transition can play though its rows take neither focus nor
 * clicks.
 */
import type { HTMLAttributes, Ref } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import IconCheck from '../Icons/Icon/IconCheck';
import { list } from './dropdown.css';
import { Item } from './Item';

interface ListProps extends Omit<HTMLAttributes<HTMLDivElement>, 'onChange'> {
  ref?: Ref<HTMLDivElement>;
  options?: readonly string[];
  value?: string;
  onChange?: (value: string) => void;
  isOpen?: boolean;
}

/**
 * Each label is at once the key, the text and the reported choice, so equal labels would clash.
 */
export const List = ({
  options = [],
  value,
  onChange,
  isOpen = false,
  className,
  ...rest
}: ListProps) => (
  <div
    role="listbox"
    {...rest}
    className={joinClasses(className, list({ isOpen }))}
    inert={!isOpen}
  >
    {options.map((option) => (
      <Item
        key={option}
        value={option}
        icon={IconCheck}
        isActive={option === value}
        onClick={onChange}
      />
    ))}
  </div>
);
