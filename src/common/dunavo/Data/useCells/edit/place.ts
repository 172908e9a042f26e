import type { CellKey } from '../../../types/cell';
import type { DataType, EntityId, ScheduleEntity } from '../../../types/entities';
import type { ReducerProps } from '../../../types/reducer';

/** Notes in which cells the record stands now. Gives the keys of these and of those that it left. */
export const place = (
  { bimaps, cellHelpers }: Pick<ReducerProps, 'bimaps' | 'cellHelpers'>,
  type: DataType,
  id: EntityId,
  entity: ScheduleEntity,
): CellKey[] => {
  const formerKeys = bimaps[type].getFwd(id);
  const keys = cellHelpers.getApplicableCellKeys(entity);
  bimaps[type].replace(id, keys);
  return [...formerKeys, ...keys];
};
