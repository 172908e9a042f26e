export const ONEOFFS_LOAD_START = 'oneoffs/LOAD_START';
export const ONEOFFS_LOAD_FINISH = 'oneoffs/LOAD_FINISH';
export const ONEOFFS_LOAD_FAILED = 'oneoffs/LOAD_FAILED';
export const ONEOFF_CREATED = 'oneoffs/CREATED';
export const ONEOFF_DELETED = 'oneoffs/DELETED';
