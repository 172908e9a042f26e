import type { ComponentType, CSSProperties, ReactNode, RefObject } from 'react';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { ScheduleContextValue } from '@/common/dunavo/ScheduleContext';
import type { Cell, CellKey } from '@/common/dunavo/types/cell';
import type { RowMeta } from '@/common/dunavo/types/rowMeta';
import type { GridActions } from '../types/GridActions';

/** A position that has no cell gets one shared empty record. */
export type DrawnCell = Cell | Readonly<Record<string, never>>;

type CellPlace = {
  style: CSSProperties;
  rowIdx: number;
  /** In pixels from the top of the first row; 0 while the row is dragged. */
  rowGroupTop: number;
  colIdx: number;
  dayWidth: number;
  cell: DrawnCell;
  actions: GridActions;
};

/** One week of one row. */
export type MainCellProps = CellPlace & {
  row: ScheduleRow;
  /** None for projects. */
  rowMeta?: RowMeta;
  numDays: number;
  hourHeight: number;
  viewType: ScheduleContextValue['viewType'];
  isColumnFetched: boolean;
  'data-tavroid': CellKey;
  /** The surface on which links between tasks are drawn. */
  linkedArrowTargetRef: RefObject<SVGSVGElement | null>;
};

/** The head of one week column. */
export type TopCellProps = CellPlace & {
  /** Of all rows. */
  totalHeight: number;
  disableTooltips: boolean;
  /** The user's logged time of the week, in the view of it alone. */
  suvPersonCell?: Cell;
};

/** The head of one row. */
export type SideCellProps = {
  row: ScheduleRow;
  style: CSSProperties;
  rowHeight: number;
  /** In pixels from the top of the first row. */
  rowGroupTop: number;
  hourHeight: number;
  actions: GridActions;
  currentWeekCell?: Cell;
  /** Place of today among the visible days. */
  dayOfWeek: number;
  logTimeView: boolean;
  timeRangeSettings: ScheduleContextValue['timeRangeSettings'];
  isTimer?: boolean;
};

export type RowGroupProps = {
  rowType: ScheduleRow['type'];
  style: CSSProperties;
  darkBackground: boolean;
  dayWidth: number;
  numDays: number;
  isDragging: boolean;
  isAnyRowDragging: boolean;
  'data-tavroid': string;
  'data-translate-y': number;
  ref?: RefObject<HTMLDivElement | null>;
  children?: ReactNode;
};

export type PinTargetProps = { className?: string; isSideMenuDisplayed?: boolean };

export type WindowRenderers = {
  rowGroup: ComponentType<RowGroupProps>;
  placeholderRow: ComponentType<{ style: CSSProperties }>;
  pinTarget: ComponentType<PinTargetProps>;
  main: ComponentType<MainCellProps>;
  top: ComponentType<TopCellProps>;
  side?: ComponentType<SideCellProps> | false;
};
