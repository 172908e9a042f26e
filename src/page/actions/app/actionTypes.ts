export const APP_LOADED = 'app/APP_LOADED';
export const APP_FREFS_UPDATED = 'app/APP_FREFS_UPDATED';
