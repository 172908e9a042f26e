import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { askedDays, findRow, getRow, putRow, removeRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { hoursOf, minutesBetween, minutesOf } from '../timers/hours';
import { newLoggedTime } from './loggedTimes';
import { pushTimerEvent, type TimerEvent } from './timerEvents';

const PATH = '/svc/timer-api/timer';

type FinishedTimerRequest = Partial<TimerStartRequest> &
  Pick<Timer, 'start_timestamp'> & { end_timestamp: number };

const minutesOfTimer = (timer: Timer | undefined) =>
  timer?.end_timestamp ? minutesBetween(timer.start_timestamp, timer.end_timestamp) : 0;

/** The entry that a timer books to: the one named, else the task's of that day, else a new one. */
const entryFor = (call: SignedInCall, request: Partial<TimerStartRequest>): RawLoggedTime => {
  const { loggedTimes } = call.company;
  if (request.logged_time_id) return getRow(loggedTimes, 'logged_time_id', request.logged_time_id);

  const { task_id, people_id, date } = request;
  const ofTask = loggedTimes.find(
    (entry) =>
      task_id &&
      `${entry.task_id}` === `${task_id}` &&
      entry.people_id === people_id &&
      entry.date === date,
  );
  return ofTask ?? putRow(loggedTimes, 'logged_time_id', newLoggedTime(call, request));
};

/** Books the difference that a timer makes to its entry, so that hours written by hand stay. */
const book = (
  call: SignedInCall,
  entry: RawLoggedTime,
  minutesBefore: number,
  minutesNow: number,
) =>
  putRow(call.company.loggedTimes, 'logged_time_id', {
    ...entry,
    hours: hoursOf(Math.max(0, minutesOf(entry.hours) + minutesNow - minutesBefore)),
  });

/** Books a finished timer's change and tells of both: the event itself has no hours. */
const change = (
  call: SignedInCall,
  event: TimerEvent,
  before: Timer | undefined,
  after: Timer | undefined,
): RawLoggedTime => {
  const timer = after ?? before;
  const entry = getRow(call.company.loggedTimes, 'logged_time_id', timer?.external_meta?.id);
  const booked = book(call, entry, minutesOfTimer(before), minutesOfTimer(after));
  if (timer) pushTimerEvent(call, event, timer);
  call.pushChange({
    entity: 'logged_time',
    id: entry.logged_time_id,
    before: entry,
    after: booked,
  });
  return after ? { ...booked, timer: after } : booked;
};

const entryOf = ({ company }: SignedInCall, timer: Timer) =>
  getRow(company.loggedTimes, 'logged_time_id', timer.external_meta?.id);

const checkSpan = ({ start_timestamp, end_timestamp }: FinishedTimerRequest) => {
  if (!(end_timestamp >= start_timestamp)) {
    throw invalid('end_timestamp', 'A timer ends after it starts');
  }
};

const start = (call: SignedInCall) => {
  const request: TimerStartRequest = Object(call.body);
  const entry = entryFor(call, request);
  const timer: Timer = {
    _id: `tm${call.newId()}`,
    active: true,
    start_timestamp: Date.now(),
    end_timestamp: null,
    external_meta: { id: entry.logged_time_id, account_id: call.account.account_id },
  };
  call.company.timers.push(timer);
  pushTimerEvent(call, 'start', { ...entry, ...timer });
  return { ...entry, timer };
};

const stop = (call: SignedInCall) => {
  const timer = getRow(call.company.timers, '_id', call.params.id);
  // A second stop changes nothing: the first end counts.
  if (!timer.active) return { ...entryOf(call, timer), timer };
  const stopped = putRow(call.company.timers, '_id', {
    ...timer,
    active: false,
    end_timestamp: Date.now(),
  });
  const entry = book(call, entryOf(call, timer), 0, minutesOfTimer(stopped));
  pushTimerEvent(call, 'stop', { ...entry, ...stopped });
  return { ...entry, timer: stopped };
};

const create = (call: SignedInCall) => {
  const request: FinishedTimerRequest = Object(call.body);
  checkSpan(request);
  const entry = entryFor(call, request);
  const timer: Timer = {
    _id: `tm${call.newId()}`,
    active: false,
    start_timestamp: request.start_timestamp,
    end_timestamp: request.end_timestamp,
    external_meta: { id: entry.logged_time_id, account_id: call.account.account_id },
  };
  call.company.timers.push(timer);
  return change(call, 'create', undefined, timer);
};

const edit = (call: SignedInCall) => {
  const timer = getRow(call.company.timers, '_id', call.params.id);
  const request: FinishedTimerRequest = Object(call.body);
  checkSpan(request);
  const { start_timestamp, end_timestamp } = request;
  const edited = putRow(call.company.timers, '_id', { ...timer, start_timestamp, end_timestamp });
  return change(call, 'edit', timer, edited);
};

const remove = (call: SignedInCall) =>
  change(call, 'delete', removeRow(call.company.timers, '_id', call.params.id), undefined);

const list = ({ company, query }: SignedInCall) => {
  const isActive = query.get('active') === '1';
  const { first, last } = askedDays(query);
  const person = query.get('people_id');
  return company.timers.filter((timer) => {
    const entry = findRow(company.loggedTimes, 'logged_time_id', timer.external_meta?.id);
    const { date = '', people_id } = entry ?? {};
    return (
      timer.active === isActive &&
      date >= first &&
      date <= last &&
      (!person || `${people_id}` === person)
    );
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
