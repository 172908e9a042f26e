import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import type { TimerAppThunk } from '../../state/timerAppState';
import { LIST_LOADS, type Load, loadLock } from '../../store/liveUpdates/companyLoads';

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
  await Promise.all(LIST_LOADS.map(load));
  return refused;
};
