import { useVirtualizer } from '@tanstack/react-virtual';
import {
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { observeShownRect } from '@/ui/helpers/observeShownRect';
import { List, RowSlot } from './styles';

export type RowListHandle = {
  /** Forgets how tall the rows were drawn. */
  updateHeightsCache: () => void;
  /** To be called when something above the table has changed its height. */
  updatePosition: () => void;
};

type RowListProps<Row> = {
  ref?: Ref<RowListHandle>;
  rows: readonly Row[];
  keys: readonly string[];
  /** In pixels, until the browser tells. */
  getHeight: (row: Row) => number;
  renderRow: (row: Row, index: number) => ReactNode;
  /** The element that scrolls. */
  wrapperRef: RefObject<HTMLElement | null>;
};

/** As tall as all its rows, of which only those in sight are drawn. */
export const RowList = <Row,>({
  ref,
  rows,
  keys,
  getHeight,
  renderRow,
  wrapperRef,
}: RowListProps<Row>) => {
  const list = useRef<HTMLDivElement>(null);
  const [top, setTop] = useState(0);
  const [isMounted, setIsMounted] = useState(false);
  const getExpectedHeight = (index: number) => {
    const row = rows[index];
    return row === undefined ? 0 : getHeight(row);
  };

  const getItemKey = useCallback((index: number) => keys[index] ?? index, [keys]);

  const virtualizer = useVirtualizer<HTMLElement, HTMLDivElement>({
    count: rows.length,
    getScrollElement: () => wrapperRef.current,
    getItemKey,
    estimateSize: getExpectedHeight,
    measureElement: (element, entry) =>
      entry?.borderBoxSize[0]?.blockSize ?? getExpectedHeight(Number(element.dataset.index)),
    overscan: 2,
    scrollMargin: top,
    // The first rows are drawn at once, before anything can be measured.
    initialRect: { width: 0, height: window.innerHeight },
    observeElementRect: observeShownRect,
  });
  // Who opens a line keeps it in place, also where its row begins above the view.
  virtualizer.shouldAdjustScrollPositionOnItemSizeChange = ({ end }, _, { scrollOffset }) =>
    end <= (scrollOffset ?? 0);

  const updatePosition = () => {
    const scroller = wrapperRef.current;
    if (!scroller || !list.current) return;
    const distance =
      list.current.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    setTop(distance - scroller.clientTop + scroller.scrollTop);
  };
  useImperativeHandle(ref, () => ({
    updateHeightsCache: () => virtualizer.measure(),
    updatePosition,
  }));

  // An element around the table is known to its owner only after the table's first drawing.
  useLayoutEffect(() => setIsMounted(true), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above; later the owner tells
  useLayoutEffect(updatePosition, [isMounted]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows have other heights
  useLayoutEffect(() => virtualizer.measure(), [virtualizer, rows]);

  const drawn = virtualizer.getVirtualItems();
  return (
    <List
      ref={list}
      style={{ height: virtualizer.getTotalSize(), paddingTop: (drawn[0]?.start ?? top) - top }}
    >
      {drawn.map(({ index, key }) => {
        const row = rows[index];
        return (
          row !== undefined && (
            <RowSlot key={key} ref={virtualizer.measureElement} data-index={index}>
              {renderRow(row, index)}
            </RowSlot>
          )
        );
      })}
    </List>
  );
};
