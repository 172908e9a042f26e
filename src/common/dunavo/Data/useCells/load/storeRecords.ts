import type { EntityId, EntityMap, ScheduleEntity } from '../../../types/entities';
import type { LoadedRecords } from '../../../types/load';

/**
 * Lets the engine's empty map show the store's records without a copy, which for a large company
 * would take longer than the rest of the first picture. What the engine writes covers them.
 */
export const showStoreRecords = (map: EntityMap, data: LoadedRecords): void => {
  Object.setPrototypeOf(map, data);
};

/** Leaves the store's own map as it is. */
export const removeRecord = (map: Record<string, ScheduleEntity | undefined>, id: EntityId) => {
  delete map[id];
  if (id in map) map[id] = undefined;
};

/** Those of removed records may be among them. */
export const listIds = (map: EntityMap): string[] => {
  const ids: string[] = [];
  for (const id in map) ids.push(id);
  return ids;
};
