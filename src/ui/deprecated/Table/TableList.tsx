import { useVirtualizer } from '@tanstack/react-virtual';
import {
  type CSSProperties,
  memo,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useRef,
} from 'react';
import { observeShownRect } from '@/ui/helpers/observeShownRect';
import { TableBody, TableBodyWrapper } from './frameStyles';
import { type BuiltRow, isGroupHeader } from './TableRow';

type RenderRow = (index: number, place: CSSProperties) => ReactNode;

export type OverscanRequest = {
  cellCount: number;
  overscanCellsCount: number;
  startIndex: number;
  stopIndex: number;
};

export type TableListHandle = { recomputeRowHeights: () => void };

type TableListProps = {
  ref: Ref<TableListHandle>;
  rows: readonly BuiltRow[];
  getRowHeight: (index: number) => number;
  getOverscanIndices: (request: OverscanRequest) => {
    overscanStartIndex: number;
    overscanStopIndex: number;
  };
  /** Rows in sight are drawn anew when this is another function, and not for scrolling. */
  renderRow: RenderRow;
  onScroll: (position: { scrollTop: number }) => void;
  /** Lays out every row. */
  printMode: boolean;
};

type ListRowProps = {
  index: number;
  /** Else it follows the row above, so that it can go on to the next sheet. */
  top?: number;
  height: number;
  renderRow: RenderRow;
};

const ListRow = memo(({ index, top, height, renderRow }: ListRowProps) =>
  renderRow(index, {
    position: top === undefined ? 'relative' : 'absolute',
    top,
    left: 0,
    width: '100%',
    height,
  }),
);

/** The scrolling part of a table, which holds only the rows in sight and a few around them. */
export const TableList = ({
  ref,
  rows,
  getRowHeight,
  getOverscanIndices,
  renderRow,
  onScroll,
  printMode,
}: TableListProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  // A group may come by more than once. New rows bring new heights, through a new function.
  const getItemKey = useCallback(
    (index: number) => {
      const row = rows[index];
      return row && !isGroupHeader(row) ? row.key : `${row?.key}-${index}`;
    },
    [rows],
  );

  const virtualizer = useVirtualizer({
    count: rows.length,
    getScrollElement: () => scroller.current,
    estimateSize: getRowHeight,
    getItemKey,
    overscan: 2,
    rangeExtractor: ({ startIndex, endIndex, overscan, count }) => {
      const { overscanStartIndex: first, overscanStopIndex: last } = getOverscanIndices({
        cellCount: count,
        overscanCellsCount: overscan,
        startIndex,
        stopIndex: endIndex,
      });
      return Array.from({ length: last - first + 1 }, (_, offset) => first + offset);
    },
    // The first rows are drawn at once, before anything can be measured.
    initialRect: { width: 0, height: window.innerHeight },
    observeElementRect: observeShownRect,
  });
  useImperativeHandle(ref, () => ({ recomputeRowHeights: () => virtualizer.measure() }));

  const drawn = printMode
    ? rows.map((_, index) => ({
        key: getItemKey(index),
        index,
        start: undefined,
        size: getRowHeight(index),
      }))
    : virtualizer.getVirtualItems();
  return (
    <TableBodyWrapper ref={scroller} onScroll={(event) => onScroll(event.currentTarget)}>
      <TableBody>
        <div
          data-table-list
          style={{
            position: 'relative',
            height: printMode ? undefined : virtualizer.getTotalSize(),
          }}
        >
          {drawn.map(({ key, index, start, size }) => (
            <ListRow
              key={String(key)}
              index={index}
              top={start}
              height={size}
              renderRow={renderRow}
            />
          ))}
        </div>
      </TableBody>
    </TableBodyWrapper>
  );
};
