/*
 * Hands a cell's items to one of two in-place sorts, picked by the kind of row; the cell itself is
 * changed and nothing is returned.
 */
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { Cell } from '../../../types/cell';
import type { BuildOptions, CellHelpers } from '../../../types/engine';
import { sortLogTimePerTypeAndPriority } from './sortLogTimePerTypeAndPriority';
import { sortPersonCellPerTypeAndPriority } from './sortPersonCellPerTypeAndPriority';

/** Puts the items into the order in which their kind of row stacks them. */
export const sortCellItemsPerTypeAndPriority = (
  kind: 'person' | 'logtime',
  cell: Cell,
  opts: BuildOptions,
  getPriority: CellHelpers['getPriority'],
  collator: Pick<Intl.Collator, 'compare'>,
  dates: Pick<DatesManager, 'diffDays'>,
): void => {
  // Build options and day differences matter to the person order alone, so the log-time branch
  // drops them.
  if (kind === 'logtime') sortLogTimePerTypeAndPriority(cell, getPriority, collator);
  else sortPersonCellPerTypeAndPriority(cell, opts, getPriority, collator, dates);
};
