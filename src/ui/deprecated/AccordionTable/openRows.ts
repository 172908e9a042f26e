import type { TableRow } from './AccordionTableData';

export type RowKey = NonNullable<TableRow['id']> | TableRow;

export type OpenRows = ReadonlyMap<RowKey, boolean>;

const LINE_HEIGHT = 36;
const BORDER = 1;

/** Takes a row, or its key. */
export const getRowOpenKey = (row: RowKey): RowKey =>
  typeof row === 'object' ? row.id || row : row;

let lastElement = 0;
const elements = new WeakMap<TableRow, number>();

/** For its element: a press on a row mustn't hit the one that comes into its place meanwhile. */
export const getElementKey = (row: TableRow): string | number => {
  if (row.id) return `id ${row.id}`;
  const key = elements.get(row) ?? ++lastElement;
  elements.set(row, key);
  return key;
};

export const hasChildren = ({ children }: TableRow): boolean => !!children?.length;

export const isRowOpen = (row: TableRow, openRows: OpenRows): boolean =>
  hasChildren(row) && openRows.get(getRowOpenKey(row)) === true;

/** How many lines show below the row's own. */
const countOpenLines = (row: TableRow, openRows: OpenRows): number => {
  if (!row.children || !isRowOpen(row, openRows)) return 0;
  return row.children.reduce((sum, child) => sum + 1 + countOpenLines(child, openRows), 0);
};

/** In pixels, with all that is open in it. */
export const getRowHeight = (row: TableRow, openRows: OpenRows): number => {
  const numLines = countOpenLines(row, openRows);
  return numLines === 0 ? LINE_HEIGHT : (numLines + 1) * (LINE_HEIGHT + BORDER);
};
