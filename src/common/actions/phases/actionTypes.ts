export const PHASES_LOAD_START = 'phases/LOAD_START';
export const PHASES_LOAD_FINISH = 'phases/LOAD_FINISH';
export const PHASES_LOAD_FAILED = 'phases/LOAD_FAILED';
export const PHASES_UPDATED = 'phases/UPDATED';
export const PHASES_DELETED = 'phases/DELETED';
export const PHASES_BULK_UPDATED = 'phases/BULK_UPDATED';
/** Changes no slice: it marks a shift as one step for undo. */
export const SHIFT_PHASE_TIMELINE = 'phases/SHIFT_TIMELINE';
