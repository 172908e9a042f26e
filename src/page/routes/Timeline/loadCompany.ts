import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import { ensureAppPrefsLoaded } from '../../actions/app/appPrefs';
import type { TimerAppThunk } from '../../state/timerAppState';
import { loadLastUpdatedProject } from '../../store/actions/lastUpdated/lastUpdated';
import { LIST_LOADS, type Load, loadLock, loadTimers } from '../../store/liveUpdates/companyLoads';

/**
 * Brings the company's lists into the store, as far as the service gives them; resolves with the
 * loads that it has refused.
 */
export const loadCompany = (): TimerAppThunk<Promise<Load[]>> => async (dispatch) => {
  const refused: Load[] = [];
  const load = async (each: Load) => {
    if (!(await dispatch(each()))) refused.push(each);
  };
  await dispatch(getJWTAccessToken());
  await load(loadLock);
  await Promise.all([
    dispatch(ensureAppPrefsLoaded()),
    dispatch(loadLastUpdatedProject()),
    ...[loadTimers, ...LIST_LOADS].map(load),
  ]);
  return refused;
};
