import type { RawUserPreferences, UserPreferences } from '@/libs/types/userPreferences';
import { api3 } from '../../api3/api3';
import { saveOlderUserPref } from '../../api3/userPreferences';
import { trackEvent } from '../../lib/intercom/supportChat';
import { logWarning } from '../../lib/logFailure';
import type { AppThunk } from '../../state/appThunk';
import { USER_PREFS_MULTI_UPDATE, USER_PREFS_UPDATE } from './actionTypes';
import { applyTimeFormat } from './applyTimeFormat';
import { V3_PREFS } from './preferenceKeys';

/** Also takes keys that only the service's older request knows. */
type AnyPreferences = UserPreferences & Record<string, unknown>;

type PreferenceValue<Key extends string> = Key extends keyof UserPreferences
  ? UserPreferences[Key]
  : unknown;

/** The service keeps the choice of the clock without its label. */
const toServiceForm = ({
  time_format_24h,
  ...prefs
}: AnyPreferences): RawUserPreferences & Record<string, unknown> =>
  time_format_24h ? { ...prefs, time_format_24h: time_format_24h.value } : prefs;

const isV3Pref = (key: string) => V3_PREFS.includes(key);

export const updateUserPrefLocally = <Key extends string>(key: Key, val: PreferenceValue<Key>) =>
  ({ type: USER_PREFS_UPDATE, key, val }) as const;

/** Takes the value in the form that the service keeps. */
export const saveUserPref =
  (key: string, val: unknown): AppThunk<Promise<void>> =>
  async () => {
    if (isV3Pref(key)) {
      await api3.saveUserPrefs({ [key]: val });
      return;
    }
    logWarning(`Unexpected V1 pref encountered [${key}]`);
    await saveOlderUserPref(key, val);
  };

/** Changes the store first; a refused save rejects, and the change stays until the next load. */
export const updateUserPref =
  <Key extends string>(key: Key, val: PreferenceValue<Key>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const changed: AnyPreferences = { [key]: val };
    applyTimeFormat(changed);
    dispatch(updateUserPrefLocally(key, val));
    await dispatch(saveUserPref(key, toServiceForm(changed)[key]));
    if (key === 'project_from_scratch') {
      trackEvent(val ? 'Always Create From Scratch' : 'Undo Always Create From Scratch');
    }
  };

/** As `updateUserPref`, with one request for all, which the viewer of a shared link doesn’t send. */
export const updateMultiUserPrefs =
  (prefs: AnyPreferences): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    applyTimeFormat(prefs);
    dispatch({ type: USER_PREFS_MULTI_UPDATE, prefsObj: prefs });

    const entries = Object.entries(toServiceForm(prefs));
    const olderEntries = entries.filter(([key]) => !isV3Pref(key));
    if (olderEntries.length > 0) {
      const keys = olderEntries.map(([key]) => key).join(', ');
      logWarning(`Unexpected V1 prefs encountered [${keys}]`);
    }
    if (!getState().currentUser.shared_link_view) {
      await api3.saveUserPrefs(Object.fromEntries(entries.filter(([key]) => isV3Pref(key))));
    }
    for (const [key, val] of olderEntries) await dispatch(saveUserPref(key, val));
  };
