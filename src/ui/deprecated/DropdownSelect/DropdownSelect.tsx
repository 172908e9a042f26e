/*
 * Shows a button that opens a menu below or beside it and runs what is picked there. The caller
 * owns the value; only whether the menu and the tooltip are open is kept here. A press on a row
 * goes through `pick`, which tells the callbacks and then closes. Keys from the trigger and the
 * rows bubble to the wrapper's handler, while `useOpenMenu` is given the refs and the open state
 * to deal with presses outside. Without a value and without `onChange` the rows are actions,
 * otherwise options of a listbox.
 */
import {
  type CSSProperties,
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  type Ref,
  useId,
  useRef,
  useState,
} from 'react';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { t } from '@/libs/i18n/t';
import { EscapeLayer } from '@/ui/components/EscapeLayer/EscapeLayer';
import { isLooselyEqual } from '@/ui/helpers/isLooselyEqual';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { useOpenMenu } from '@/ui/helpers/useOpenMenu';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import { Spacer } from '../Layout';
import { TextTooltip } from '../Tooltip/TextTooltip';
import type { SelectOption } from '../VirtualSelect/SelectOption';
import { DropdownOption } from './DropdownOption';
import {
  type DropdownAlign,
  type DropdownAppearance,
  IconLeft,
  StyledDropdownLabel,
  StyledDropdownLabelText,
  StyledDropdownOption,
  StyledDropdownOptions,
  StyledDropdownSelect,
  StyledIcon,
} from './styles';

type DropdownSelectProps<Option extends SelectOption> = {
  options: readonly Option[];
  value?: unknown;
  /** Not told when the value chosen is the value already. */
  onChange?: (option: Option) => void;
  /** Stands on the trigger while no option has the value. */
  children?: ReactNode;
  appearance?: DropdownAppearance;
  alignment?: 'left' | 'center' | 'right';
  /** Where the menu opens; without it, under the trigger's left edge. */
  align?: DropdownAlign;
  /** How much lower a "bottom-left" menu opens, in pixels, as are the widths. */
  distance?: number;
  /**
   * Of the menu, not of the trigger.
   */
  minSelectWidth?: number;
  /**
   * The greatest width of the trigger, whose text then ends in an ellipsis; 0 sets no limit.
   */
  truncateAt?: number;
  /** The trigger's tooltip. */
  title?: ReactNode;
  /**
   * Hides the arrow in every case, whatever the chosen option or the next flag says.
   */
  hideDownIcon?: boolean;
  showDownIconWhenNoValue?: boolean;
  /**
   * Keeps the children on the trigger even when an option is chosen.
   */
  showChildrenAsSelectedLabel?: boolean;
  /**
   * Draws no icon; it only adds the class by which some looks narrow the left padding.
   */
  withIconLeft?: boolean;
  /** Stands in the place of the arrow. */
  iconRight?: ReactNode;
  tickSelectedOption?: boolean;
  /**
   * Has an effect only together with `tickSelectedOption`.
   */
  tickRight?: boolean;
  className?: string;
  style?: CSSProperties;
  buttonStyle?: CSSProperties;
  forwardedRef?: Ref<HTMLDivElement>;
};

/**
 * Objects are refused because they would all turn into the same text in a key. 0, false and an
 * empty string pass: an option with the value 0 gets the key "dd-sel-0", and one with no value and
 * an element as its label falls back to its position.
 */
const isPlain = (value: unknown) => value != null && typeof value !== 'object';

/** A press on one action mustn't hit the next, which comes into its place when the first one goes. */
const getKey = ({ value, label }: SelectOption, position: number) =>
  `dd-sel-${[value, label].find(isPlain) ?? position}`;

