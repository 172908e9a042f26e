export const STATUSES_LOAD_START = 'statuses/LOAD_START';
export const STATUSES_LOAD_FINISH = 'statuses/LOAD_FINISH';
export const STATUSES_LOAD_FAILED = 'statuses/LOAD_FAILED';
export const STATUS_UPDATED = 'statuses/UPDATED';
export const STATUS_DELETED = 'statuses/DELETED';
