export const PUBLIC_HOLIDAYS_LOAD_START = 'PUBLIC_HOLIDAYS_LOAD_START';
export const PUBLIC_HOLIDAYS_LOAD_SUCCESS = 'PUBLIC_HOLIDAYS_LOAD_SUCCESS';
export const PUBLIC_HOLIDAYS_LOAD_FAILURE = 'PUBLIC_HOLIDAYS_LOAD_FAILURE';
export const SETTINGS_UPDATE_AUTO_EMAIL = 'settings/UPDATE_AUTO_EMAIL';
/** The settings screens were left, where loaded records may have changed. */
export const UNMOUNT_SETTINGS_v2 = 'app/UNMOUNT_SETTINGS_v2';
