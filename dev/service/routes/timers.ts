/*
 * Runs timers and books their minutes to logged time entries. A timer keeps the id of its entry in
 * external_meta, and entryFor finds or creates that entry when the timer is added. Starting books
 * nothing; stopping books the whole length. A finished timer that is created, edited or deleted
 * goes through change, which books only the difference in minutes. Deleted timers stay in the list
 * with a flag, and getTimer no longer finds them.
 */
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { findRow, getRow, putRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { bookMinutes, minutesOfTimer } from '../timers/hours';
import { isListed, newLoggedTime } from './loggedTimes';
import { pushTimerEvent } from './timerEvents';

const PATH = '/svc/timer-api/timer';

type FinishedTimerRequest = Partial<TimerStartRequest> &
  Pick<Timer, 'start_timestamp'> & { end_timestamp: number };

/** The entry that a timer books to: the one named, else the task's of that day, else a new one. */
const entryFor = (call: SignedInCall, request: Partial<TimerStartRequest>): RawLoggedTime => {
  const { loggedTimes } = call.company;
  if (request.logged_time_id) return getRow(loggedTimes, 'logged_time_id', request.logged_time_id);

  const { task_id, people_id, date } = request;
  // Without a task there is nothing to match, so the timer gets an entry of its own.
  const ofTask = loggedTimes.find(
    (entry) =>
      task_id &&
      `${entry.task_id}` === `${task_id}` &&
      entry.people_id === people_id &&
      entry.date === date,
  );
  return ofTask ?? putRow(loggedTimes, 'logged_time_id', newLoggedTime(call, request));
};

/**
 * The entry has to be looked up anew each time, since a timer holds just its id.
 */
const entryOf = ({ company }: SignedInCall, timer: Timer) =>
  getRow(company.loggedTimes, 'logged_time_id', timer.external_meta?.id);

const getTimer = ({ company, params }: SignedInCall) =>
  getRow(
    company.timers.filter(({ deleted }) => !deleted),
    '_id',
    params.id,
  );

const addTimer = (
  call: SignedInCall,
  { logged_time_id }: RawLoggedTime,
  span: Pick<Timer, 'active' | 'start_timestamp' | 'end_timestamp'>,
): Timer => {
  const external_meta = { id: logged_time_id, account_id: call.account.account_id };
  const timer = { _id: `tm${call.newId()}`, ...span, external_meta };
  // The timer is added to the company's list at once, so the span must have been checked before.
  call.company.timers.push(timer);
  return timer;
};

/** Books a finished timer's change and tells of both: the event itself has no hours. */
const change = (
  call: SignedInCall,
  type: 'create' | 'edit' | 'delete',
  timer: Timer,
  minutes: number,
) => {
  // Takes the entry as it is before booking, because the pushed change needs both states. The
  // minutes may be negative.
  const before = entryOf(call, timer);
  const after = bookMinutes(call.company, before, minutes);
  pushTimerEvent(call, { type, payload: timer });
  call.pushChange({ entity: 'logged_time', id: before.logged_time_id, before, after });
  return after;
};

const checkSpan = ({ start_timestamp, end_timestamp }: FinishedTimerRequest) => {
  // Equal times pass as a timer of no length. The negation also refuses a missing time, since
  // comparing with undefined gives false.
  if (!(end_timestamp >= start_timestamp)) {
    throw invalid('end_timestamp', 'A timer ends after it starts');
  }
};

const start = (call: SignedInCall) => {
  const request: TimerStartRequest = Object(call.body);
  const entry = entryFor(call, request);
  const span = { active: true, start_timestamp: Date.now(), end_timestamp: null };
  const timer = addTimer(call, entry, span);
  // The timer is spread last, so its fields win where both have the same name.
  pushTimerEvent(call, { type: 'start', payload: { ...entry, ...timer } });
  return { ...entry, timer };
};

const stop = (call: SignedInCall) => {
  const timer = getTimer(call);
  // A second stop changes nothing: the first end counts.
  if (!timer.active) return { ...entryOf(call, timer), timer };
  // The end is stored before the minutes are worked out, so the hours booked match the timer that
  // is kept.
  const stopped = putRow(call.company.timers, '_id', {
    ...timer,
    active: false,
    end_timestamp: Date.now(),
  });
  const entry = bookMinutes(call.company, entryOf(call, timer), minutesOfTimer(stopped));
  pushTimerEvent(call, { type: 'stop', payload: { ...entry, ...stopped } });
  return { ...entry, timer: stopped };
};

const create = (call: SignedInCall) => {
  const request: FinishedTimerRequest = Object(call.body);
  // Comes before entryFor, which may create an entry that a refused request would leave behind.
  checkSpan(request);
  const { start_timestamp, end_timestamp } = request;
  const span = { active: false, start_timestamp, end_timestamp };
  const timer = addTimer(call, entryFor(call, request), span);
  return { ...change(call, 'create', timer, minutesOfTimer(timer)), timer };
};

const edit = (call: SignedInCall) => {
  const timer = getTimer(call);
  const request: FinishedTimerRequest = Object(call.body);
  checkSpan(request);
  const { start_timestamp, end_timestamp } = request;
  const edited = putRow(call.company.timers, '_id', { ...timer, start_timestamp, end_timestamp });
  // The old length is already booked, so only the difference counts: from 30 to 45 minutes books
  // 15, and back again books -15.
  const minutes = minutesOfTimer(edited) - minutesOfTimer(timer);
  return { ...change(call, 'edit', edited, minutes), timer: edited };
};

/** It stays listed: so an entry that lost its timers isn't taken for a dismissed task. */
const remove = (call: SignedInCall) => {
  const timer = getTimer(call);
  // A timer that is still running ends now; one that was stopped keeps its end.
  const end_timestamp = timer.end_timestamp ?? Date.now();
  putRow(call.company.timers, '_id', { ...timer, end_timestamp, active: false, deleted: true });
  // Takes back the minutes of the timer as it was before it was marked deleted.
  return change(call, 'delete', timer, -minutesOfTimer(timer));
};

const list = ({ company, query }: SignedInCall) => {
  // Anything but active=1 lists the timers that aren't running, deleted ones included.
  const isActive = query.get('active') === '1';
  const isShown = isListed(query);
  return company.timers.filter(({ active, external_meta }) => {
    const entry = findRow(company.loggedTimes, 'logged_time_id', external_meta?.id);
    // A timer whose entry is gone is tested with an empty date instead of failing the whole list.
    return active === isActive && isShown(entry ?? { date: '' });
  });
};

export const timerRoutes: SignedInRoute[] = [
  { method: 'GET', path: PATH, answer: list },
  { method: 'POST', path: PATH, answer: create },
  { method: 'POST', path: `${PATH}/start`, answer: start },
  { method: 'POST', path: `${PATH}/stop/:id`, answer: stop },
  { method: 'PUT', path: `${PATH}/:id`, answer: edit },
  { method: 'DELETE', path: `${PATH}/:id`, answer: remove },
];
