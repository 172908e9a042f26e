/**
 * Names the actions that switch views, under the `appInfo/` prefix.
 */
export const SET_LOG_TIME_VIEW = 'appInfo/SET_LOG_TIME_VIEW';
export const SET_VIEW_TYPE = 'appInfo/SET_VIEW_TYPE';
