/*
 * Finishes a resize: hands out the changes collected on the way, followed by that of the resized
 * record itself, and clears the marks and bounds that the pull had set on it. If the record has
 * been deleted meanwhile, the pending changes are undone and an error is reported instead.
 */
import type { EntityMeta, ScheduleEntity } from '../../../../types/entities';
import type { EditHandler } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { createChange } from '../createChange';
import { refreshCells } from '../refreshCells';
import { refuseAsLost } from '../refuseAsLost';
import { beginResize, endResize, isBegun } from './beginResize';

const RESIZE_FIELDS = [
  'min_end_date',
  'max_end_date',
  'min_start_date',
  'max_start_date',
  'isResizingVertically',
  'isResizingHorizontally',
] as const satisfies readonly (keyof EntityMeta)[];

const forgetResize = (entity: ScheduleEntity) => {
  for (const field of RESIZE_FIELDS) {
    if (entity[field] !== undefined) setEntityMeta(entity, field, undefined);
  }
};

export const resizeEntityStop: EditHandler<'RESIZE_ENTITY_STOP'> = (
  props,
  state,
  { item, originalEntity: pressed },
) => {
  const { bimaps, cellHelpers } = props;
  const { cells, pendingChanges } = state;
  const { type, entityId: id } = item;
  // Without a step of the resize nothing has changed.
  if (id === undefined || !isBegun(item)) return state;
  // Must come before endResize, which drops the entry that this looks up.
  const resized = beginResize(props, item);
  endResize(item);
  if (!resized) {
    refreshCells(props, cells, cellHelpers.unapplyChanges(pendingChanges));
    return { ...state, pendingChanges: [], changes: refuseAsLost([]) };
  }

  const { entity, drawn } = resized;
  const originalEntity = resized.isRenewed ? resized.originalEntity : pressed;
  // A repetition was pulled on a drawn copy, so its new dates are still to be carried over to the
  // occurrence that is reported.
  if (drawn.isResizingHorizontally && entity !== drawn) {
    entity.start_date = drawn.start_date;
    entity.end_date = drawn.end_date;
  }
  forgetResize(drawn);
  forgetResize(entity);
  refreshCells(props, cells, bimaps[type].getFwd(id));
  return {
    ...state,
    pendingChanges: [],
    changes: [...pendingChanges, createChange({ type, id, entity, originalEntity })],
  };
};
