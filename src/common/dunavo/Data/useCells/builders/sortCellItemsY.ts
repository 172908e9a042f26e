import { sumOperation } from '@/libs/utils/numbers';
import type { Cell } from '../../../types/cell';
import type { BuilderFunctions, CellStore } from '../../../types/engine';

/** Puts each item below the lowest of the earlier ones that share a day with it. */
export const sortCellItemsY = (
  cell: Cell,
  _cells: CellStore,
  overlaps: BuilderFunctions['overlaps'],
): void => {
  const placed: Cell['items'] = [];
  for (const [index, item] of cell.items.entries()) {
    item.sortIdx = index;
    if (!item.h) continue;
    item.y = 0;
    for (const above of placed) {
      const bottom = (above.y ?? 0) + (above.h ?? 0);
      if (bottom > item.y && overlaps(above, item)) item.y = bottom;
    }
    placed.push(item);
    cell.height = Math.max(cell.height, sumOperation(item.y, item.h));
  }
};
