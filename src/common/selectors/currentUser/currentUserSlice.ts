import { createSelector } from 'reselect';
import type { UserPreferences } from '@/libs/types/userPreferences';
import type { ReduxState } from '../../state/reduxState';

type CurrentUserPart = Pick<ReduxState, 'currentUser'>;

/** The record as stored; `getUser` gives the user with the company's preferences and the account. */
export const getCurrentUserRaw = (state: CurrentUserPart) => state.currentUser;

export const selectCurrentUserAccount = ({
  accounts,
  currentUser,
}: Pick<ReduxState, 'accounts' | 'currentUser'>) =>
  currentUser.account_id ? accounts.accounts[currentUser.account_id] : undefined;

/** A user without a person of their own. */
export const getIsCurrentUserGuest = (state: CurrentUserPart): boolean =>
  !state.currentUser.people_id;

/** Of a user whose record has none. */
export const NO_PREFS: UserPreferences = {};

const selectPrefs = (state: CurrentUserPart): UserPreferences =>
  state.currentUser.prefs ?? NO_PREFS;

/** A copy that callers may change; of `custom_priority` only a sound one. */
export const getPrefs = createSelector([selectPrefs], (stored): UserPreferences => {
  const { custom_priority, ...prefs } = structuredClone(stored);
  const places = Object.entries(custom_priority ?? {});
  if (!custom_priority || !places.every(([, ids]) => Array.isArray(ids))) return prefs;
  return {
    ...prefs,
    custom_priority: Object.fromEntries(places.map(([place, ids]) => [place, ids.map(Number)])),
  };
});

const isOn = (preference: unknown) =>
  preference !== 0 && preference !== '0' && preference !== false;

export const getNotificationPrefs = createSelector([selectPrefs], (prefs) => ({
  myTasks: isOn(prefs.notif_my_tasks),
  allTasks: isOn(prefs.notif_all_tasks),
  timeoffs: isOn(prefs.notif_timeoffs),
  teamTimeoffs: true,
  timeoffApprovals: isOn(prefs.notif_timeoff_approvals),
}));
