/*
 * Lists, saves, splits and links tasks. Saves run through readTask, which merges the request over
 * the stored row, checks it and fills in what is missing; saveTask then stores the result and
 * pushes the change. Reading has effects of its own: it can create a task name and add people to a
 * team. The rule that a linked task may not start before its parent is applied by the record
 * routes and by saveChain, not by saveTask.
 */
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import { RepeatState } from '@/libs/types/repeatState';
import type { RawTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { findRow, getRow, isWithin, putRow, timestamp } from '../company/rows';
import { invalid, notFound, Refusal } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { leanRow } from './leanRows';
import { getOwner } from './owner';
import { recordRoutes, V3 } from './recordRoutes';
import { taskNameOf } from './taskNames';
import { joinTeam } from './team';

const readTask = (request: Partial<RawTask>, call: SignedInCall, before?: RawTask): RawTask => {
  const fields = { ...before, ...request };
  // A task sent without an end date lasts one day.
  const { start_date, end_date = start_date } = fields;
  const { project_id } = getOwner(call, fields.project_id, 'A task');
  if (!start_date || !end_date) throw invalid('start_date', 'A task needs its dates');
  if (!fields.people_ids?.length) throw invalid('people_ids', 'A task needs people');

  // A name sent without an id must set the stored id aside, or taskNameOf would return the old
  // record. A task that points to "Design" and gets the name "Review" thus finds or creates
  // "Review".
  const isRenamed = request.name !== undefined && !request.task_meta_id;
  const taskName = taskNameOf(call, {
    task_meta_id: isRenamed ? null : fields.task_meta_id,
    task_name: fields.name,
    project_id,
    phase_id: Number(fields.phase_id ?? 0),
  });
  const phase_id = Number(fields.phase_id ?? 0);
  // Runs after the checks on dates and people, so a task refused by them changes no team.
  joinTeam(call.company, { project_id, phase_id }, fields.people_ids);
  const now = timestamp();
  // Order matters: created and created_by come before the fields, so an update keeps the stored
  // ones, while modified and task_id come after and can't be set by the request.
  return {
    created: now,
    created_by: call.account.account_id,
    ...fields,
    start_date,
    end_date,
    project_id,
    phase_id,
    hours: Number(fields.hours ?? 0),
    status: fields.status ?? TaskStatusEnum.Scheduled,
    repeat_state: fields.repeat_state ?? RepeatState.None,
    integration_status: fields.integration_status ?? 0,
    task_id: before?.task_id ?? call.newId(),
    task_meta_id: taskName.task_meta_id,
    name: taskName.task_name,
    billable: fields.billable ?? taskName.billable,
    modified: now,
    modified_by: call.account.account_id,
  };
};

/** A linked task can't begin before the one that it waits for. */
const refuseEarlyStart = ({ company }: SignedInCall, task: RawTask) => {
  const parent = findRow(company.tasks, 'task_id', task.parent_task_id);
  // Starting on the same day as the parent is allowed. The dates are compared as text.
  if (parent && task.start_date < parent.start_date) {
    const message = 'A linked task cannot start before its parent';
    throw new Refusal(422, [{ 'start_date, parent_task_id': message }]);
  }
};

export const saveTask = (request: Partial<RawTask>, call: SignedInCall, before?: RawTask) => {
  const after = putRow(call.company.tasks, 'task_id', readTask(request, call, before));
  call.pushChange({ entity: 'task', id: after.task_id, before, after });
  return after;
};

const list = ({ company, query }: SignedInCall) => {
  const isShown = isWithin(query);
  return company.tasks
    .filter((task) => isShown(task, task.repeat_end_date))
    .map((task) => leanRow(task));
};

/** One occurrence of a repeating task gets another status: the rest becomes tasks of its own. */
const changeStatus = (call: SignedInCall) => {
  const task = getRow(call.company.tasks, 'task_id', call.params.id);
  const { update, create = [] }: { update?: Partial<RawTask>; create?: Partial<RawTask>[] } =
    Object(call.body);
  // Without these three, each copy gets its own id and is stamped with the present time and
  // account.
  const { task_id, created, created_by, ...copied } = task;
  return [
    ...(update ? [saveTask(update, call, task)] : []),
    ...create.map((part) => saveTask({ ...copied, ...part }, call)),
  ];
};

/**
 * Ids are compared as text because the one in the path is text.
 */
const chainOf = ({ company, params }: SignedInCall) =>
  company.tasks.filter(({ root_task_id }) => `${root_task_id}` === params.id);

const saveChain = (call: SignedInCall) => {
  const { tasks } = call.company;
  // A body that isn't a list counts as no edits and is answered with an empty list.
  const requests: Partial<RawTask>[] = Array.isArray(call.body) ? call.body : [];
  const edits = requests.map((request) => {
    const before = getRow(tasks, 'task_id', request.task_id);
    return { request, before, after: { ...before, ...request } };
  });
  // All of them move or none.
  const company = { ...call.company, tasks: [...edits.map(({ after }) => after), ...tasks] };
  // Checks every edit before any is saved, against a list with the edited rows in front. If a
  // parent moves from day 5 to day 3 and its child from day 6 to day 4, the child has to be held
  // against day 3; the stored day 5 would refuse it.
  for (const { after } of edits) refuseEarlyStart({ ...call, company }, after);
  return edits.map(({ request, before }) => saveTask(request, call, before));
};

const split = (call: SignedInCall) => {
  const task = getRow(call.company.tasks, 'task_id', call.params.id);
  const { date } = Object(call.body);
  // Written as a negation so that a missing date is refused too, since comparing with undefined
  // gives false.
  if (!(date > task.start_date && date <= task.end_date)) {
    throw invalid('date', 'A task is split after its first day');
  }
  // The rest is copied from the row as it was, so the second part keeps the original end. Days 4
  // to 8 split at 6 give 4 to 5 and 6 to 8.
  const { task_id, ...rest } = task;
  return {
    task: [
      saveTask({ end_date: toDateText(toEpochDay(date) - 1) }, call, task),
      saveTask({ ...rest, start_date: date }, call),
    ],
  };
};

export const taskRoutes: SignedInRoute[] = [
  { method: 'GET', path: `${V3}/tasks/all`, answer: list },
  { method: 'POST', path: `${V3}/tasks/:id/status`, answer: changeStatus },
  ...recordRoutes({
    path: 'tasks',
    id: 'task_id',
    entity: 'task',
    rows: ({ tasks }) => tasks,
    save: (request, call, before) => {
      // Calls readTask and not saveTask, so the parent check still comes before the row is handed
      // back for storing.
      const task = readTask(request, call, before);
      refuseEarlyStart(call, task);
      return task;
    },
    // What was logged on a task stays when the task goes.
    removed: ({ task_id }, { company }) => {
      // The entries stay in the list and lose just their link to the task.
      company.loggedTimes = company.loggedTimes.map((entry) =>
        `${entry.task_id}` === `${task_id}` ? { ...entry, task_id: null } : entry,
      );
    },
  }),
  {
    method: 'GET',
    path: `${V3}/linked-tasks/:id`,
    // An empty chain is answered as not found, not as an empty list.
    answer: (call) => {
      const tasks = chainOf(call);
      if (tasks.length === 0) throw notFound();
      return { tasks, timeoffs: [] };
    },
  },
  { method: 'PUT', path: `${V3}/linked-tasks/:id`, answer: saveChain },
  { method: 'POST', path: `${V3}/linked-tasks`, answer: saveChain },
  { method: 'PUT', path: `${V3}/split/task/:id`, answer: split },
];
