/**
 * Names the three load stages, prefixed with their slice.
 */
export const TIMEOFF_TYPES_LOAD_START = 'timeoffTypes/LOAD_START';
export const TIMEOFF_TYPES_LOAD_FINISH = 'timeoffTypes/LOAD_FINISH';
export const TIMEOFF_TYPES_LOAD_FAILED = 'timeoffTypes/LOAD_FAILED';
