/*
 * Picks what a cell shows; the first match wins, from element through the column's formatter to
 * the default.
 */
import { isValidElement, type ReactNode } from 'react';
import { config } from '@/libs/config/config';
import { getNumberFormat } from '@/libs/utils/getNumberFormat';
import type { CellFormatters, CellValue } from './AccordionTableData';

/** What a cell of the column shows. */
export const getFormatter = (
  formatters: CellFormatters | undefined,
  idx: number,
  isSubRow: boolean,
  cell: CellValue,
): ReactNode => {
  if (isValidElement(cell)) return cell;
  const format = formatters?.[idx];
  // The formatter gets empty cells and whole records too, so it must cope with both.
  if (format) return format(cell, isSubRow);
  if (typeof cell === 'number') return getNumberFormat(config.locale).format(cell);
  return typeof cell === 'object' ? cell?.val : cell;
};
