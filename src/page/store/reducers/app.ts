import type { AppAction } from '../../actions/app/actionRecords';
import { APP_FREFS_UPDATED, APP_LOADED } from '../../actions/app/actionTypes';
import type { AppState } from '../../state/app';

const DEFAULT_STATE: AppState = { appPrefs: { showTrayTime: false }, loaded: false };

const app = (state: AppState = DEFAULT_STATE, action: AppAction): AppState => {
  switch (action.type) {
    case APP_LOADED:
      return { ...state, loaded: true };
    case APP_FREFS_UPDATED:
      return { ...state, appPrefs: action.appPrefs };
    default:
      return state;
  }
};

export default app;
