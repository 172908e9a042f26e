import type { CSSProperties, MouseEventHandler, ReactNode } from 'react';

export type TableColumn = {
  /** The field of a row that holds the column's cell. */
  key: string;
  /** A column without one can't be sorted from its header. */
  title?: ReactNode;
  width?: number | string;
  /** Unless it is false. */
  sortable?: boolean;
  /** Id of a callout that points at the title. */
  callout?: string;
};

/** What stands in a column's field: a content, or how to get at one. */
export type TableCell =
  ReactNode | { label?: ReactNode; value?: unknown } | ((row: TableRow) => ReactNode);

export type TableRow = {
  key: string | number;
  /** What the row shows; rows that belong under it name the same in `parent`. */
  entity?: unknown;
  parent?: unknown;
  canEdit?: boolean;
  /** Select-all passes the row by. */
  preventSelect?: boolean;
  /** Without it the row does as the table does. */
  selectable?: boolean;
  /** Lines the row up with those that have a checkbox. */
  selectablePadding?: boolean;
  /** A parent's also marks its children. */
  color?: string;
  className?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  style?: CSSProperties & { height?: number };
  /** In pixels. */
  height?: number;
  /** Draws the row in the place of its cells. */
  render?: (row: TableRow) => ReactNode;
  /** Set by the table, as is `isOddRow`. */
  metadata?: { isParentRow?: boolean; isChildRow?: boolean; isLastExpandedRow?: boolean };
  isOddRow?: boolean;
  /** A `TableCell` for each column. */
  [column: string]: unknown;
};

/** The header of a group. */
export type GroupHeaderRow = { key: string; groupBy: string; groupValue: unknown };

/** In the order in which they are shown. */
export type BuiltRow = TableRow | GroupHeaderRow;

export const isGroupHeader = (row: BuiltRow | undefined): row is GroupHeaderRow =>
  row !== undefined && 'groupBy' in row && 'groupValue' in row;
