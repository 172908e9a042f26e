import { SELECTION_ID } from '../keys/selectionId';
import type { CellBuild } from './createCellBuild';

/** The selected range in a project's row or in the header, where all days are alike. */
export const addBarSelection = (build: CellBuild): void => {
  const { cell, cellKey, firstCellDay, lastCellDay, fns, props } = build;
  for (const id of props.bimaps.selection.getRev(cellKey)) {
    const entity = props.maps.selection[id];
    if (!entity) continue;
    const { x, w } = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
    if (w <= 0) continue;
    cell.items.push({
      cellKey,
      key: `${cellKey}:selection:${SELECTION_ID}`,
      type: 'selection',
      entity,
      entityId: SELECTION_ID,
      x,
      w,
    });
  }
};
