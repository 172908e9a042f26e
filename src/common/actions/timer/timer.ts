import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import type { TimerCreateRequest, TimerUpdateRequest } from '../../api3/timers/timers';
import { areTooMany, noteDeletion } from '../../lib/answers/areTooMany';
import { sendInTurn } from '../../lib/answers/changeLedger';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { getLoggedTime } from '../../selectors/loggedTimes';
import { getTimerById, isTimerOf } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import { LOGGED_TIME_CREATED, LOGGED_TIME_UPDATED } from '../loggedTimes/actionTypes';
import type { TimerAction } from './actionRecords';
import { TIMER_CREATE, TIMER_DELETE, TIMER_UPDATE } from './actionTypes';
import {
  changeTimer,
  getOutcome,
  getTimerOf,
  isNewAmong,
  lookAnew,
  type OnProhibited,
  type TimerChange,
  watchStore,
} from './changeTimer';

// All operations, also those that start and stop, resolve with whether the service took the change,
// and log why it did not.

export const hasTimes = (
  timer: Pick<Timer, 'start_timestamp' | 'end_timestamp'>,
  times: Pick<Timer, 'start_timestamp' | 'end_timestamp'>,
) => timer.start_timestamp === times.start_timestamp && timer.end_timestamp === times.end_timestamp;

export const updating = (request: TimerUpdateRequest): TimerChange => ({
  kind: 'time',
  failure: 'There was an error while updating a timer',
  request,
  timerId: request._id,
  draft: `times of ${request._id}`,
  send: async (tellStore) => {
    const answer = await api3.updateTimer(request);
    tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: answer });
    tellStore({ type: TIMER_UPDATE, timer: getTimerOf(answer) });
  },
  isIn: (timers) => timers.some((timer) => timer._id === request._id && hasTimes(timer, request)),
});

export const updateTimer = (
  request: TimerUpdateRequest,
  onProhibited?: OnProhibited,
): AppThunk<Promise<boolean>> => changeTimer({ ...updating(request), onProhibited });

/** Holds nothing else of the state: a deletion is remembered for long. */
const isTimerIn =
  ({ timer }: ReduxState) =>
  (id: string) => {
    const found = getTimerById({ timer }, id);
    return found !== undefined && !found.deleted;
  };

export const deleteTimer =
  (timerId: string, onProhibited?: OnProhibited): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const noteFailure = noteDeletion([timerId], isTimerIn(getState()));
    const isTaken = await dispatch(
      changeTimer({
        kind: 'time',
        failure: 'There was an error while deleting a timer',
        request: timerId,
        timerId,
        send: async (tellStore) => {
          tellStore({ type: LOGGED_TIME_UPDATED, loggedTime: await api3.deleteTimer(timerId) });
          dispatch<TimerAction>({ type: TIMER_DELETE, timerId });
        },
        isIn: (timers) => !timers.some(({ _id, deleted }) => _id === timerId && !deleted),
        onProhibited,
      }),
    );
    if (!isTaken) noteFailure();
    return isTaken;
  };

/** Ids of the timers that have answered an addition, and so can't come from another. */
const answers = new Set<string>();
emptyOnSignOut(() => answers.clear());

type Work = Pick<TimerCreateRequest, 'task_id' | 'logged_time_id'>;

/** The same for a scheduled task and for the entry that it has since the first time was added. */
const getWorkKey = (state: ReduxState, { task_id, logged_time_id = '' }: Work) =>
  `${task_id || getLoggedTime(state, logged_time_id)?.task_id || logged_time_id}`;

/**
 * Adds a finished timer to an entry or to a scheduled task. Of what is sent from one `draft` only the
 * last counts.
 */
export const createTimer =
  (
    request: TimerCreateRequest,
    draft?: object | string,
    onProhibited?: OnProhibited,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const seen = getState().timer.timers;
    const getKey = (work: Work) => getWorkKey(getState(), work);
    const isFound = (timer: Timer) =>
      hasTimes(timer, request) &&
      !timer.deleted &&
      isTimerOf(getState().currentUser.account_id, timer) &&
      isNewAmong(seen, timer) &&
      !answers.has(timer._id) &&
      getKey({ logged_time_id: timer.external_meta?.id ?? '' }) === getKey(request);

    const { answer, find } = sendInTurn<Timer>({
      kind: 'time',
      place: request.logged_time_id,
      draft,
      wish: `add ${getKey(request)} ${request.start_timestamp} ${request.end_timestamp}`,
      send: async () => {
        const tellStore = dispatch(watchStore());
        const entry = await api3.createTimer(request);
        const { date } = entry;
        tellStore({
          type: LOGGED_TIME_CREATED,
          loggedTime: { ...entry, start_date: date, end_date: date },
        });
        const timer = getTimerOf(entry);
        tellStore({ type: TIMER_CREATE, timer });
        return timer;
      },
      find: async () => (await dispatch(lookAnew(request))).find(isFound),
      takeBack: async (late, { _id }) => {
        // Who saw it, and saved other times all the same, wanted both.
        if (!isNewAmong(seen, late)) return;
        if (!areTooMany([late._id], [_id], isTimerIn(getState()))) return;
        if (!(await dispatch(deleteTimer(late._id)))) throw new Error('Added twice');
      },
    });
    const failure = 'There was an error while creating a timer';
    const added = await getOutcome(answer, failure, find, onProhibited);
    if (added) answers.add(added._id);
    return Boolean(added);
  };
