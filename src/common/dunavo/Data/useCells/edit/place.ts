import type { CellKey } from '../../../types/cell';
import type { Bimaps, CellHelpers } from '../../../types/engine';
import type { DataType, EntityId, ScheduleEntity } from '../../../types/entities';

type Inputs = { bimaps: Bimaps; cellHelpers: Pick<CellHelpers, 'getApplicableCellKeys'> };

/** Notes in which cells the record stands now. Gives the keys of these and of those that it left. */
export const place = (
  { bimaps, cellHelpers }: Inputs,
  type: DataType,
  id: EntityId,
  entity: ScheduleEntity,
): CellKey[] => {
  const formerKeys = bimaps[type].getFwd(id);
  const keys = cellHelpers.getApplicableCellKeys(entity);
  bimaps[type].replace(id, keys);
  return [...formerKeys, ...keys];
};
