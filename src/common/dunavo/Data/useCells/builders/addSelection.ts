/*
 * Adds the selected range to a cell, as one item for each part that placeParts makes of it.
 */
import { SELECTION_ID } from '../keys/selectionId';
import type { CellBuild } from './createCellBuild';
import { placeParts } from './placeParts';

export const addSelection = (build: CellBuild): void => {
  const { cell, cellKey, props } = build;
  for (const id of props.bimaps.selection.getRev(cellKey)) {
    const entity = props.maps.selection[id];
    if (!entity) continue;
    for (const { x, w } of placeParts(build, entity)) {
      // The parts share one entity and id, so x is needed to keep their keys apart.
      cell.items.push({
        cellKey,
        key: `${cellKey}:selection:${SELECTION_ID}:${x}`,
        type: 'selection',
        entity,
        entityId: SELECTION_ID,
        x,
        w,
      });
    }
  }
};
