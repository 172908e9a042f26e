import { observeElementOffset, useVirtualizer } from '@tanstack/react-virtual';
import { createContext, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { useLayoutEffectOnMount } from '@/libs/hooks/useLayoutEffectOnMount';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import type { CellMeasurerCache } from './createCellMeasurerCache';
import { OptionListRow, type RowHandlers } from './OptionListRow';
import type { SelectRow } from './VirtualSelectProps';

export type ListHandle = {
  /** Scrolls by as little as possible. */
  keepInView: (index: number) => void;
  /** In pixels. */
  scrollBy: (distance: number) => void;
};

type ListContents = {
  getRow: (index: number) => SelectRow | undefined;
  id: string;
  /** How many of the rows are drawn. */
  rowCount: number;
  groupStartIndices: ReadonlySet<number>;
  cache: CellMeasurerCache;
  highlightedIndex: number;
  /** The row that the list brings to its top. */
  scrollToIndex: number;
  /** In pixels. */
  gap?: number;
  createPrefix?: string;
  rowLabelSize?: string;
  rowHandlers: RowHandlers;
  onSelectGroupAll?: (row: SelectRow) => void;
  listRef: Ref<ListHandle>;
};

/** Reaches the list without a new drawing of all that pops up around it. */
export const ListContext = createContext<ListContents | null>(null);

type OptionListProps = {
  /** How much of the list is in view at most, in pixels. */
  height: number;
};

const DESCRIPTION_HEIGHT_PX = 20;

/** The rows, of which only those in view are built. */
export const OptionList = ({ height }: OptionListProps) => {
  const {
    getRow,
    id,
    rowCount,
    groupStartIndices,
    cache,
    highlightedIndex,
    scrollToIndex,
    gap = 0,
    createPrefix = 'Add',
    rowLabelSize,
    rowHandlers,
    onSelectGroupAll,
    listRef,
  } = useSafeContext(ListContext);
  const scroller = useRef<HTMLDivElement>(null);

  const getExpectedHeight = (index: number) => {
    const row = getRow(index);
    const header = groupStartIndices.has(index) && row?.groupName ? cache.defaultHeight : 0;
    const description = row?.description || row?.isLoadingDescription ? DESCRIPTION_HEIGHT_PX : 0;
    return cache.defaultHeight + header + description + (index > 0 ? gap : 0);
  };

  // As expected, until the browser tells: asking would have it lay out the page at once.
  const measureElement = (element: HTMLElement, entry?: ResizeObserverEntry) => {
    const measured = entry?.borderBoxSize[0]?.blockSize;
    if (measured === undefined) return getExpectedHeight(Number(element.dataset.index));
    return Math.max(measured, cache.minHeight);
  };

  const virtualizer = useVirtualizer<HTMLDivElement, HTMLDivElement>({
    count: rowCount,
    getScrollElement: () => scroller.current,
    getItemKey: cache.getKey,
    estimateSize: getExpectedHeight,
    // The height is known, and the first drawing needn't wait for it.
    initialRect: { width: 0, height },
    observeElementRect: (_, tell) => tell({ width: 0, height }),
    observeElementOffset,
    measureElement,
    overscan: 2,
  });

  const scrollTo = (index: number, align: 'start' | 'auto') => {
    const element = scroller.current;
    const row = virtualizer.measurementsCache[index];
    if (!element || !row) return;
    const isAbove = align === 'start' || row.start < element.scrollTop;
    if (isAbove) element.scrollTop = row.start;
    else if (row.end > element.scrollTop + height) element.scrollTop = row.end - height;
  };
  const keepInView = (index: number) => scrollTo(index, 'auto');
  useImperativeHandle(listRef, () => ({
    keepInView,
    scrollBy: (distance) => {
      if (scroller.current) scroller.current.scrollTop += distance;
    },
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new target alone scrolls the list
  useLayoutEffect(() => scrollTo(scrollToIndex, 'start'), [scrollToIndex]);
  // When the list appears, its target and the highlight may be far apart.
  useLayoutEffectOnMount(() => keepInView(highlightedIndex));

  return (
    <div ref={scroller} id={id} role="listbox" tabIndex={-1}>
      <div style={{ position: 'relative', height: virtualizer.getTotalSize() }}>
        {virtualizer.getVirtualItems().map(({ index, key, start }) => {
          const row = getRow(index);
          return (
            row && (
              <OptionListRow
                key={key}
                id={`${id}-${index}`}
                row={row}
                index={index}
                start={start}
                gap={index > 0 ? gap : 0}
                hasHeader={groupStartIndices.has(index) && !!row.groupName}
                isHighlighted={index === highlightedIndex}
                createPrefix={createPrefix}
                size={rowLabelSize}
                handlers={rowHandlers}
                onSelectGroupAll={onSelectGroupAll}
                measure={virtualizer.measureElement}
              />
            )
          );
        })}
      </div>
    </div>
  );
};
