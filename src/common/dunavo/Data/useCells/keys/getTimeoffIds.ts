import { isTentativeTimeoff } from '../../../../lib/timeoffs';
import type { CellKey } from '../../../types/cell';
import type { EngineProps } from '../../../types/engine';
import type { EntityId } from '../../../types/entities';
import { isLogTimeRow } from './cellKeys';
import { getIdsInCell } from './getIdsInCell';

/**
 * Of the time off that the cell shows, and that alone takes days from its other records. A log-time
 * row has none that is only requested.
 */
export const getTimeoffIds = (
  { maps, bimaps }: Pick<EngineProps, 'maps' | 'bimaps'>,
  key: CellKey,
): readonly EntityId[] => {
  const ids = getIdsInCell(bimaps.timeoff, key);
  if (!isLogTimeRow(key)) return ids;
  return ids.filter((id) => !isTentativeTimeoff(maps.timeoff[id] ?? {}));
};
