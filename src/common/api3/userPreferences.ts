import type { RawUserPreferences } from '@/libs/types/userPreferences';
import { logFailure } from '../lib/logFailure';
import { request } from '../lib/request/request';

/** Never fails: without an answer the user has no preferences. */
const getUserPrefs = async (): Promise<RawUserPreferences> => {
  try {
    const reply = await request.get<{ prefs?: RawUserPreferences } | null>('user-prefs', null, {
      version: 'f3',
    });
    return reply?.prefs ?? {};
  } catch (error) {
    logFailure(error);
    return {};
  }
};

const saveUserPrefs = async (prefs: RawUserPreferences): Promise<void> => {
  if (Object.keys(prefs).length === 0) return;
  await request.post('user-prefs', prefs, { version: 'f3' });
};

const saveUserPrompts = async (promptIds: number[]): Promise<void> => {
  if (promptIds.length === 0) return;
  const body = promptIds.map((id) => `prompts[]=${id}`).join('&');
  await request.post('prompts', body, { hostname: '', version: '', ignoreEncoding: true });
};

/** For the few preferences that the newer API doesn't know. */
export const saveOlderUserPref = (key: string, val: unknown): Promise<unknown> =>
  request.get('setUserPrefs', { ajax: 1, pref: key, val }, { hostname: '', version: '' });

export const userPreferences = { getUserPrefs, saveUserPrefs, saveUserPrompts };
