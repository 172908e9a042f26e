import { reloadEntry } from '@/common/actions/loggedTimes/loadLoggedTimes';
import { reloadTimers } from '@/common/actions/timer/reloadTimers';
import { isSameEntry } from '@/common/reducers/loggedTimes/isSameEntry';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import { getTimers, isTimerOf } from '@/common/selectors/timer';
import type { AppThunk } from '@/common/state/appThunk';
import type { ReduxState } from '@/common/state/reduxState';
import type { Timer } from '@/libs/types/timer';
import type { UnsentWork } from './TaskFormValues';

/** Clocks differ by less, and no start comes later. */
const HOUR = 3_600_000;

/** The account's timers that started at about the time of the press. */
export const getTimersNear = (
  state: ReduxState,
  { account_id, pressedAt }: Pick<UnsentWork, 'account_id' | 'pressedAt'>,
): Timer[] =>
  getTimers(state).filter(
    (timer) => isTimerOf(account_id, timer) && Math.abs(timer.start_timestamp - pressedAt) < HOUR,
  );

/** Ids of the entries on which something has started since. */
const getNewEntries = (state: ReduxState, work: UnsentWork) =>
  getTimersNear(state, work)
    .filter(({ _id }) => !work.seen.includes(_id))
    .map(({ external_meta }) => external_meta?.id ?? '');

/** Whether the work has its timer, also where it was renamed or moved since. */
export const isWorkStarted = (state: ReduxState, work: UnsentWork): boolean => {
  const { people_id, project_id, task_name, notes } = work;
  const own = { people_id, project_id, ...(notes ? { notes } : { task_name }) };
  return getNewEntries(state, work).some((id) => {
    const entry = getLoggedTime(state, id);
    return entry && isSameEntry(entry, { ...entry, ...own });
  });
};

/** Brings to the store what tells whether the work has started; resolves with whether it could. */
export const lookForStart =
  (work: UnsentWork): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(reloadTimers()))) return false;
    const { people_id, date } = work;
    const loads = getNewEntries(getState(), work).map((logged_time_id) =>
      dispatch(reloadEntry({ logged_time_id, people_id, date })),
    );
    return !(await Promise.all(loads)).includes(false);
  };
