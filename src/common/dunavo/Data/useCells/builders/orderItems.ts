import { collate } from '../../../../lib/sort';
import type { Cell } from '../../../types/cell';
import type { BuildOptions } from '../../../types/engine';
import type { CellBuild } from './createCellBuild';
import { sortCellItemsPerTypeAndPriority } from './sortCellItemsPerTypeAndPriority';
import { sortCellItemsY } from './sortCellItemsY';

/** Stacks the cell's items, which `sortIdx` and `y` then tell, and puts them in order of their keys. */
export const orderItems = (
  kind: 'person' | 'logtime',
  { cell, cells, fns, props }: CellBuild,
  opts: BuildOptions,
): Cell => {
  const collator = { compare: collate };
  sortCellItemsPerTypeAndPriority(kind, cell, opts, fns.getPriority, collator, props.dates);
  sortCellItemsY(cell, cells, fns.overlaps);
  // Screens draw the items in this order, so that an item keeps its place while it is re-stacked.
  cell.items.sort((a, b) => collate(a.key, b.key));
  return cell;
};
