import type { EntityMeta, ScheduleEntity } from '../../../../types/entities';
import type { EditHandler } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { createChange } from '../createChange';
import { findRecord } from '../findRecord';
import { refreshCells } from '../refreshCells';

const RESIZE_FIELDS = [
  'adjusted',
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
  { item, originalEntity },
) => {
  const { bimaps, cellHelpers, maps } = props;
  const { cells, pendingChanges } = state;
  const { type, entityId: id } = item;
  const entity: ScheduleEntity = item.entity;
  const stored = id === undefined ? undefined : findRecord(maps, type, id);
  if (id === undefined || !stored) {
    // Somebody has removed the record since.
    refreshCells(props, cells, cellHelpers.unapplyChanges(pendingChanges));
    return { ...state, pendingChanges: [] };
  }

  if (entity.isResizingHorizontally && entity !== stored) {
    entity.start_date = stored.start_date;
    entity.end_date = stored.end_date;
  }
  forgetResize(stored);
  forgetResize(entity);
  refreshCells(props, cells, bimaps[type].getFwd(id));
  return {
    ...state,
    pendingChanges: [],
    changes: [...pendingChanges, createChange({ type, id, entity, originalEntity })],
  };
};
