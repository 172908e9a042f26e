import { startTimer, stopTimer } from '@/common/actions/timer';
import type { OnProhibited } from '@/common/actions/timer/changeTimer';
import { LONG_WAIT } from '@/common/actions/timer/stopTimer';
import { rememberSession } from '@/common/lib/request/sessionCaches';
import { getServiceTime } from '@/common/lib/timer/serviceClock';
import { getLoggedTime } from '@/common/selectors/loggedTimes';
import type { AppThunk } from '@/common/state/appThunk';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { untilSeen } from '../lib/untilSeen';
import { findTimer, getTimersSince, isSettled } from './isSettled';
import { findUnsavedTime, keepUntilSaved, tellElsewhere, type UnsavedTime } from './unsavedWork';
import { toRequestedEntry, toWorkEntry } from './workEntry';

/** Keeps the end that a press gives a timer until it has that end, whatever else may end it. */
const keepEnd =
  (
    { _id, start_timestamp, external_meta }: Timer,
    press: Promise<boolean>,
    getProhibition: () => string,
  ): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const owned = { account_id: getState().currentUser.account_id, work: _id };
    // Who obeys "Try again" an hour later hasn't worked on.
    const earlier = findUnsavedTime(owned);
    const entry = getLoggedTime(getState(), external_meta?.id ?? '');
    const stop: UnsavedTime = {
      ...owned,
      entry: entry && toWorkEntry(entry),
      request: earlier?.request ?? { _id, start_timestamp, end_timestamp: getServiceTime() },
    };
    const pressedAt = Date.now();
    const isSameSession = rememberSession();
    const hasEnded = async (noteProhibition: OnProhibited) => {
      const isTaken = await press;
      noteProhibition(getProhibition());
      const isPrompt = !earlier && Date.now() - pressedAt <= LONG_WAIT;
      // The next person's store tells nothing of it.
      if (!isSameSession()) return isPrompt && isTaken;
      if (isPrompt && !findTimer(getState(), _id)?.active) return true;
      return isSettled(getState(), stop);
    };
    const isSaved = keepUntilSaved(stop, hasEnded);
    // A notice tells of it first, and the button is there to be pressed again.
    const ask = tellElsewhere(stop);
    if (!(await isSaved)) untilSeen().then(ask);
  };

/** The question that may follow the notice gives the same reason. */
const rememberProhibition = (onProhibited?: OnProhibited) => {
  let prohibition = '';
  const noteProhibition: OnProhibited = (reason) => {
    prohibition = reason;
    onProhibited?.(reason);
  };
  return { noteProhibition, getProhibition: () => prohibition };
};

export const pressStop =
  (timer: Timer, onProhibited?: OnProhibited): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const { noteProhibition, getProhibition } = rememberProhibition(onProhibited);
    const isStopped = dispatch(stopTimer(timer._id, noteProhibition));
    dispatch(keepEnd(timer, isStopped, getProhibition));
    return isStopped;
  };

/** Milliseconds. With a silent network it takes more than a minute until anybody can be told of a failure. */
const SOON = 3 * LONG_WAIT;

/**
 * Keeps a start until the timer runs, or somebody has read soon that it doesn't: the program may end
 * before, and who has put the window away works on.
 */
const keepStart =
  (
    work: TimerStartRequest,
    press: Promise<boolean>,
    getProhibition: () => string,
  ): AppThunk<Promise<boolean>> =>
  (_dispatch, getState) => {
    const start_timestamp = getServiceTime();
    const start = {
      account_id: getState().currentUser.account_id,
      work: `start ${start_timestamp}`,
      entry: toRequestedEntry(work),
      request: { start_timestamp },
    };
    const known = getTimersSince(getState(), start).map(({ _id }) => _id);
    const isSameSession = rememberSession();
    const isKnown = async (noteProhibition: OnProhibited) => {
      if (await press) return true;
      noteProhibition(getProhibition());
      await untilSeen();
      return isSameSession() && getServiceTime() - start_timestamp <= SOON;
    };
    return keepUntilSaved({ ...start, known }, isKnown);
  };

/**
 * Starts a timer. Given the `work`, it is asked about later if nobody could read soon that it didn't start,
 * and together with it the end of what ran until then.
 */
export const pressStart =
  (
    request: Parameters<typeof startTimer>[0],
    onProhibited?: OnProhibited,
    work?: TimerStartRequest,
  ): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const { noteProhibition, getProhibition } = rememberProhibition(onProhibited);
    const isStarted = dispatch(startTimer(request, noteProhibition));
    if (work) dispatch(keepStart(work, isStarted, getProhibition));
    return isStarted;
  };
