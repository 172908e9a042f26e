import type { DayMarker } from '../../../types/cell';

// Texts, so that they keep their meaning in a cell that is serialised; no time off has such an id.
export const WORK_DAY: DayMarker = 'tavro-symbol/WORK_DAY_WORK_DAY';
export const NON_WORK_DAY: DayMarker = 'tavro-symbol/WORK_DAY_NON_WORK_DAY';
