import type { ReactElement, ReactNode } from 'react';
import type { SortDirection } from '@/libs/types/userPreferences';

/** Shows one thing and sorts by another. */
export type CellRecord = { val?: ReactNode; sortVal?: number | string | null };

export type PlainCell = number | string | null | undefined | CellRecord;

/** An element is shown as it is. */
export type CellValue = PlainCell | ReactElement;

export type CellFormatter = (cell: PlainCell, isSubRow: boolean) => ReactNode;

/** By column. */
export type CellFormatters = readonly (CellFormatter | undefined)[];

export type TableHeader = {
  label?: ReactNode;
  /** Where the content of the column's cells stands; else at the right. */
  align?: 'flex-start' | 'center' | 'flex-end';
  /** Sorts by another column; 0 counts as not set. */
  sortCol?: number;
  /** In pixels. */
  width?: number;
  /** Takes up the room that the others leave. */
  grow?: boolean;
  /** The column's content is never cut. */
  allowOverflow?: boolean;
  preventSort?: boolean;
  isPercent?: boolean;
  formatter?: CellFormatter;
};

export type TableRow = {
  id?: number | string;
  /** By column. */
  data: readonly CellValue[];
  /** A row that has this field counts as a parent, also when it is empty. */
  children?: readonly TableRow[];
};

export type AccordionTableData = {
  headers: readonly TableHeader[];
  rows: readonly TableRow[];
  /** In place of all that the headers bring. */
  formatters?: CellFormatters;
  footer?: readonly { label?: CellValue }[];
};

/** Keeps the user's choice of a column. */
export type SortStore = {
  get: () => { col?: number; dir?: SortDirection } | null | undefined;
  set: (col: number, dir: SortDirection) => void;
};
