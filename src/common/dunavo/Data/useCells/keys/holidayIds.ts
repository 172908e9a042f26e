import type { CellKey } from '../../../types/cell';
import type { Bimaps } from '../../../types/engine';
import type { EntityId } from '../../../types/entities';
import { getCellKeyColIdx, TOP_ROW, toCellKey } from './cellKeys';

/** Of the header's cell in the same week. */
export const getHeaderKey = (key: CellKey): CellKey => toCellKey(TOP_ROW, getCellKeyColIdx(key));

/**
 * The team holidays of the cell. They are for everybody, so that they are loaded once for each week,
 * with its header, and also reach people who come later.
 */
export const getHolidayIds = ({ holiday }: Bimaps, key: CellKey): readonly EntityId[] => {
  const ownIds = holiday.getRev(key);
  return ownIds.length > 0 ? ownIds : holiday.getRev(getHeaderKey(key));
};
