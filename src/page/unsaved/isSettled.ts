import { endOfDay } from 'date-fns';
import { hasTimes } from '@/common/actions/timer';
import { isByHand } from '@/common/actions/timer/overruns';
import { LONG_WAIT } from '@/common/actions/timer/stopTimer';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import { getServiceTime } from '@/common/lib/timer/serviceClock';
import {
  getLoggedTime,
  getLoggedTimesRawMap,
  isLoggedTimeDeletePlaceholder,
} from '@/common/selectors/loggedTimes';
import { getTimers, getTimersWithExternalMeta, isTimerOf } from '@/common/selectors/timer';
import type { ReduxState } from '@/common/state/reduxState';
import type { Timer } from '@/libs/types/timer';
import {
  findUnsavedTime,
  getLaterPresses,
  isDeletion,
  isNotes,
  isStart,
  isStop,
  type UnsavedTime,
  type UnsavedWork,
} from './unsavedWork';
import type { WorkEntry } from './workEntry';

export const isEntryGone = (state: ReduxState, id: string): boolean =>
  isLoggedTimeDeletePlaceholder(getLoggedTimesRawMap(state)[id]);

/** None for one that was deleted, also together with its entry. */
export const findTimer = (state: ReduxState, id: string | undefined) =>
  getTimersWithExternalMeta(state).find(
    ({ _id, deleted, external_meta }) =>
      _id === id && !deleted && !isLoggedTimeDeletePlaceholder(external_meta?.loggedTime),
  );

/** Of what the entry is by now. */
const getTimersOfEntry = (state: ReduxState, entry: WorkEntry) => {
  const newest = getLoggedTime(state, entry.logged_time_id) ?? entry;
  return getTimersForLoggedTime(newest, getTimersWithExternalMeta(state));
};

/**
 * The timer that is to have the times: the one that they were typed for, or what an earlier attempt has
 * led to. Who has corrected that since has left one of its moments as a rule.
 */
export const findTimerOf = (state: ReduxState, time: UnsavedTime) => {
  const { request, entry, known, tried = [] } = time;
  const own = findTimer(state, request._id);
  if (own || !entry) return own;
  return getTimersOfEntry(state, entry).find((timer) => {
    if (timer.active || known?.includes(timer._id)) return false;
    const isAlike =
      timer.start_timestamp === request.start_timestamp ||
      timer.end_timestamp === request.end_timestamp;
    return (known && isAlike) || [request, ...tried].some((times) => hasTimes(timer, times));
  });
};

/** What is deleted needs no end any more, and nobody knows what a time without an entry was for. */
export const canBeAdded = (time: UnsavedTime): time is UnsavedTime & { entry: WorkEntry } =>
  !isStop(time) && time.entry !== undefined;

/** Timers that have come up since a press on Start: clocks differ. */
export const getTimersSince = (
  state: ReduxState,
  { account_id, request, known }: Pick<UnsavedTime, 'account_id' | 'request' | 'known'>,
) =>
  getTimers(state)
    .filter(({ start_timestamp }) => start_timestamp > request.start_timestamp - LONG_WAIT)
    .filter((timer) => isTimerOf(account_id, timer) && !known?.includes(timer._id));

const isUnderWay = ({ active, start_timestamp, end_timestamp }: Timer, moment: number) =>
  start_timestamp <= moment && (active || Number(end_timestamp) > moment);

/** Of the one that was pressed for, or of what took its place. */
const getNextStart = (state: ReduxState, start: UnsavedTime) => {
  const next = [...getTimersSince(state, start), ...getLaterPresses(start)];
  return Math.min(...next.map(({ start_timestamp }) => start_timestamp));
};

/** What was under way at a press on Start, with the end that it has or was to have. */
const getTimersBeside = (state: ReduxState, { account_id, request }: UnsavedTime) =>
  getTimers(state)
    .filter((timer) => isTimerOf(account_id, timer) && isUnderWay(timer, request.start_timestamp))
    .filter(({ _id }) => findTimer(state, _id))
    .map((timer) => {
      const stop = findUnsavedTime({ account_id, work: timer._id })?.request;
      return stop ? { ...timer, active: false, end_timestamp: stop.end_timestamp } : timer;
    });

/** What ran on through a press on Start that never arrived: that was to end it. */
export const getFormer = (state: ReduxState, start: UnsavedTime) =>
  getTimersBeside(state, start).filter(
    (timer) => !hasStopped(timer, start.request.start_timestamp),
  );

/**
 * What never started would have run until now, until something else did, or until midnight. Who has stopped
 * what ran on instead has stopped working, and no minute of another timer counts twice.
 */
const getMissedTimes = (state: ReduxState, start: UnsavedTime) => {
  const { start_timestamp: pressedAt, end_timestamp: confirmed } = start.request;
  const midnight = endOfDay(pressedAt).getTime();
  const getEnds = (isOver: boolean) =>
    getTimersBeside(state, start)
      .filter((timer) => hasStopped(timer, pressedAt) === isOver)
      .flatMap(({ end_timestamp }) => end_timestamp ?? []);
  const start_timestamp = Math.max(pressedAt, ...getEnds(true));
  const end = Math.min(
    confirmed ?? getServiceTime(),
    midnight,
    getNextStart(state, start),
    ...getEnds(false),
  );
  return { start_timestamp, end_timestamp: Math.max(start_timestamp, end) };
};

/**
 * Whether it arrived, also if its times were corrected since, or the work had its timer without it, or
 * somebody has logged the time since then on other work.
 */
const hasStarted = (state: ReduxState, start: UnsavedTime) => {
  const pressedAt = start.request.start_timestamp;
  if (getNextStart(state, start) - pressedAt <= LONG_WAIT) return true;
  const timers = start.entry ? getTimersOfEntry(state, start.entry) : [];
  if (timers.some((timer) => isUnderWay(timer, pressedAt))) return true;
  const { start_timestamp, end_timestamp } = getMissedTimes(state, start);
  return start_timestamp > pressedAt && start_timestamp === end_timestamp;
};

/** A stop wants another end alone: the start may have been corrected since. */
export const getWantedTimes = (state: ReduxState, time: UnsavedTime): UnsavedTime['request'] => {
  if (isStart(time)) return getMissedTimes(state, time);
  const { start_timestamp } = (isStop(time) && findTimer(state, time.work)) || time.request;
  const end_timestamp = Math.max(start_timestamp, time.request.end_timestamp ?? 0);
  return { ...time.request, start_timestamp, end_timestamp };
};

/** Midnight, or another timer that was started, may have ended it much later, and knew nothing of the press. */
const hasStopped = (
  { active, end_timestamp, long_running }: Pick<Timer, 'active' | 'end_timestamp' | 'long_running'>,
  pressedAt: number,
) => {
  if (active || !end_timestamp) return false;
  const isCorrected = isByHand(end_timestamp) && !long_running;
  return isCorrected || end_timestamp - pressedAt <= LONG_WAIT;
};

/** Whether the service has it, or somebody has settled it otherwise, once it has been looked for. */
export const isSettled = (state: ReduxState, unsaved: UnsavedWork): boolean => {
  if (isNotes(unsaved)) return getLoggedTime(state, unsaved.work)?.notes === unsaved.notes;
  if (isDeletion(unsaved)) return !findTimer(state, unsaved.work);
  const { request } = unsaved;
  if (isStart(unsaved)) return hasStarted(state, unsaved);
  const timer = findTimerOf(state, unsaved);
  if (!timer) return !canBeAdded(unsaved);
  return isStop(unsaved) ? hasStopped(timer, request.end_timestamp ?? 0) : hasTimes(timer, request);
};
