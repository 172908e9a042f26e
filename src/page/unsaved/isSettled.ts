import { hasTimes } from '@/common/actions/timer';
import { isByHand } from '@/common/actions/timer/overruns';
import { getTimersForLoggedTime } from '@/common/dunavo/util/timers';
import {
  getLoggedTime,
  getLoggedTimesRawMap,
  isLoggedTimeDeletePlaceholder,
} from '@/common/selectors/loggedTimes';
import { getTimersWithExternalMeta } from '@/common/selectors/timer';
import type { ReduxState } from '@/common/state/reduxState';
import type { Timer } from '@/libs/types/timer';
import { isDeletion, isNotes, type UnsavedTime, type UnsavedWork } from './unsavedWork';

/** Milliseconds by which a stop may come late without a question. */
export const LATE = 60_000;

export const isEntryGone = (state: ReduxState, id: string): boolean =>
  isLoggedTimeDeletePlaceholder(getLoggedTimesRawMap(state)[id]);

/** None for one that was deleted, also together with its entry. */
export const findTimer = (state: ReduxState, id: string | undefined) =>
  getTimersWithExternalMeta(state).find(
    ({ _id, deleted, external_meta }) =>
      _id === id && !deleted && !isLoggedTimeDeletePlaceholder(external_meta?.loggedTime),
  );

/**
 * The timer that is to have the times: the one that they were typed for, or what an earlier attempt has
 * led to. Who has corrected that since has left one of its moments as a rule.
 */
export const findTimerOf = (state: ReduxState, { request, entry, known }: UnsavedTime) => {
  const own = findTimer(state, request._id);
  if (own || !entry) return own;
  const newest = getLoggedTime(state, entry.logged_time_id) ?? entry;
  const { start_timestamp, end_timestamp } = request;
  return getTimersForLoggedTime(newest, getTimersWithExternalMeta(state)).find((timer) => {
    if (!known) return hasTimes(timer, request);
    const isAlike =
      timer.start_timestamp === start_timestamp || timer.end_timestamp === end_timestamp;
    return isAlike && !timer.active && !known.includes(timer._id);
  });
};

/** Else the times were typed. */
export const isStop = ({ former }: UnsavedTime): boolean =>
  former !== undefined && !former.end_timestamp;

/** A stop wants another end alone: the start may have been corrected since. */
export const getWantedTimes = (state: ReduxState, time: UnsavedTime): UnsavedTime['request'] => {
  const { start_timestamp } = (isStop(time) && findTimer(state, time.request._id)) || time.request;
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
  return isCorrected || end_timestamp - pressedAt <= LATE;
};

const isTimeSettled = (state: ReduxState, time: UnsavedTime) => {
  const timer = findTimerOf(state, time);
  // What is deleted needs no end any more; a time without an entry can't be saved.
  if (!timer) return isStop(time) || !time.entry;
  return isStop(time)
    ? hasStopped(timer, time.request.end_timestamp ?? 0)
    : hasTimes(timer, time.request);
};

/** Whether the service has it, or somebody has settled it otherwise. */
export const isSettled = (state: ReduxState, unsaved: UnsavedWork): boolean => {
  if (isNotes(unsaved)) return getLoggedTime(state, unsaved.work)?.notes === unsaved.notes;
  if (isDeletion(unsaved)) return !findTimer(state, unsaved.work);
  return isTimeSettled(state, unsaved);
};
