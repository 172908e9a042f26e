import { Slot } from 'radix-ui';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { offerFocus } from '@/common/lib/dom/offerFocus';
import { Popover, type PopoverProps } from './Popover';
import { TextTooltip, type TextTooltipProps } from './TextTooltip';

type OwnProps = {
  hint: ReactNode;
  /** `setIsMenuShown` tells neither `onOpenChange` nor `onHide`. */
  menu: (setIsMenuShown: (isShown: boolean) => void) => ReactNode;
  /** Draws the trigger. */
  children: (
    isMenuShown: boolean,
    showMenu: () => void,
    hideMenu: () => void,
    toggleMenu: () => void,
  ) => ReactElement;
  onOpenChange?: (isMenuShown: boolean) => void;
  /** The hint gives way to the menu. */
  onHide?: () => void;
  hintProps?: Partial<TextTooltipProps>;
  menuProps?: Partial<PopoverProps>;
};

type Props = OwnProps & Omit<Partial<TextTooltipProps & PopoverProps>, keyof OwnProps>;

/** A trigger with a hint for the resting pointer, and a menu in its place once asked for. */
export const TooltipWithHintAndMenu = ({
  hint,
  menu,
  children,
  onOpenChange,
  onHide,
  hintProps,
  menuProps,
  ...rest
}: Props) => {
  const [isMenuShown, setIsMenuShown] = useState(false);
  const trigger = useRef<HTMLElement>(null);
  const wasMenuShown = useRef(false);

  // Each state draws a trigger of its own: the keyboard goes on from the new one.
  useEffect(() => {
    if (wasMenuShown.current === isMenuShown) return;
    wasMenuShown.current = isMenuShown;
    offerFocus(trigger.current);
  }, [isMenuShown]);

  const changeMenu = (isShown: boolean) => {
    setIsMenuShown(isShown);
    onOpenChange?.(isShown);
  };
  const showMenu = () => {
    if (isMenuShown) return;
    changeMenu(true);
    onHide?.();
  };
  const hideMenu = () => changeMenu(false);
  const toggleMenu = () => changeMenu(!isMenuShown);

  const drawnTrigger = (
    <Slot.Root ref={trigger}>{children(isMenuShown, showMenu, hideMenu, toggleMenu)}</Slot.Root>
  );

  return isMenuShown ? (
    <Popover
      {...rest}
      open
      content={menu(setIsMenuShown)}
      className="menu overflow"
      onOpenChange={(isOpen) => {
        if (!isOpen) hideMenu();
      }}
      onContentClick={hideMenu}
      {...menuProps}
    >
      {drawnTrigger}
    </Popover>
  ) : (
    <TextTooltip {...rest} className="hint" content={hint} {...hintProps}>
      {drawnTrigger}
    </TextTooltip>
  );
};
