import type { CellKey } from '../../../types/cell';
import { getCellKeyColIdx, TOP_ROW, toCellKey } from './cellKeys';

/** Team holidays are for everybody, so that they are kept once for each week: with its header. */
export const getHolidayKey = (key: CellKey): CellKey => toCellKey(TOP_ROW, getCellKeyColIdx(key));
