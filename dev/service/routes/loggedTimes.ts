/*
 * Lists, sums, creates, changes and deletes entries of logged time. Each saved request goes
 * through one reader, which lays it over the stored entry, checks it and settles its task name,
 * phase and billing. Saves and deletions are pushed as changes, and a deleted entry takes its
 * timers along. The list and the daily summary share one filter, so they cover the same entries.
 */
import type { LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { askedDays, getRow, isAsked, putRow, removeRow, timestamp } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { hoursOf, minutesOf } from '../timers/hours';
import { V3 } from './recordRoutes';
import { taskNameOf } from './taskNames';
import { joinTeam } from './team';
import { pushTimerEvent } from './timerEvents';

const PATH = `${V3}/logged-time`;

/** What a request says of an entry; a timer's request sends some ids as text. */
type EntryRequest = Omit<LoggedTimeRequest, 'project_id' | 'phase_id' | 'task_meta_id'> & {
  task_meta_id?: number | null;
  project_id?: number | string;
  phase_id?: number | string | null;
};

/**
 * Makes the entry's fields from the request laid over the stored entry. It also has the person
 * join the team, so it is meant for entries that are about to be stored.
 */
const read = (call: SignedInCall, request: EntryRequest, before?: RawLoggedTime) => {
  const { people_id, date, hours = 0, ...rest } = { ...before, ...request };
  const project_id = Number(rest.project_id);
  if (!people_id) throw invalid('people_id', 'An entry needs a person');
  if (!date) throw invalid('date', 'An entry needs a date');
  getRow(call.company.projects, 'project_id', project_id);

  // A new name sent without a task_meta_id cuts the link to the earlier task meta. Without this,
  // the id merged in from the stored entry would be passed on along with the new name.
  const isRenamed = request.task_name !== undefined && !request.task_meta_id;
  const taskName = taskNameOf(call, {
    task_meta_id: isRenamed ? null : rest.task_meta_id,
    task_name: rest.task_name,
    project_id,
    phase_id: Number(rest.phase_id ?? 0),
  });
  // The phase of the request or stored entry wins, then the one found with the task name, and 0
  // stands for no phase. An id sent as the text "12" becomes the number 12.
  const phase_id = Number(rest.phase_id ?? taskName.phase_id ?? 0);
  joinTeam(call.company, { project_id, phase_id }, [people_id]);
  return {
    people_id,
    date,
    hours: Number(hours),
    project_id,
    phase_id,
    task_id: rest.task_id ?? null,
    task_meta_id: taskName.task_meta_id,
    task_name: taskName.task_name,
    billable: taskName.billable,
    // The scheduled day counts as logged, unless the caller says that it was another day's work.
    reference_date: rest.reference_date === undefined && rest.task_id ? date : rest.reference_date,
    priority: rest.priority ?? 0,
    notes: rest.notes ?? '',
  };
};

/**
 * Only builds the entry; storing it and pushing the change is left to the caller.
 */
export const newLoggedTime = (call: SignedInCall, request: EntryRequest): RawLoggedTime => ({
  logged_time_id: `lt${call.newId()}`,
  ...read(call, request),
  created: timestamp(),
});

const save = (call: SignedInCall, request: EntryRequest, before?: RawLoggedTime) => {
  // The reader returns neither id nor creation time, so on an update these come from the stored
  // entry spread beneath its result.
  const after = putRow(
    call.company.loggedTimes,
    'logged_time_id',
    before ? { ...before, ...read(call, request, before) } : newLoggedTime(call, request),
  );
  call.pushChange({ entity: 'logged_time', id: after.logged_time_id, before, after });
  return after;
};

const remove = (call: SignedInCall, id: unknown) => {
  const { company } = call;
  const before = removeRow(company.loggedTimes, 'logged_time_id', id);
  call.pushChange({ entity: 'logged_time', id: before.logged_time_id, before });
  // The filter makes a separate array, so taking rows out of company.timers during the loop skips
  // none.
  for (const timer of company.timers.filter(({ external_meta }) => external_meta?.id === id)) {
    pushTimerEvent(call, {
      type: 'delete',
      payload: removeRow(company.timers, '_id', timer._id),
    });
  }
};

/**
 * A single request and a list of them both become a list. Without a body the list is empty and
 * nothing is saved.
 */
const requestsOf = ({ body }: SignedInCall): EntryRequest[] =>
  [body ?? []].flat() as EntryRequest[];

/** Whether an entry is of the days and the person that the query asks for. */
export const isListed = (query: URLSearchParams) => {
  // The query's days are read once here, and the returned test is then run on each row. Both end
  // days are included.
  const { first, last } = askedDays(query);
  return ({ date, people_id }: Partial<RawLoggedTime> & { date: string }) =>
    date >= first && date <= last && isAsked(query, 'people_id', people_id);
};

const list = ({ company, query }: SignedInCall) => company.loggedTimes.filter(isListed(query));

const summary = (call: SignedInCall) => {
  const minutes = new Map<string, number>();
  // Each entry is converted to minutes before adding, and only a day's total is converted back.
  // Days come in the order in which they first turn up among the entries, and a day without
  // entries is absent.
  for (const { date, hours } of list(call)) {
    minutes.set(date, (minutes.get(date) ?? 0) + minutesOf(hours));
  }
  return [...minutes].map(([date, sum]) => ({ date, hours: hoursOf(sum) }));
};

export const loggedTimeRoutes: SignedInRoute[] = [
  { method: 'GET', path: PATH, answer: list },
  { method: 'GET', path: `${PATH}/summary`, answer: summary },
  {
    method: 'POST',
    path: PATH,
    answer: (call) => requestsOf(call).map((request) => save(call, request)),
  },
  {
    method: 'POST',
    path: `${PATH}/delete`,
    answer: (call) => {
      // The body is one id or a list of ids, and without a body nothing is deleted.
      for (const id of [call.body ?? []].flat()) remove(call, id);
      return undefined;
    },
  },
  {
    method: 'PUT',
    path: `${PATH}/:id`,
    // The entry is looked up again for each request, so a second one in the list builds on what
    // the first has saved.
    answer: (call) =>
      requestsOf(call).map((request) =>
        save(call, request, getRow(call.company.loggedTimes, 'logged_time_id', call.params.id)),
      ),
  },
  { method: 'DELETE', path: `${PATH}/:id`, answer: (call) => remove(call, call.params.id) },
];
