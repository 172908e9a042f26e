export const STATUS_TYPES_LOAD_START = 'statusTypes/LOAD_START';
export const STATUS_TYPES_LOAD_FINISH = 'statusTypes/LOAD_FINISH';
export const STATUS_TYPES_LOAD_FAILED = 'statusTypes/LOAD_FAILED';
export const STATUS_TYPE_UPDATED = 'statusTypes/UPDATED';
