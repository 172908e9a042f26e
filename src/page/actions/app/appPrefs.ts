import { logFailure } from '@/common/lib/logFailure';
import { readStoredEntries, storeEntries } from '../../lib/storedEntries';
import type { AppPrefs } from '../../state/app';
import type { TimerAppState, TimerAppThunk } from '../../state/timerAppState';
import type { AppAction } from './actionRecords';
import { APP_FREFS_UPDATED } from './actionTypes';

const STORAGE_KEY = 'appPrefs';

const getAccountId = ({ currentUser: { account } }: TimerAppState): number => {
  const id = account?.account_id ?? account?.id;
  if (!id) throw new Error('No account is signed in');
  return id;
};

/** Keeps the preferences of the signed-in account on this machine. Never rejects. */
export const setAppPrefs =
  (appPrefs: AppPrefs): TimerAppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const accountId = getAccountId(getState());
      const stored = readStoredEntries<AppPrefs>(STORAGE_KEY);
      storeEntries(STORAGE_KEY, { ...stored, [accountId]: appPrefs });
      const merged = { ...getState().app.appPrefs, ...appPrefs };
      dispatch<AppAction>({ type: APP_FREFS_UPDATED, appPrefs: merged });
    } catch (error) {
      logFailure(error);
    }
  };

/** Never rejects; an account without stored preferences keeps those of the slice. */
export const ensureAppPrefsLoaded =
  (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
    try {
      const appPrefs = readStoredEntries<AppPrefs>(STORAGE_KEY)[getAccountId(getState())];
      if (appPrefs) dispatch<AppAction>({ type: APP_FREFS_UPDATED, appPrefs });
    } catch (error) {
      logFailure(error);
    }
  };
