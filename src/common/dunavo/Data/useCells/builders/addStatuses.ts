/*
 * Adds the statuses of a cell day by day, going from each status to its instances and from those
 * to the parts that placeParts gives.
 */
import { getIdsInCell } from '../keys/getIdsInCell';
import type { CellBuild } from './createCellBuild';
import { placeParts } from './placeParts';

/** One item for each work day that the status covers. */
export const addStatuses = (build: CellBuild): void => {
  const { cell, cellKey, fns, props } = build;
  for (const id of getIdsInCell(props.bimaps.status, cellKey)) {
    const status = props.maps.status[id];
    if (!status) continue;
    for (const [instance, entity] of fns.getAllInstances(status).entries()) {
      for (const part of placeParts(build, entity)) {
        // A part with x 1 and w 3 becomes three items, on days 1, 2 and 3.
        for (let x = part.x; x < part.x + part.w; x += 1) {
          const key = `${cellKey}:status:${id}:${x}:${instance}`;
          cell.items.push({ cellKey, key, type: 'status', entity, entityId: id, x, w: 1 });
        }
      }
    }
  }
};
