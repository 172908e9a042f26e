import { Popover } from 'radix-ui';
import { memo, type Ref } from 'react';
import { OptionList } from './OptionList';
import { LIST_PADDING_PX, PopoverContent } from './styles';

type OptionPopoverProps = {
  /** What it is mounted in, instead of the page's body. */
  container?: HTMLElement | null;
  side?: 'top' | 'right' | 'bottom' | 'left';
  /** Sizes are in pixels. */
  alignOffset?: number;
  width?: number;
  maxHeight: number;
  popoverRef: Ref<HTMLDivElement>;
};

const preventDefault = (event: { preventDefault: () => void }) => event.preventDefault();

/** The focus stays in the input, whatever happens here; the select itself opens and closes. */
const PASSIVE = {
  onOpenAutoFocus: preventDefault,
  onCloseAutoFocus: preventDefault,
  onInteractOutside: preventDefault,
  onEscapeKeyDown: preventDefault,
  onMouseDown: preventDefault,
};

/** Around the list, which changes with every key while this stays as it is. */
export const OptionPopover = memo(function OptionPopover({
  container,
  side = 'bottom',
  alignOffset,
  width,
  maxHeight,
  popoverRef,
}: OptionPopoverProps) {
  return (
    <Popover.Portal container={container ?? document.body}>
      <Popover.Content
        {...PASSIVE}
        asChild
        side={side}
        align="start"
        alignOffset={alignOffset}
        sideOffset={2}
        avoidCollisions={false}
        role="presentation"
      >
        <PopoverContent ref={popoverRef} $width={width} $maxHeight={maxHeight}>
          <OptionList height={maxHeight - 2 * LIST_PADDING_PX} />
        </PopoverContent>
      </Popover.Content>
    </Popover.Portal>
  );
});
