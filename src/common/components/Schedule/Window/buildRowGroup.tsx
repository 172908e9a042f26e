import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { DateText } from '@/libs/types/dateText';
import {
  ProjectRowStickyDates,
  type VisibleDates,
} from '../Cell/MainCell/ProjectRowDates/ProjectRowStickyDates';
import type { WindowRow } from './buildWindowRows';
import type { RowPosition } from './createRangeGetter';
import { EMPTY_OBJECT } from './emptyCell';
import type { WindowContext, WindowOptions } from './windowOptions';

/** Rows above the others while they are moved. */
const DRAGGED_ROW_LEVEL = 999;
const BORDER = 1;

export type RowGroupInputs = {
  options: WindowOptions;
  context: WindowContext;
  colWidth: number;
  totalWidth: number;
  totalHeight: number;
  visibleDates: VisibleDates;
  today: DateText;
};

type PlacedRow = WindowRow & { row: ScheduleRow; position: RowPosition };

const buildStickyDates = (inputs: RowGroupInputs, { row }: PlacedRow) => {
  if (row.type !== 'project') return null;
  const { options, context, visibleDates } = inputs;
  return (
    <ProjectRowStickyDates
      key="sticky-dates"
      {...visibleDates}
      startDate={row.data.start_date}
      endDate={row.data.end_date}
      hourHeight={context.hourHeight}
      scrollToDate={(date) => options.actions.scrollToCol(context.dates.toDescriptor(date)[0])}
    />
  );
};

const buildSideCell = (inputs: RowGroupInputs, placed: PlacedRow) => {
  const { options, context, totalHeight } = inputs;
  const { row, position, isDragged } = placed;
  const SideCell = options.renderers.side;
  const [currentWeek, dayOfWeek] = context.dates.toDescriptor(inputs.today);
  // Reading it builds it: today's week is at hand without a side cell too.
  const currentWeekCell = options.cells[`${row.id}:${currentWeek}`];
  if (!SideCell) return null;
  const { offset, size } = position;
  return (
    <SideCell
      key="side"
      row={row}
      // Down to the grid's foot, so that the column is there however fast the user scrolls.
      style={{ height: isDragged ? size : Math.max(totalHeight - offset, size) }}
      rowHeight={size}
      rowGroupTop={offset}
      hourHeight={context.hourHeight}
      actions={options.actions}
      currentWeekCell={currentWeekCell}
      dayOfWeek={dayOfWeek}
      logTimeView={context.logTimeViewType}
      timeRangeSettings={context.timeRangeSettings}
    />
  );
};

const buildMainCells = (inputs: RowGroupInputs, placed: PlacedRow, rowGroupTop: number) => {
  const { rowIdx, row, columns } = placed;
  const { options, context, colWidth } = inputs;
  const MainCell = options.renderers.main;
  return columns.map(({ colIdx, cellKey }) => (
    <MainCell
      key={cellKey}
      data-tavroid={cellKey}
      style={{
        left: colWidth * (colIdx - context.baseColOffset),
        width: colWidth,
        overflow: row.type === 'project' ? 'visible' : undefined,
      }}
      rowIdx={rowIdx}
      rowGroupTop={rowGroupTop}
      colIdx={colIdx}
      row={row}
      rowMeta={options.rowMetas.get(row.id)}
      cell={options.cells[cellKey] ?? EMPTY_OBJECT}
      dayWidth={context.dayWidth}
      numDays={context.numDays}
      hourHeight={context.hourHeight}
      viewType={context.viewType}
      actions={options.actions}
      isColumnFetched={options.helpers.isColumnFetched(colIdx)}
      linkedArrowTargetRef={options.linkedArrowTargetRef}
    />
  ));
};

/** The row with its head and cells; a dragged one also leaves a gap in its place. */
export const buildRowGroup = (inputs: RowGroupInputs, placed: PlacedRow) => {
  const { options, context, totalWidth } = inputs;
  const {
    rowGroup: RowGroup,
    placeholderRow: PlaceholderRow,
    pinTarget: PinTarget,
  } = options.renderers;
  const { rowIdx, row, isDragged, position } = placed;
  const key = 'key' in row ? row.key : row.id;
  // Whoever drags the row moves it.
  const top = isDragged ? 0 : position.offset;
  const place = `translate3d(0, ${position.offset}px, 0)`;
  const height = position.size + (row.type === 'project' ? 0 : BORDER);

  const group = (
    <RowGroup
      key={key}
      ref={isDragged ? options.draggedRowGroupRef : undefined}
      rowType={row.type}
      style={{
        transform: isDragged ? undefined : place,
        height,
        width: totalWidth,
        zIndex: isDragged ? DRAGGED_ROW_LEVEL : rowIdx,
      }}
      darkBackground={row.darkBackground}
      dayWidth={context.dayWidth}
      numDays={context.numDays}
      data-tavroid={key}
      data-translate-y={top}
      isDragging={isDragged}
      isAnyRowDragging={!!options.draggedRowId}
    >
      <PinTarget key="pin-target" className="pin-target" />
      {buildStickyDates(inputs, placed)}
      {buildSideCell(inputs, placed)}
      {buildMainCells(inputs, placed, top)}
    </RowGroup>
  );
  if (!isDragged) return [group];
  const gap = { transform: place, height: position.size + BORDER, width: totalWidth };
  return [group, <PlaceholderRow key="placeholder-row" style={gap} />];
};
