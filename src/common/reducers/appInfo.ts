/*
 * Holds which view the schedule shows and whether it is the one for logging time. The user's
 * preference sets the view once, when the first user with preferences arrives; after that, saved
 * views and the two setter actions change it. These changes pass through `overlay`, which returns
 * the old state if no field differs.
 */
import { shallowEqual } from 'fast-equals';
import { config } from '@/libs/config/config';
import type { View } from '@/libs/types/view';
import type { setLogTimeViewAction, setViewTypeAction } from '../actions/appInfo/actionCreators';
import { SET_LOG_TIME_VIEW, SET_VIEW_TYPE } from '../actions/appInfo/actionTypes';
import type { UserFetchedAction } from '../actions/currentUser/actionRecords';
import { FETCH_USER_SUCCESS } from '../actions/currentUser/actionTypes';
import { VIEW_APPLIED } from '../actions/views/actionTypes';
import type { AppInfoState } from '../state/appInfo';

type AppInfoAction =
  | UserFetchedAction
  | { type: typeof VIEW_APPLIED; view: Pick<View, 'settings'> }
  | ReturnType<typeof setLogTimeViewAction>
  | ReturnType<typeof setViewTypeAction>;

type ViewOfPage = Pick<AppInfoState, 'viewType' | 'logTimeView'>;

const LOG_TIME: ViewOfPage = { viewType: 'people', logTimeView: true };
const PEOPLE: ViewOfPage = { viewType: 'people', logTimeView: false };
const PROJECTS: ViewOfPage = { viewType: 'projects', logTimeView: false };

/**
 * Pages missing here are legal, hence the `undefined` in the type; a saved view of such a page
 * changes nothing.
 */
const VIEWS_BY_PAGE: Record<string, ViewOfPage | undefined> = {
  'log-time': LOG_TIME,
  'log-my-time': LOG_TIME,
  'people-report': PEOPLE,
  'schedule-people': PEOPLE,
  'projects-report': PROJECTS,
  'project-plan': PROJECTS,
};

export const DEFAULT_STATE: AppInfoState = {
  /** Asked for late, as the configuration starts after this module has loaded. */
  get type() {
    // Evaluated at each read of the default state, not when the module loads.
    return config.isNativeTimerApp ? 'timer' : 'web';
  },
  logTimeView: false,
  loadState: 'UNLOADED',
  viewType: 'people',
};

const overlay = (state: AppInfoState, changes: Partial<AppInfoState>): AppInfoState => {
  // Spreading also reads the `type` getter, so the copy holds a plain value from then on.
  const next = { ...state, ...changes };
  return shallowEqual(state, next) ? state : next;
};

export const appInfoReducer = (
  state: AppInfoState = DEFAULT_STATE,
  action: AppInfoAction,
): AppInfoState => {
  switch (action.type) {
    case FETCH_USER_SUCCESS: {
      const { prefs } = action.user;
      // A user fetched again must not undo a view chosen since the first load.
      if (!prefs || state.loadState === 'LOADED') return state;
      // `||` also replaces an empty preference, not just a missing one.
      return overlay(state, { loadState: 'LOADED', viewType: prefs.sked_view_type || 'people' });
    }
    case VIEW_APPLIED:
      // For "log-my-time" on a projects view this gives people with logTimeView true; for an
      // unlisted page the empty object leaves the state as it is.
      return overlay(state, VIEWS_BY_PAGE[action.view.settings.page] ?? {});
    case SET_LOG_TIME_VIEW:
      return overlay(state, { logTimeView: action.payload });
    case SET_VIEW_TYPE:
      return overlay(state, { viewType: action.payload });
    default:
      return state;
  }
};
