import { ensureClientsLoaded } from '@/common/actions/clients/clients';
import { reloadSignedInUser } from '@/common/actions/currentUser/reloadSignedInUser';
import { ensureHolidaysLoaded } from '@/common/actions/holidays/holidays';
import { fetchLockLoggedTimeConfig } from '@/common/actions/lockLoggedTime/lockLoggedTime';
import { ensurePeopleLoaded } from '@/common/actions/people/ensurePeopleLoaded';
import { ensurePhasesLoaded } from '@/common/actions/phases/loadPhases';
import { ensureProjectsLoaded } from '@/common/actions/projects/loadProjects';
import { ensureTimeoffTypesLoaded } from '@/common/actions/timeoffTypes/timeoffTypes';
import { ensureTimerLoaded } from '@/common/actions/timer/loadTimers';
import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import type { AppThunk } from '@/common/state/appThunk';
import { ensureAppPrefsLoaded } from '@/page/actions/app/appPrefs';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { loadLastUpdatedProject } from '../actions/lastUpdated/lastUpdated';

/** Brings a kind of record to what the service holds; resolves with whether it has answered. */
export type Load = () => TimerAppThunk<Promise<boolean>>;

const CHECK_INTERVAL = 100;

/** A load that is under way may have been asked too early, and would have the last word. */
export const waitWhile = async (isLoading: () => boolean): Promise<void> => {
  while (isLoading()) await delay(CHECK_INTERVAL);
};

type List = 'clients' | 'holidays' | 'people' | 'phases' | 'projects' | 'timeoffTypes' | 'timer';

const toLoad =
  (list: List, ensureLoaded: (forceLoad: boolean) => AppThunk<Promise<unknown>>): Load =>
  () =>
  async (dispatch, getState) => {
    const getLoadState = () => getState()[list].loadState;
    const isLoading = () => getLoadState() === 'LOADING';
    // Even a wait for nothing takes a moment, and the lists are to be asked for in their order.
    if (isLoading()) await waitWhile(isLoading);
    await dispatch<unknown>(ensureLoaded(getLoadState() !== 'UNLOADED'));
    return getLoadState() !== 'LOAD_FAILED';
  };

/** For what this machine keeps, and always gives. */
const toStoredLoad =
  (read: () => TimerAppThunk<Promise<void>>): Load =>
  () =>
  async (dispatch) => {
    await dispatch(read());
    return true;
  };

export const loadTimers: Load = toLoad('timer', ensureTimerLoaded);

export const loadLock: Load = () => async (dispatch, getState) => {
  await dispatch(fetchLockLoggedTimeConfig());
  return !getState().lockLoggedTime.error;
};

const loadProjects = toLoad('projects', (forceLoad) => ensureProjectsLoaded({ forceLoad }));
const loadPeople = toLoad('people', ensurePeopleLoaded);

/** Those without which the day would show nothing, or too little. */
export const DAY_LOADS: ReadonlySet<Load> = new Set([loadTimers, loadProjects, loadPeople]);

/** What every day depends on, whatever its week, in the order in which it is asked for. */
export const LIST_LOADS: readonly Load[] = [
  toLoad('clients', ensureClientsLoaded),
  loadProjects,
  toStoredLoad(ensureAppPrefsLoaded),
  toStoredLoad(loadLastUpdatedProject),
  toLoad('timeoffTypes', ensureTimeoffTypesLoaded),
  toLoad('holidays', ensureHolidaysLoaded),
  loadTimers,
  loadPeople,
  toLoad('phases', (forceLoad) => ensurePhasesLoaded({ forceLoad })),
];

/** A start has the user and the settings from the sign-in. */
export const loadUser: Load = () => async (dispatch) => {
  try {
    await dispatch(reloadSignedInUser());
    return true;
  } catch (error) {
    logFailure('Failed to load the user and the settings again', error);
    return false;
  }
};
