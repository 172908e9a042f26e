import { isValidElement } from 'react';
import { getEntityStatusLabel } from '@/ui/helpers/label';
import { type BuiltRow, isGroupHeader, type TableCell, type TableRow } from './TableRow';

export type RowSource<Item> = {
  /** In the order in which they are shown. */
  rows: readonly Item[];
  rowRenderer: (item: Item) => TableRow;
  sortBy?: string;
  /** Columns by which the rows can be sorted but not grouped. */
  nonGroupKeys: readonly string[];
};

/** Beside the rows, since each of their fields may be a column. */
const groupValues = new WeakMap<TableRow, unknown>();

/** Undefined for a row that belongs to no group. */
export const getGroupValue = (row: TableRow) => groupValues.get(row);

export const isCellRecord = (
  cell: TableCell,
): cell is Extract<TableCell, { label?: unknown; value?: unknown }> =>
  typeof cell === 'object' &&
  cell !== null &&
  !isValidElement(cell) &&
  ('label' in cell || 'value' in cell);

/** Phases have no label of their own, so they stay in the group of their project. */
export const getGroupLabelForFunctions = (item: unknown, groupBy: string) => {
  if (groupBy !== 'status' || typeof item !== 'object' || item === null) return undefined;
  if ('phase_id' in item || !('status' in item)) return undefined;
  return getEntityStatusLabel(Number(item.status));
};

const readGroupValue = (row: TableRow, item: unknown, groupBy: string): unknown => {
  const cell = row[groupBy] as TableCell;
  if (typeof cell === 'function') return getGroupLabelForFunctions(item, groupBy);
  return isCellRecord(cell) ? cell.value : cell;
};

const joinBlock = (parent: TableRow, row: TableRow, previous: BuiltRow | undefined) => {
  parent.metadata = { ...parent.metadata, isParentRow: true };
  if (previous && !isGroupHeader(previous)) {
    previous.metadata = { ...previous.metadata, isLastExpandedRow: false };
  }
  row.metadata = { ...row.metadata, isChildRow: true, isLastExpandedRow: true };
  row.color ||= parent.color;
};

const isOdd = (row: BuiltRow | undefined) =>
  row !== undefined && !isGroupHeader(row) && row.isOddRow === true;

/** Puts a header before each group, and marks which rows belong together. */
export const buildRows = <Item>(source: RowSource<Item>): BuiltRow[] => {
  const { rows, rowRenderer, sortBy, nonGroupKeys } = source;
  const groupBy = sortBy && !nonGroupKeys.includes(sortBy) ? sortBy : undefined;
  const built: BuiltRow[] = [];
  const byEntity = new Map<unknown, TableRow>();
  let lastGroup: unknown;

  for (const item of rows) {
    // The owner may hand out the same row again.
    const row = { ...rowRenderer(item) };
    const groupValue = groupBy && readGroupValue(row, item, groupBy);
    if (groupBy && groupValue !== undefined) {
      groupValues.set(row, groupValue);
      if (groupValue !== lastGroup) {
        built.push({ key: `group-${groupValue}`, groupBy, groupValue });
        lastGroup = groupValue;
      }
    }

    const previous = built.at(-1);
    const parent = row.parent == null ? undefined : byEntity.get(row.parent);
    if (parent) joinBlock(parent, row, previous);
    row.isOddRow = parent ? isOdd(parent) : !isOdd(previous);
    byEntity.set(row.entity, row);
    built.push(row);
  }
  return built;
};
