import { stringCompare } from '@/libs/utils/stringCompare';
import type { CellKey } from '../../../types/cell';
import type { EntityId } from '../../../types/entities';
import type { BiMap } from '../../../util/BiMap';

/** Numbers and their texts by value, then all other texts. */
const compareIds = (a: EntityId, b: EntityId): number => {
  const aNumber = Number(a);
  const bNumber = Number(b);
  const aIsText = Number.isNaN(aNumber);
  const bIsText = Number.isNaN(bNumber);
  if (aIsText !== bIsText) return aIsText ? 1 : -1;
  return aIsText ? stringCompare(a as string, b as string) : aNumber - bNumber;
};

/** Their order doesn't tell in which order they came, so that like items never change places. */
export const sortIds = (ids: readonly EntityId[]): readonly EntityId[] =>
  ids.length > 1 ? ids.toSorted(compareIds) : ids;

/** The ids of the records that stand in the cell. */
export const getIdsInCell = (bimap: BiMap<EntityId, CellKey>, key: CellKey): readonly EntityId[] =>
  sortIds(bimap.getRev(key));
