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

const getElementName = (row: TableRow): string | number => {
  if (row.id) return `id ${row.id}`;
  const name = elements.get(row) ?? ++lastElement;
  elements.set(row, name);
  return name;
};

/**
 * For their elements: a press on a row mustn't hit the one that comes into its place meanwhile.
 * Rows may share an id.
 */
export const getElementKeys = (rows: readonly TableRow[]): readonly string[] => {
  const counts = new Map<string | number, number>();
  return rows.map((row) => {
    const name = getElementName(row);
    const count = counts.get(name) ?? 0;
    counts.set(name, count + 1);
    return `${count} ${name}`;
  });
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
