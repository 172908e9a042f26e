export * from './actionTypes';
export { appLoaded, changeMode, ping } from './app';
export { ensureAppPrefsLoaded, setAppPrefs } from './appPrefs';