/** A button with a menu: of values, one of which is chosen, or of actions. */
const DropdownMenu = <Option extends SelectOption>({
  options,
  value,
  onChange,
  children,
  appearance = 'default',
  alignment = 'left',
  align,
  distance = 0,
  minSelectWidth,
  truncateAt,
  title,
  hideDownIcon = false,
  showDownIconWhenNoValue = false,
  showChildrenAsSelectedLabel = false,
  withIconLeft = false,
  iconRight,
  tickSelectedOption = false,
  tickRight = false,
  className,
  style,
  buttonStyle,
  forwardedRef,
}: DropdownSelectProps<Option>) => {
  const [isOpen, setIsOpen] = useState(false);
  // Kept here and not left to the tooltip, so that an open menu can refuse to have it shown.
  const [isTitleShown, setIsTitleShown] = useState(false);
  const root = useRef<HTMLDivElement>(null);
  const trigger = useRef<HTMLButtonElement>(null);
  const menu = useRef<HTMLDivElement>(null);
  const combinedRef = useCombinedRefs([forwardedRef, root]);
  const triggerId = useId();

  // A press outside skips `close`, so this callback doesn't pull the focus back to the trigger.
  useOpenMenu({ menu, trigger, isOpen, onPressOutside: () => setIsOpen(false) });

  // In a menu of actions nothing has a value, and nothing is chosen.
  const kind = value === undefined && !onChange ? 'menu' : 'listbox';
  // Strict, unlike the marking of rows below: for the value "12" an option with 12 is marked but
  // not chosen. An undefined value chooses nothing, even if an option has no value either.
  const chosen = value === undefined ? undefined : options.find((option) => option.value === value);
  const showsChildren = Boolean(children) && (!chosen || showChildrenAsSelectedLabel);
  const choiceLabel = chosen
    ? chosen.selectedLabel || chosen.label
    : t('1/tEGr', 'Please select an option');
  const label = showsChildren ? children : choiceLabel;
  // With children or the placeholder on the trigger, the arrow is hidden unless
  // `showDownIconWhenNoValue` asks for it. With a chosen option's label it shows unless that
  // option hides it.
  const choiceHidesArrow =
    showsChildren || !chosen ? !showDownIconWhenNoValue : chosen.hideDownIcon === true;

  // The focus has to move while the menu still exists, or it would be lost with the removed row.
  // If it is elsewhere, it stays there.
  const close = () => {
    if (menu.current?.contains(document.activeElement)) trigger.current?.focus();
    setIsOpen(false);
  };

  // `detail` counts the clicks of a pointer and is 0 when Enter or Space triggers the button,
  // which tells the two apart.
  const toggle = (event: MouseEvent<HTMLButtonElement>) => {
    event.preventDefault();
    // Who closes it with a key stays where they are.
    if (isOpen && event.detail > 0) event.currentTarget.blur();
    setIsOpen(!isOpen);
  };

  // A disabled option leaves the menu open. `onChange` runs before the option's own `onSelect`,
  // and the latter runs even when the value stays the same. For an action both values are
  // undefined, so only `onSelect` is called.
  const pick = (option: Option) => {
    if (option.disabled) return;
    if (option.value !== value) onChange?.(option);
    option.onSelect?.();
    close();
  };

  // Goes to the selected row if there is one, else to the first row for ArrowDown and the last for
  // ArrowUp. The rows are read from the page at each call, so changed options need no bookkeeping;
  // with no row to focus nothing happens.
  const enterMenu = (key: string) => {
    const rows = [...(menu.current?.querySelectorAll<HTMLElement>('[tabindex]') ?? [])];
    const current = rows.find((row) => row.ariaSelected === 'true');
    (current ?? rows.at(key === 'ArrowDown' ? 0 : -1))?.focus();
  };

  const handleKeyDown = (event: KeyboardEvent) => {
    // A key that a row has already dealt with, and marked by preventing its default, must not move
    // the focus again.
    if (!isOpen || event.defaultPrevented) return;
    // The default isn't prevented: `close` first returns the focus from the menu to the trigger,
    // and the browser then tabs on from there.
    if (event.key === 'Tab') close();
    else if (event.key === 'ArrowDown' || event.key === 'ArrowUp') {
      // Keeps the page from scrolling.
      event.preventDefault();
      enterMenu(event.key);
    }
  };

  // Built ahead because it stands either inside the tooltip or alone. Adding or removing `title`
  // while mounted changes the element around it, so React creates the button anew.
  const button = (
    <StyledDropdownLabel
      ref={trigger}
      id={triggerId}
      type="button"
      className={joinClasses(
        isOpen && 'active',
        withIconLeft && 'withIconLeft',
        !choiceHidesArrow && 'withIconRight',
      )}
      style={buttonStyle}
      aria-haspopup={kind}
      aria-expanded={isOpen}
      onClick={toggle}
      $appearance={appearance}
      $alignment={alignment}
      $truncateAt={truncateAt}
    >
      <StyledDropdownLabelText $isTruncated={Boolean(truncateAt)}>
        {!showsChildren && chosen?.icon && (
          <>
            {chosen.icon}
            <Spacer size={8} />
          </>
        )}
        {truncateAt ? <span>{label}</span> : label}
      </StyledDropdownLabelText>
      {!hideDownIcon && !choiceHidesArrow && (
        <StyledIcon>{iconRight ?? <IconArrowDown size={20} iconNoScalingStroke />}</StyledIcon>
      )}
    </StyledDropdownLabel>
  );

  return (
    <StyledDropdownSelect
      ref={combinedRef}
      className={className}
      style={style}
      onKeyDown={handleKeyDown}
    >
      {title ? (
        <TextTooltip
          className="hint"
          placement="bottom"
          distance={-8}
          content={title}
          open={isTitleShown}
          // Under an open menu it would only be half seen.
          onOpenChange={(isShown) => setIsTitleShown(isShown && !isOpen)}
        >
          {button}
        </TextTooltip>
      ) : (
        button
      )}
      {isOpen && (
        <StyledDropdownOptions
          ref={menu}
          role={kind}
          aria-labelledby={triggerId}
          // The focus stays on the trigger.
          onMouseDown={(event) => event.preventDefault()}
          $align={align}
          $distance={distance}
          $minWidth={minSelectWidth}
        >
          <EscapeLayer onEscape={close} />
          {options.map(
            (option, position) =>
              option.label && (
                <DropdownOption
                  key={getKey(option, position)}
                  option={option}
                  isAction={kind === 'menu'}
                  isCurrent={isLooselyEqual(option.value, value)}
                  tick={tickSelectedOption && (tickRight ? 'right' : 'left')}
                  onPick={() => pick(option)}
                />
              ),
          )}
        </StyledDropdownOptions>
      )}
    </StyledDropdownSelect>
  );
};

/** `_styles` is for other style sheets to select. */
export const DropdownSelect = Object.assign(DropdownMenu, {
  _styles: {
    StyledDropdownSelect,
    StyledDropdownLabel,
    StyledDropdownLabelText,
    StyledDropdownOptions,
    StyledDropdownOption,
    StyledIcon,
    IconLeft,
  },
});

export default DropdownSelect;
