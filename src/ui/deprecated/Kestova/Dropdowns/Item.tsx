/*
 * Renders one option row, which hands its own `value` to `onClick` when clicked and leaves key
 * presses to `handleRowKeys`.
 */
import type { ComponentType, Ref } from 'react';
import { handleRowKeys } from '@/ui/helpers/handleRowKeys';
import { item, mark } from './dropdown.css';

interface ItemProps {
  ref?: Ref<HTMLDivElement>;
  value: string;
  icon?: ComponentType;
  isActive?: boolean;
  onClick?: (value: string) => void;
}

/**
 * A `tabIndex` of -1 keeps the row out of the Tab order while letting `Dropdown` focus it by
 * script.
 */
export const Item = ({ ref, value, icon: Icon, isActive = false, onClick }: ItemProps) => (
  <div
    ref={ref}
    role="option"
    aria-selected={isActive}
    tabIndex={-1}
    className={item({ isActive })}
    onClick={() => onClick?.(value)}
    onKeyDown={handleRowKeys}
  >
    {value}
    {Icon && (
      <span className={mark({ isActive })}>
        <Icon />
      </span>
    )}
  </div>
);
