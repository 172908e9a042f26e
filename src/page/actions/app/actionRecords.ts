import type { AppPrefs } from '../../state/app';
import type { APP_FREFS_UPDATED, APP_LOADED } from './actionTypes';

export type AppAction =
  { type: typeof APP_LOADED } | { type: typeof APP_FREFS_UPDATED; appPrefs: AppPrefs };
