import { updateUserPref } from '@/common/actions/currentUser';
import { api3 } from '@/common/api3/api3';
import type { TimerAppThunk } from '../../state/timerAppState';
import type { AppAction } from './actionRecords';
import { APP_LOADED } from './actionTypes';

export const appLoaded = (): AppAction => ({ type: APP_LOADED });

export const changeMode = (mode: number) => updateUserPref('sked_view', mode);

/** Tells the service that the user is here; the viewer of a shared link is nobody it knows. */
export const ping = (): TimerAppThunk<Promise<unknown> | null> => (_dispatch, getState) =>
  getState().currentUser.shared_link_view ? null : api3.notifyOnlineStatus();
