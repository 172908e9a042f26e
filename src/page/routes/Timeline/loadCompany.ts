import { ensureClientsLoaded } from '@/common/actions/clients/clients';
import { ensureHolidaysLoaded } from '@/common/actions/holidays/holidays';
import { fetchLockLoggedTimeConfig } from '@/common/actions/lockLoggedTime/lockLoggedTime';
import { ensurePeopleLoaded } from '@/common/actions/people/ensurePeopleLoaded';
import { ensurePhasesLoaded } from '@/common/actions/phases/loadPhases';
import { ensureProjectsLoaded } from '@/common/actions/projects/loadProjects';
import { ensureTimeoffTypesLoaded } from '@/common/actions/timeoffTypes/timeoffTypes';
import { ensureTimerLoaded } from '@/common/actions/timer/loadTimers';
import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import type { AppThunk } from '@/common/state/appThunk';
import { ensureAppPrefsLoaded } from '../../actions/app/appPrefs';
import type { TimerAppState, TimerAppThunk } from '../../state/timerAppState';
import { loadLastUpdatedProject } from '../../store/actions/lastUpdated/lastUpdated';

/** Brings the company's lists into the store, as far as the service gives them. Never rejects. */
export const loadCompany = (): TimerAppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(getJWTAccessToken());
  await dispatch(fetchLockLoggedTimeConfig());
  await Promise.all([
    dispatch(ensureClientsLoaded()),
    dispatch(ensureProjectsLoaded()),
    dispatch(ensureAppPrefsLoaded()),
    dispatch(loadLastUpdatedProject()),
    dispatch(ensureTimeoffTypesLoaded(true)),
    dispatch(ensureHolidaysLoaded(true)),
    dispatch(ensureTimerLoaded(true)),
    dispatch(ensurePeopleLoaded(true)),
    dispatch(ensurePhasesLoaded({ forceLoad: true })),
  ]);
};

/** What loads each list that isn't there. */
const LOADERS = {
  clients: () => ensureClientsLoaded(),
  projects: () => ensureProjectsLoaded(),
  timeoffTypes: () => ensureTimeoffTypesLoaded(),
  holidays: () => ensureHolidaysLoaded(),
  timer: () => ensureTimerLoaded(),
  people: () => ensurePeopleLoaded(),
  phases: () => ensurePhasesLoaded(),
} satisfies Partial<Record<keyof TimerAppState, () => AppThunk<Promise<unknown>>>>;
const LISTS = Object.keys(LOADERS) as (keyof typeof LOADERS)[];

const isLockMissing = ({ lockLoggedTime }: TimerAppState) =>
  !lockLoggedTime.loaded && Boolean(lockLoggedTime.error);

/** Whether no list has failed or is still on its way. */
export const isCompanyLoaded = (state: TimerAppState): boolean =>
  !isLockMissing(state) &&
  LISTS.every((list) => !['LOADING', 'LOAD_FAILED'].includes(state[list].loadState));

/** Asks again for what has failed alone; resolves with whether everything is there. */
export const loadMissing = (): TimerAppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const state = getState();
  const missing = LISTS.filter((list) => state[list].loadState === 'LOAD_FAILED');
  await Promise.all([
    isLockMissing(state) && dispatch(fetchLockLoggedTimeConfig()),
    ...missing.map((list) => dispatch<unknown>(LOADERS[list]())),
  ]);
  return isCompanyLoaded(getState());
};
