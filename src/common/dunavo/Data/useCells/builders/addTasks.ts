/*
 * Adds the scheduled tasks of a person's cell, as one item for each part of each instance, and
 * counts their hours in the day totals.
 */
import type { BuildOptions } from '../../../types/engine';
import { getEntityMeta } from '../cellStore/entityMeta';
import { getIdsInCell } from '../keys/getIdsInCell';
import { addDayHours } from './addDayHours';
import type { CellBuild } from './createCellBuild';
import { getPersonItemHeight } from './getPersonItemHeight';
import { noteLength } from './noteLength';
import { placeParts } from './placeParts';

export const addTasks = (build: CellBuild, opts: BuildOptions): void => {
  const { cell, cellKey, fns, props } = build;
  for (const id of getIdsInCell(props.bimaps.task, cellKey)) {
    const task = props.maps.task[id];
    if (!task) continue;
    noteLength(build, task, fns.shouldComputeTaskLength(cellKey, task, opts));
    for (const [instance, entity] of fns.getAllInstances(task).entries()) {
      for (const part of placeParts(build, entity)) {
        cell.items.push({
          cellKey,
          rowId: cell.rowId,
          key: `${cellKey}:task:${id}:${part.x}:${instance}`,
          type: 'task',
          entity,
          entityId: id,
          isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
          ...part,
          h: getPersonItemHeight(entity.hours, props),
        });
        // The hours are those of one day: a task of 4 hours with a part of three days adds 4 to
        // each of the three.
        addDayHours(cell, part, entity.hours);
      }
    }
  }
};
