import { fetchLoggedTime } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { fetchOneOffs } from '@/common/actions/oneOffs/oneOffs';
import { selectDatesManager } from '@/common/selectors/currentUser/datesManager';
import { addDaysToDateText } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import type { TimerAppState } from '@/page/state/timerAppState';
import { getShownDays } from './catchUpSchedule';
import { type Load, waitWhile } from './companyLoads';

/** The first days of the weeks whose logged time is loaded once only, and of this week. */
const getLoggedWeeks = (state: TimerAppState) => {
  const dates = selectDatesManager(state);
  const owner = `${state.currentUser.people_id}:`;
  const loaded = Object.keys(state.loggedTimes.fetchedLoggedTime)
    .filter((key) => key.startsWith(owner))
    .map((key) => key.slice(owner.length));
  const shown = getShownDays(state);
  return [
    dates.fromNum(dates.getCurrentWeek() * 7),
    ...loaded,
    ...(shown ? [shown.startDate, addDaysToDateText(shown.endDate, -7)] : []),
  ].sort();
};

export const loadLoggedTime: Load = () => async (dispatch, getState) => {
  await waitWhile(() => getState().loggedTimes.loadState === 'LOADING');
  const weeks = getLoggedWeeks(getState());
  const [first = ''] = weeks;
  const last = addDaysToDateText(weeks.at(-1) ?? first, 6);
  await dispatch(fetchLoggedTime(getState().currentUser.people_id, first, last, true));
  return getState().loggedTimes.loadState !== 'LOAD_FAILED';
};

export const loadOneOffsOf =
  (start: DateText, end: DateText): ReturnType<Load> =>
  async (dispatch, getState) => {
    await dispatch(fetchOneOffs(start, end));
    return getState().oneOffs.loadState !== 'LOAD_FAILED';
  };

/** Other weeks load theirs when they are shown. */
export const loadOneOffs: Load = () => async (dispatch, getState) => {
  const shown = getShownDays(getState());
  if (!shown) return true;
  return dispatch(loadOneOffsOf(shown.startDate, addDaysToDateText(shown.endDate, -1)));
};
