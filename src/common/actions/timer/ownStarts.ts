import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import { isFullLoggedTime } from '../../selectors/loggedTimes';
import { getOwnRunningTimers, getTimerById } from '../../selectors/timer';
import type { ReduxState } from '../../state/reduxState';

/** A start that was pressed here, and the timer that came of it once somebody has told of it. */
export type OwnStart = {
  request: TimerStartRequest;
  sentAt: number;
  timerId?: string | undefined;
  /** Else the timer was found, and might be another device's. */
  isAnswered: boolean;
  isStopPressed: boolean;
};

/** More than are pressed while one request is under way. */
const KEPT = 20;

/** Milliseconds after it was sent. */
const LATEST_ARRIVAL = 60_000;

/** In the order of the presses, which the service may get in another one. */
let ownStarts: readonly OwnStart[] = [];
emptyOnSignOut(() => {
  ownStarts = [];
});

export const noteStart = (request: TimerStartRequest): OwnStart => {
  const start = { request, sentAt: Date.now(), isAnswered: false, isStopPressed: false };
  ownStarts = [...ownStarts, start].slice(-KEPT);
  return start;
};

const findStart = (id: string) => ownStarts.find(({ timerId }) => timerId === id);

export const noteAnswer = (start: OwnStart, timerId: string): void => {
  const wrong = findStart(timerId);
  if (wrong) wrong.timerId = undefined;
  Object.assign(start, { timerId, isAnswered: true });
};

export const notePressedStop = (timerId: string): void => {
  const start = findStart(timerId);
  if (start) start.isStopPressed = true;
};

export const isAnsweredHere = ({ _id }: Timer): boolean => findStart(_id)?.isAnswered ?? false;

export const isStartedHere = ({ _id }: Timer): boolean => findStart(_id) !== undefined;

/** Whether the timer's entry is the one that the request asked for. */
const isAskedFor = (
  { loggedTimes }: ReduxState,
  { external_meta }: Timer,
  { logged_time_id, task_meta_id, task_name }: TimerStartRequest,
) => {
  const entryId = external_meta?.id ?? '';
  if (logged_time_id) return entryId === logged_time_id;
  const entry = loggedTimes.loggedTimes[entryId];
  if (!isFullLoggedTime(entry)) return false;
  return task_meta_id ? entry.task_meta_id === task_meta_id : entry.task_name === task_name;
};

/** Looks for the timer of a start without an answer; says whether it runs. */
export const findStarted = (
  state: ReduxState,
  start: OwnStart,
  isNew: (timer: Timer) => boolean,
): boolean => {
  const found = getOwnRunningTimers(state).find(
    (timer) => isNew(timer) && !isStartedHere(timer) && isAskedFor(state, timer, start.request),
  );
  if (found) start.timerId = found._id;
  return found !== undefined;
};

/**
 * Finds out which timers came of starts that nobody has heard of since. Whatever device knows of the
 * running timer ends it before it starts another, so what starts beside it may be one of them.
 */
export const findLateStarts = (state: ReduxState): void => {
  const latest = ownStarts.at(-1);
  const running = getTimerById(state, latest?.timerId ?? '');
  if (!latest || !running?.active) return;
  for (const start of ownStarts.filter(({ timerId }) => !timerId)) {
    findStarted(state, start, ({ start_timestamp }) => {
      // The service's clock may be another, so each is compared with itself alone.
      const startedLater = start_timestamp - running.start_timestamp;
      return startedLater > 0 && startedLater + latest.sentAt - start.sentAt < LATEST_ARRIVAL;
    });
  }
};

/** Who lets it run on for longer wants it after all. */
const isBrief = ({ start_timestamp, end_timestamp }: Timer) =>
  !end_timestamp || end_timestamp - start_timestamp < 60_000;

const getEnd = ({ end_timestamp }: Timer) => end_timestamp ?? Number.POSITIVE_INFINITY;

/**
 * Whether the timer was given up for another one before it started. The other one must have all of
 * its time, or minutes would get lost where another device has ended that one.
 */
export const isGivenUp = (state: ReduxState, timer: Timer): boolean => {
  const index = ownStarts.findIndex(({ timerId }) => timerId === timer._id);
  if (index < 0) return false;
  return ownStarts.slice(index + 1).some(({ timerId, isStopPressed }) => {
    const next = getTimerById(state, timerId ?? '');
    if (!next || next.start_timestamp >= timer.start_timestamp) return false;
    return getEnd(next) >= getEnd(timer) || (isStopPressed && isBrief(timer));
  });
};
