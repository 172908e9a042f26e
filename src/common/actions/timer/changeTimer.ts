import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import { type Change, sendInTurn } from '../../lib/answers/changeLedger';
import { isAnswerLost } from '../../lib/answers/isAnswerLost';
import { logFailure } from '../../lib/logFailure';
import { getProhibition } from '../../lib/request/refusalStatus';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { loggedTimeChanges } from '../../reducers/loggedTimes';
import { timerChanges } from '../../reducers/timer';
import { isFullLoggedTime, isLoggedTimeDeletePlaceholder } from '../../selectors/loggedTimes';
import { getOwnRunningTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import type {
  LoggedTimeCreatedAction,
  LoggedTimeUpdatedAction,
} from '../loggedTimes/actionRecords';
import {
  LOOK_LIMIT,
  type PersonDay,
  reloadEntry,
  reloadPersonDay,
} from '../loggedTimes/loadLoggedTimes';
import type { TimerAction } from './actionRecords';
import { reloadTimers } from './reloadTimers';
import { noteRunning } from './seenRunning';

type AnswerAction =
  | (Omit<LoggedTimeCreatedAction | LoggedTimeUpdatedAction, 'loggedTime'> & {
      loggedTime: RawLoggedTime;
    })
  | Extract<TimerAction, { timer: Timer }>;

/** Told why the service takes no such change from this user, before it is known as not taken. */
export type OnProhibited = (reason: string) => void;

export type TimerChange = Pick<Change<true>, 'kind'> & {
  /** For what sets the same as other changes do: the latest one holds. */
  draft?: string;
  /** What the log says when the change fails. */
  failure: string;
  request: object | string;
  /** Sends the change and tells the store of the answer, which counts only if it is news. */
  send: (tellStore: (action: AnswerAction) => void) => Promise<void>;
  /** Whether the change is among the timers; `earlier` are those of before it. */
  isIn: (timers: readonly Timer[], earlier: readonly Timer[]) => boolean;
  /** Where its entry is logged; not needed for a change of a stored timer. */
  day?: PersonDay;
  timerId?: string;
  onProhibited?: OnProhibited | undefined;
};

const findEntryId = ({ timer }: ReduxState, timerId?: string): string | undefined =>
  timer.timers.find(({ _id }) => _id === timerId)?.external_meta?.id;

const findDay = (state: ReduxState, timerId?: string): PersonDay | undefined => {
  const entry = state.loggedTimes.loggedTimes[findEntryId(state, timerId) ?? ''];
  return isFullLoggedTime(entry) ? entry : undefined;
};

export const isNewAmong = (earlier: readonly Timer[], { _id }: Timer): boolean =>
  !earlier.some((timer) => timer._id === _id);

/** The service's answer to any change of a timer is the timer's entry, which holds the timer. */
export const getTimerOf = ({ timer }: RawLoggedTime): Timer => {
  if (!timer) throw new Error('The service answered without the timer');
  return timer;
};

/**
 * Tells the store of an answer unless a live update was faster. Where the store has learnt something
 * else of the entry meanwhile, only the service knows which is newer: the answer counts until then.
 */
export const watchStore = (): AppThunk<(action: AnswerAction) => void> => (dispatch, getState) => {
  const timers = timerChanges.watch(getState);
  const entries = loggedTimeChanges.watch(getState);
  return (action) => {
    if ('timer' in action) {
      const { _id } = action.timer;
      const isDeleted = timers.getBrought().some((row) => row._id === _id && !('active' in row));
      if (!isDeleted && !timers.isOvertaken(action.timer)) dispatch(action);
    } else if (!action.loggedTime.logged_time_id) {
      throw new TypeError('The service answered without the entry');
    } else if (!entries.isOvertaken(action.loggedTime)) {
      const isDoubtful = entries.isUnclear(action.loggedTime);
      const stored = getState().loggedTimes.loggedTimes[action.loggedTime.logged_time_id];
      if (!isDoubtful || !isLoggedTimeDeletePlaceholder(stored)) dispatch(action);
      if (isDoubtful) dispatch(reloadPersonDay(action.loggedTime));
    }
  };
};

/** Rejects when nobody can tell what the service has. */
export const lookAnew =
  (day?: PersonDay): AppThunk<Promise<readonly Timer[]>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(reloadTimers(LOOK_LIMIT)))) throw new Error('Nobody could look');
    // An added time may name its entry alone.
    if (day?.date) await dispatch(reloadEntry(day));
    return getState().timer.timers;
  };

export type SentChange = Pick<ReturnType<typeof sendInTurn>, 'sent' | 'end'> & {
  /** Whether the service took the change, as far as anybody can tell. */
  isTaken: Promise<boolean>;
};

/**
 * Resolves with what came of a change, and logs why it failed. What was refused may have been done all
 * the same, also by another device.
 */
export const getOutcome = <Answer>(
  answer: Promise<Answer>,
  failure: string,
  find: () => Promise<Answer | undefined>,
  onProhibited?: OnProhibited,
): Promise<Answer | undefined> =>
  answer.catch((error) => {
    logFailure(failure, error);
    const reason = getProhibition(error);
    if (reason) onProhibited?.(reason);
    return isAnswerLost(error) ? undefined : find().catch(() => undefined);
  });

/** What was wanted last, by draft. */
const latestRequests = new Map<string, TimerChange['request']>();
emptyOnSignOut(() => latestRequests.clear());

/** Where the answer gets lost, what the service holds decides, and the store takes it over. */
export const sendTimerChange =
  (change: TimerChange): AppThunk<SentChange> =>
  (dispatch, getState) => {
    const { kind, failure, request, send, isIn, day, timerId, draft, onProhibited } = change;
    if (draft) latestRequests.set(draft, request);
    const entryDay = day ?? findDay(getState(), timerId);
    let earlier = getState().timer.timers;
    noteRunning(getOwnRunningTimers(getState()));

    const repeat = async () => {
      const isWanted = draft && latestRequests.get(draft) === request;
      if (!isWanted || isIn(getState().timer.timers, earlier)) return;
      if (!(await dispatch(changeTimer(change)))) throw new Error('An older change holds');
    };
    const isStart = kind === 'press' && !timerId;
    const { answer, find, ...moments } = sendInTurn<true>({
      kind,
      // A start changes no hours.
      place: isStart ? undefined : (day?.logged_time_id ?? findEntryId(getState(), timerId)),
      wish: JSON.stringify([failure, request]),
      send: async () => {
        earlier = getState().timer.timers;
        await send(dispatch(watchStore()));
        return true;
      },
      find: async () => isIn(await dispatch(lookAnew(entryDay)), earlier) || undefined,
      draft,
      takeBack: draft ? repeat : undefined,
    });
    const outcome = getOutcome(answer, failure, find, onProhibited);
    return { ...moments, isTaken: outcome.then(Boolean) };
  };

/** Carries a change out and resolves with whether the service took it; failures are logged. */
export const changeTimer =
  (change: TimerChange): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(sendTimerChange(change)).isTaken;
