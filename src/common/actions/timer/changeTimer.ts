import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { takeTurn } from '../../lib/answers/takeTurn';
import { withRenewedToken } from '../../lib/answers/withRenewedToken';
import { logFailure } from '../../lib/logFailure';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { timerChanges } from '../../reducers/timer';
import { isFullLoggedTime } from '../../selectors/loggedTimes';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import type {
  LoggedTimeCreatedAction,
  LoggedTimeUpdatedAction,
} from '../loggedTimes/actionRecords';
import { reloadPersonDay } from '../loggedTimes/loadLoggedTimes';
import type { TimerAction } from './actionRecords';
import { reloadTimers } from './reloadTimers';

type PersonDay = Pick<RawLoggedTime, 'people_id' | 'date'> & { logged_time_id?: string };

type AnswerAction =
  | (Omit<LoggedTimeCreatedAction | LoggedTimeUpdatedAction, 'loggedTime'> & {
      loggedTime: RawLoggedTime;
    })
  | Extract<TimerAction, { timer: Timer }>;

export type TimerChange = {
  /** What the log says when the change fails. */
  failure: string;
  /** Sends the change and tells the store of the answer, which counts only if it is news. */
  send: (tellStore: (action: AnswerAction) => void) => Promise<void>;
  /** Whether the change is among the timers. */
  isIn: (timers: readonly Timer[], earlier: readonly Timer[]) => boolean;
  /** Where its entry is logged; not needed for a change of a stored timer. */
  day?: PersonDay;
  timerId?: string;
};

const findEntryId = ({ timer }: ReduxState, timerId?: string): string | undefined =>
  timer.timers.find(({ _id }) => _id === timerId)?.external_meta?.id;

const findDay = (state: ReduxState, timerId?: string): PersonDay | undefined => {
  const entry = state.loggedTimes.loggedTimes[findEntryId(state, timerId) ?? ''];
  return isFullLoggedTime(entry) ? entry : undefined;
};

/** The service's answer to any change of a timer is the timer's entry, which holds the timer. */
export const getTimerOf = ({ timer }: RawLoggedTime): Timer => {
  if (!timer) throw new Error('The service answered without the timer');
  return timer;
};

/**
 * Sends a change and resolves once the request has ended. Whether the service took the change is
 * known then, too, unless the request failed: what the service holds decides, and the store takes
 * it over. Perhaps only the answer got lost, and a second attempt would count the same time twice.
 */
export const sendTimerChange =
  ({
    failure,
    send,
    isIn,
    day,
    timerId,
  }: TimerChange): AppThunk<Promise<{ isTaken: Promise<boolean> }>> =>
  async (dispatch, getState) => {
    const earlier = getState();

    const change = () => {
      const timers = timerChanges.watch(getState);
      const entries = loggedTimeChanges.watch(getState);
      const tellStore = (action: AnswerAction) => {
        const isKnown =
          'timer' in action ? timers.isKnown(action.timer) : entries.isKnown(action.loggedTime);
        if (!isKnown) dispatch(action);
      };
      return withRenewedToken(() => send(tellStore));
    };

    const lookForIt = async () => {
      await dispatch(reloadTimers());
      if (getState().timer.loadState === 'LOAD_FAILED') return false;
      const entryDay = day ?? findDay(earlier, timerId);
      if (entryDay) await dispatch(reloadPersonDay(entryDay));
      return isIn(getState().timer.timers, earlier.timer.timers);
    };

    try {
      await takeTurn(day?.logged_time_id ?? findEntryId(earlier, timerId), 'timer', change);
      return { isTaken: Promise.resolve(true) };
    } catch (error) {
      logFailure(failure, error);
      return { isTaken: lookForIt() };
    }
  };

/** Carries a change out and resolves with whether the service took it; failures are logged. */
export const changeTimer =
  (change: TimerChange): AppThunk<Promise<boolean>> =>
  async (dispatch) =>
    (await dispatch(sendTimerChange(change))).isTaken;
