/*
 * Looks up a record by type and id, giving undefined where none is stored.
 */
import type {
  DataType,
  EntityId,
  EntityMap,
  EntityMaps,
  ScheduleEntity,
} from '../../../types/entities';

export const findRecord = (
  maps: EntityMaps,
  type: DataType,
  id: EntityId,
): ScheduleEntity | undefined => {
  const map: EntityMap = maps[type];
  return map[id];
};
