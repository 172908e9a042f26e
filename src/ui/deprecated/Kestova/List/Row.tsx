import type { ReactNode } from 'react';
import { handleRowKeys } from '@/ui/helpers/handleRowKeys';
import IconCheck from '../Icons/Icon/IconCheck';
import type { ListRecord } from './ListOption';
import { check, icon, label, row, shortcut } from './list.css';

interface RowProps {
  appearance?: 'mirl' | 'zorl';
  option: ListRecord;
  index: number;
  /** One of the rows is the list's value. */
  isChoice: boolean;
  isActive: boolean;
  onClick: () => void;
  children: ReactNode;
}

export const Row = ({
  appearance,
  option,
  index,
  isChoice,
  isActive,
  onClick,
  children,
}: RowProps) => {
  const { clickable = true } = option;
  const keys = option.shortcut || option.hotkey;
  const hasCheckSlot = !keys && isChoice;

  return (
    <div
      {...(isChoice ? { role: 'menuitemradio', 'aria-checked': isActive } : { role: 'menuitem' })}
      aria-disabled={!clickable || undefined}
      className={row({
        appearance,
        hasIcon: !!option.icon,
        hasCheckSlot,
        isActive,
        isClickable: !!clickable,
      })}
      data-index={index}
      {...(clickable ? { tabIndex: 0, onClick, onKeyDown: handleRowKeys } : {})}
    >
      {option.icon && <span className={icon}>{option.icon}</span>}
      <span className={label}>{children}</span>
      {hasCheckSlot && (
        <span className={check({ isActive })}>
          <IconCheck />
        </span>
      )}
      {keys && <span className={shortcut}>{keys.toUpperCase()}</span>}
    </div>
  );
};
