import { config } from '@/libs/config/config';
import type { Timer } from '@/libs/types/timer';
import { keyBy } from '../../../lib/keyBy';
import { getIsLogTimeView } from '../../../selectors/appInfo/scheduleView';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import { getLoggedTime } from '../../../selectors/loggedTimes';
import { getActiveTimer } from '../../../selectors/timer';
import type { CellsDispatch } from '../../types/reducer';

const shouldForceActiveTimerLoad = (state: ScheduleReduxState): boolean =>
  !config.isMobileApp && (config.isNativeTimerApp || getIsLogTimeView(state));

/** The entries themselves stay as they are when their timer starts or stops. */
export const handleActiveTimerChanged = (
  state: ScheduleReduxState,
  dispatch: CellsDispatch,
  last: Timer | undefined,
): Timer | undefined => {
  if (!shouldForceActiveTimerLoad(state)) return last;
  const next = getActiveTimer(state);
  if (next === last) return last;
  const entries = [last, next].flatMap(
    (timer) => getLoggedTime(state, timer?.external_meta?.id ?? '') ?? [],
  );
  dispatch({
    type: 'LOAD_DATA',
    dataType: 'loggedTime',
    data: keyBy(entries, 'logged_time_id'),
    ignoreMissing: true,
    forceLoad: true,
  });
  return next;
};
