import { useVirtualizer } from '@tanstack/react-virtual';
import {
  type MouseEvent,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type Appearance, StyledList, StyledListWrapper } from './styles';
import type { VirtualListHandle } from './VirtualListHandle';
import { VirtualListItem } from './VirtualListItem';

type VirtualListProps<Item> = {
  ref?: Ref<VirtualListHandle>;
  className?: string;
  items?: readonly Item[];
  /** In pixels, like the gutter and the padding. */
  itemHeight?: number;
  itemGutter?: number;
  padding?: number;
  /** How many rows show without scrolling; 0 for all. */
  visibleItems?: number;
  appearance?: Appearance;
  disabled?: boolean;
  /** Indexes; -1 for none. */
  defaultSelectedItem?: number;
  defaultHighlightedItem?: number;
  /** The highlight stays when the mouse leaves its row. */
  highlightOnHover?: boolean;
  /** Hears of a press on a row, and of `select()`, which brings no event and maybe no item. */
  onSelection?: (item: Item | undefined, index: number, event?: MouseEvent) => void;
  withAvatar?: boolean;
  /** Which field of an item is its label. */
  field?: string;
};

/** A list that a text field drives from the keyboard; it never takes the focus. */
const VirtualList = <Item extends object>({
  ref,
  className,
  items = [],
  itemHeight = 40,
  itemGutter = 4,
  padding = 6,
  visibleItems = 6,
  appearance = 'zorl',
  disabled = false,
  defaultSelectedItem = -1,
  defaultHighlightedItem = -1,
  highlightOnHover = false,
  onSelection,
  withAvatar = false,
  field = 'name',
}: VirtualListProps<Item>) => {
  const wrapper = useRef<HTMLDivElement>(null);
  const scroller = useRef<HTMLDivElement>(null);
  const { length } = items;
  // One state: a row that was highlighted again, unchanged, would outlast another list.
  const [last, setLast] = useState({ length, highlighted: defaultHighlightedItem });
  const { highlighted } = last;
  const setHighlighted = (index: number) => setLast({ length, highlighted: index });
  if (last.length !== length) setHighlighted(0);
  const [isMouseEnabled, setIsMouseEnabled] = useState(false);
  const pitch = itemHeight + itemGutter;
  const shownRows = visibleItems > 0 ? Math.min(visibleItems, length) : length;
  const height = shownRows * pitch - itemGutter + 2 * padding;

  const virtualizer = useVirtualizer({
    count: length,
    getScrollElement: () => scroller.current,
    estimateSize: () => itemHeight,
    gap: itemGutter,
    initialRect: { width: 0, height },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it keeps the heights that it was told first
  useLayoutEffect(() => virtualizer.measure(), [virtualizer, itemHeight]);

  const highlight = (index: number) => {
    setHighlighted(index);
    return index;
  };
  const step = (index: number) => {
    setIsMouseEnabled(false);
    return highlight(index);
  };

  useImperativeHandle(ref, () => ({
    next: () => step(highlighted + 1 < length ? highlighted + 1 : 0),
    previous: () => step(highlighted <= 0 ? length - 1 : highlighted - 1),
    goTo: (index) => highlight(index % length),
    select: () => onSelection?.(items[highlighted], highlighted),
    el: wrapper.current,
  }));

  // Rows that pass under a resting mouse while the user types aren't pointed at.
  useEffect(() => {
    if (isMouseEnabled) return;
    const enableMouse = () => setIsMouseEnabled(true);
    window.addEventListener('mousemove', enableMouse, { once: true });
    return () => window.removeEventListener('mousemove', enableMouse);
  }, [isMouseEnabled]);

  const lastHighlighted = useRef(highlighted);
  useLayoutEffect(() => {
    if (lastHighlighted.current === highlighted) return;
    lastHighlighted.current = highlighted;
    if (isMouseEnabled || highlighted < 0 || highlighted >= length) return;
    const [offset = 0] = virtualizer.getOffsetForIndex(highlighted, 'auto') ?? [];
    // The view always starts with a whole row.
    if (scroller.current) scroller.current.scrollTop = Math.ceil(offset / pitch) * pitch;
  }, [highlighted, isMouseEnabled, length, pitch, virtualizer]);

  return (
    <StyledListWrapper
      ref={wrapper}
      className={className}
      $appearance={appearance}
      $takesMouse={isMouseEnabled && !disabled}
    >
      <StyledList
        ref={scroller}
        role="listbox"
        tabIndex={-1}
        $padding={padding}
        style={{ height }}
        // The text field keeps the focus, also when the press scrolls.
        onMouseDown={(event) => event.preventDefault()}
      >
        {length > 0 && (
          <div style={{ position: 'relative', height: virtualizer.getTotalSize() }}>
            {virtualizer.getVirtualItems().map(({ index, start }) => {
              const item = items[index];
              return (
                item && (
                  <VirtualListItem
                    key={index}
                    style={{ position: 'absolute', top: start, left: 0, right: 0 }}
                    index={index}
                    item={item}
                    selected={index === defaultSelectedItem}
                    highlighted={index === highlighted}
                    height={itemHeight}
                    withAvatar={withAvatar}
                    field={field}
                    onHover={() => setHighlighted(index)}
                    onLeave={() => !highlightOnHover && setHighlighted(-1)}
                    onClick={onSelection}
                  />
                )
              );
            })}
          </div>
        )}
      </StyledList>
    </StyledListWrapper>
  );
};

export default VirtualList;
