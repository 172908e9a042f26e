import { isValidElement } from 'react';
import type { SortDirection } from '@/libs/types/userPreferences';
import type { CellValue, TableRow } from './AccordionTableData';

type SortKey = number | string | null | undefined;

/** Nothing for an empty cell, undefined for one that can't be sorted by. */
const getSortKey = (cell: CellValue): SortKey => {
  if (cell === undefined || cell === null || cell === '') return null;
  if (isValidElement(cell)) return undefined;
  if (typeof cell === 'object') return cell.sortVal;
  return typeof cell === 'number' ? cell : String(cell).toLowerCase();
};

/** Numbers, texts, empty cells, then the rest. */
const getRank = (key: SortKey): number => {
  if (key === null) return 2;
  if (key === undefined || Number.isNaN(key)) return 3;
  return typeof key === 'number' ? 0 : 1;
};

export const sortRows = (
  rows: readonly TableRow[],
  col: number,
  dir: SortDirection,
): readonly TableRow[] => {
  const keyed = rows.map((row) => {
    const key = getSortKey(row.data[col]);
    return { row, rank: getRank(key), key: key ?? 0 };
  });
  keyed.sort((a, b) => {
    // Empty cells are all alike, and so is the rest.
    if (a.rank !== b.rank || a.rank > 1) return a.rank - b.rank;
    if (a.key === b.key) return 0;
    return a.key < b.key ? -1 : 1;
  });
  const sorted = keyed.map(({ row }) => row);
  return dir === 'desc' ? sorted.reverse() : sorted;
};

/** Those that may have children themselves come first, whatever the direction. */
export const sortChildren = (
  children: readonly TableRow[],
  col: number,
  dir: SortDirection,
): readonly TableRow[] => {
  const parents = children.filter((row) => row.children !== undefined);
  const leaves = children.filter((row) => row.children === undefined);
  return [...sortRows(parents, col, dir), ...sortRows(leaves, col, dir)];
};
