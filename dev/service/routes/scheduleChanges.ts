/*
 * Plans a new task or time off into days where its people may already have tasks. Both routes
 * first save the new record through create, then look for the tasks that share a person with it.
 * Insert pushes such tasks back, while replace takes the shared people off them or deletes them.
 * The answer lists what was saved, changed or deleted.
 */
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { RawTask } from '@/libs/types/task';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { putRow, removeRow } from '../company/rows';
import type { SignedInCall, SignedInRoute } from '../session';
import { V3 } from './recordRoutes';
import { saveTask } from './tasks';
import { readTimeoff } from './timeoffs';

type Saved = RawTask | RawTimeoff;

const create = (call: SignedInCall): { saved: Saved; response: ScheduleChangeResponse } => {
  // Any other kind is read as time off. No earlier row is passed in either case, so the record
  // gets a fresh id.
  if (call.params.kind === 'task') {
    const task = saveTask(Object(call.body), call);
    return { saved: task, response: { task: [task] } };
  }
  const timeoff = readTimeoff(Object(call.body), call);
  putRow(call.company.timeoffs, 'timeoff_id', timeoff);
  call.pushChange({ entity: 'timeoff', id: timeoff.timeoff_id, after: timeoff });
  return { saved: timeoff, response: { timeoff: [timeoff] } };
};

/**
 * Compares by reference, so `saved` has to be the very object held in company.tasks, or a new task
 * would count among the others.
 */
const othersOfItsPeople = ({ company }: SignedInCall, saved: Saved) =>
  company.tasks.filter(
    (task) => task !== saved && task.people_ids?.some((id) => saved.people_ids?.includes(id)),
  );

/** What began on these days or later moves on by their number. */
const insert = (call: SignedInCall): ScheduleChangeResponse => {
  const { saved, response } = create(call);
  // Both ends count: day 4 to day 6 gives 6 - 4 + 1 = 3, so a task that starts on day 5 goes to
  // day 8.
  const days = toEpochDay(saved.end_date) - toEpochDay(saved.start_date) + 1;
  const moved = (date: string) => toDateText(toEpochDay(date) + days);
  const tasks = othersOfItsPeople(call, saved)
    .filter(({ start_date }) => start_date >= saved.start_date)
    .map((task) => {
      const { start_date, end_date } = task;
      return saveTask({ start_date: moved(start_date), end_date: moved(end_date) }, call, task);
    });
  // After time off the response has no task list yet, hence the empty one.
  return { ...response, task: [...(response.task ?? []), ...tasks] };
};

/** Tasks that lie wholly within these days give way; one shared with others keeps those. */
const replace = (call: SignedInCall): ScheduleChangeResponse => {
  const { saved, response } = create(call);
  const changed: RawTask[] = [];
  const removed: { task_id: string | number }[] = [];
  for (const task of othersOfItsPeople(call, saved)) {
    if (task.start_date < saved.start_date || task.end_date > saved.end_date) continue;
    // With people 1 and 2 on the task and 1 on the new record, 2 keeps it; with nobody left the
    // task is deleted.
    const people_ids = task.people_ids?.filter((id) => !saved.people_ids?.includes(id));
    if (people_ids?.length) {
      changed.push(saveTask({ people_ids }, call, task));
    } else {
      removeRow(call.company.tasks, 'task_id', task.task_id);
      call.pushChange({ entity: 'task', id: task.task_id, before: task });
      removed.push({ task_id: task.task_id });
    }
  }
  return {
    ...response,
    task: [...(response.task ?? []), ...changed],
    ...(removed.length > 0 && { delete: { task: removed } }),
  };
};

export const scheduleChangeRoutes: SignedInRoute[] = [
  { method: 'POST', path: `${V3}/schedule/insert/:kind`, answer: insert },
  { method: 'POST', path: `${V3}/schedule/replace/:kind`, answer: replace },
];
