import { type KeyboardEvent, type ReactElement, type Ref, useRef, useState } from 'react';
import { DEFAULT_PALETTE } from '@/libs/constants/colors';
import { useControllableState } from '@/libs/hooks/useControllableState';
import { t } from '@/libs/i18n/t';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import { Popover, type PopoverProps } from '../Tooltip/Popover';
import { KEYS } from '../VirtualSelect/KEYS';
import { ColorPickerMenu, type ColorPickerMenuProps } from './ColorPickerMenu';

const HIGH_CONTRAST_PALETTE = [
  '007bff',
  '14bfff',
  '75c997',
  'ff6d00',
  'dc164d',
  'ff28ce',
  'bd00d2',
  '8129ff',
];

const HEX_DIGITS = /^[\da-f]{3,6}$/i;

type ColorPickerDropdownProps = Pick<
  ColorPickerMenuProps,
  'value' | 'onChange' | 'clientColors' | 'recentColors' | 'disableCustomColors'
> &
  Pick<PopoverProps, 'open' | 'onOpenChange' | 'modal' | 'onPointerDownOutside'> & {
    /** What opens the menu. */
    children: ReactElement;
    defaultColors?: readonly string[];
    highContrastDefaultColors?: boolean;
    /** Form controls pass one; nothing is attached to it. */
    ref?: Ref<unknown>;
  };

const ColorPickerDropdown = ({
  children,
  open,
  onOpenChange,
  modal,
  onPointerDownOutside,
  value,
  onChange,
  defaultColors,
  highContrastDefaultColors = false,
  clientColors,
  recentColors,
  disableCustomColors,
}: ColorPickerDropdownProps) => {
  const [isOpen = false, setIsOpen] = useControllableState({
    prop: open,
    defaultProp: false,
    onChange: onOpenChange,
  });
  const [palette] = useState(
    defaultColors ?? (highContrastDefaultColors ? HIGH_CONTRAST_PALETTE : DEFAULT_PALETTE),
  );
  const fallbackColor = palette[0] ?? '';
  const [initialColor] = useState(value || fallbackColor);
  const panel = useRef<HTMLDivElement>(null);

  const close = () => setIsOpen(false);

  const handleSelect = (color: string) => {
    // Lists of past colours may hold anything.
    if (!HEX_DIGITS.test(color)) onChange(fallbackColor);
    close();
  };

  /** By key code, which a key that only ends a composition doesn't have. */
  const handleKeyDown = (event: KeyboardEvent) => {
    if (event.keyCode === KEYS.tab) {
      // From the trigger on, not from the page's end, where the panel stands.
      document.querySelector<HTMLElement>(`[aria-controls="${panel.current?.id}"]`)?.focus();
      close();
    } else if (event.keyCode === KEYS.enter) {
      preventDefaultAndStopPropagation(event);
      close();
    }
  };

  const closeByEscape = ({ target }: Event) => {
    const isInText = target instanceof HTMLInputElement && target.type === 'text';
    if (isInText) onChange(initialColor);
    close();
  };

  return (
    <Popover
      ref={panel}
      ariaLabel={t('jZlrte', 'Color')}
      className="menu overflow"
      placement="bottom"
      distance={5}
      open={isOpen}
      onOpenChange={setIsOpen}
      modal={modal}
      onContentClick={(event) => event.stopPropagation()}
      onEscape={closeByEscape}
      onPointerDownOutside={onPointerDownOutside}
      content={
        <ColorPickerMenu
          value={value}
          colors={palette}
          clientColors={clientColors}
          recentColors={recentColors}
          disableCustomColors={disableCustomColors}
          onChange={onChange}
          onSelect={handleSelect}
          handleKeyDown={handleKeyDown}
        />
      }
    >
      {children}
    </Popover>
  );
};

export default ColorPickerDropdown;
