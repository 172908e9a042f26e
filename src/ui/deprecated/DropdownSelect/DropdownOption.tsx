/*
 * Draws one row of the dropdown's menu and reports a press on it through `onPick`. The outer
 * element carries the role, the state and the keys, while `ListOption` draws the content. A
 * disabled row has no tabindex, which keeps it out of the rows that the menu's arrow keys look
 * for; refusing the press itself is left to `onPick`.
 */
import { handleRowKeys } from '@/ui/helpers/handleRowKeys';
import { joinClasses } from '@/ui/helpers/joinClasses';
import IconCheck from '../Kestova/Icons/Icon/IconCheck';
import { ListOption } from '../VirtualSelect/ListOption';
import type { SelectOption } from '../VirtualSelect/SelectOption';
import { StyledDropdownOption, StyledDropdownOptionContent } from './styles';

type DropdownOptionProps = {
  option: SelectOption;
  /** Does something, and is never chosen. */
  isAction: boolean;
  /**
   * Also true when neither the option nor the dropdown has a value; `aria-selected` therefore asks
   * for a value as well.
   */
  isCurrent: boolean;
  /** Where the current option has its tick, in the place of its own icon. */
  tick: false | 'left' | 'right';
  onPick: () => void;
};

export const DropdownOption = ({
  option,
  isAction,
  isCurrent,
  tick,
  onPick,
}: DropdownOptionProps) => {
  const { appearance = 'mirl', className, color, disabled } = option;
  const tickPlace = tick === 'right' ? 'iconRight' : 'icon';
  // The tick goes into a copy, since the option belongs to the caller.
  const shown = isCurrent && tick ? { ...option, [tickPlace]: <IconCheck /> } : option;

  return (
    <StyledDropdownOption
      role={isAction ? 'menuitem' : 'option'}
      aria-selected={isAction ? undefined : isCurrent && option.value !== undefined}
      aria-disabled={disabled}
      tabIndex={disabled ? undefined : -1}
      className={joinClasses(className, isCurrent && 'selected-value', appearance)}
      onClick={onPick}
      onKeyDown={handleRowKeys}
      $appearance={appearance}
      $iconColor={color}
    >
      <StyledDropdownOptionContent>
        <ListOption
          option={shown}
          onClick={(event) => {
            // Otherwise the click would bubble to the row, whose own handler would pick the option
            // a second time.
            event.stopPropagation();
            onPick();
          }}
        />
      </StyledDropdownOptionContent>
    </StyledDropdownOption>
  );
};
