import type { CellItem } from '../../../../types/cell';
import type { EntityId, EntityMap, ScheduleEntity } from '../../../../types/entities';
import type { ReducerProps, Side } from '../../../../types/reducer';
import { setEntityMeta } from '../../cellStore/entityMeta';
import { setMaxStartDate, setMinEndDate } from './phaseBounds';

/**
 * At the first step of a resize: gives the record that is drawn as its one occurrence from now on. A
 * repetition gets a record of its own, so that the series stays as it is until the edit is saved.
 */
export const beginResize = (
  { maps }: ReducerProps,
  item: CellItem,
  id: EntityId,
  stored: ScheduleEntity,
  edge: Side,
): ScheduleEntity => {
  if (stored.adjusted) return stored;
  const map: EntityMap = maps[item.type];
  const shown: ScheduleEntity = item.entity;
  const entity = shown === stored ? stored : { ...stored };
  map[id] = entity;
  entity.start_date = shown.start_date;
  entity.end_date = shown.end_date || shown.start_date;
  if (entity !== stored || entity.repeatInstances) {
    setEntityMeta(entity, 'repeatInstances', undefined);
    entity.allInstances = undefined;
  }
  setEntityMeta(entity, 'adjusted', true);
  if (item.type === 'phase') (edge === 'R' ? setMinEndDate : setMaxStartDate)(maps, item);
  return entity;
};
