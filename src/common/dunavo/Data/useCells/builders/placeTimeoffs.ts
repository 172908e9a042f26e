/*
 * Turns the time off found for a cell into items, one for each unbroken part of each occurrence
 * that shows in the week.
 */
import type { CellItemOf } from '../../../types/cell';
import { getEntityMeta } from '../cellStore/entityMeta';
import { getTimeoffIds } from '../keys/getTimeoffIds';
import type { CellBuild } from './createCellBuild';
import { noteLength } from './noteLength';
import { placeParts } from './placeParts';

type PlacedTimeoff = {
  item: CellItemOf<'timeoff'>;
  /** Where the time off begins in this cell, whichever of its parts the item is. */
  firstX: number;
};

/** The cell's time off, still without heights. Public holidays aren't cut at days off. */
export const placeTimeoffs = (build: CellBuild): PlacedTimeoff[] => {
  const { cell, cellKey, firstCellDay, lastCellDay, fns, props } = build;
  const placed: PlacedTimeoff[] = [];

  for (const id of getTimeoffIds(props, cellKey)) {
    const timeoff = props.maps.timeoff[id];
    if (!timeoff) continue;
    // The length has to be on the record before its occurrences are used, as noteLength copies it
    // to each of them.
    noteLength(build, timeoff);
    for (const [instance, entity] of fns.getAllInstances(timeoff).entries()) {
      const span = fns.getHorizontalDimensions(entity, firstCellDay, lastCellDay);
      if (span.w <= 0) continue;
      const isPublicHoliday = Boolean(timeoff.region_holiday_id);
      // The record is passed as the one to ignore, or its own days would count as days off and cut
      // it away.
      const parts = isPublicHoliday ? [span] : placeParts(build, entity, timeoff);
      for (const part of parts) {
        // Parts of one occurrence share its number, so x has to tell them apart: 1:0 and 4:0
        // around a Wednesday off. An uncut public holiday needs the number alone.
        const place = isPublicHoliday ? instance : `${part.x}:${instance}`;
        placed.push({
          firstX: span.x,
          item: {
            cellKey,
            rowId: cell.rowId,
            key: `${cellKey}:timeoff:${id}:${place}`,
            type: 'timeoff',
            entity,
            entityId: id,
            isPlaceholder: getEntityMeta(entity, 'isPlaceholder'),
            ...part,
          },
        });
      }
    }
  }
  return placed;
};
