/*
 * Clears out the rows that point to a removed project, phase or task meta, together with the
 * timers linked to removed time entries. The lists are all updated before the first timer event
 * goes out.
 */
import type { SignedInCall } from '../session';
import { pushTimerEvent } from './timerEvents';

type Key = 'project_id' | 'phase_id' | 'task_meta_id';

/** Removes what belongs to a record that is gone, and the timers of what was logged on it. */
export const removeDependents = (call: SignedInCall, key: Key, id: number) => {
  const { company } = call;
  // A row without the key gives NaN, which equals no id, so it stays.
  const isLeft = (row: { [field in Key]?: unknown }) => Number(row[key]) !== id;

  // Collected before the filtering below, because afterwards nothing tells which entries went and
  // which timers hung on them.
  const gone = new Set(
    company.loggedTimes.filter((row) => !isLeft(row)).map((row) => row.logged_time_id),
  );
  const timers = company.timers.filter(({ external_meta }) => gone.has(external_meta?.id ?? ''));

  company.loggedTimes = company.loggedTimes.filter(isLeft);
  company.tasks = company.tasks.filter(isLeft);
  company.milestones = company.milestones.filter(isLeft);
  company.taskMetas = company.taskMetas.filter(isLeft);
  company.phases = company.phases.filter(isLeft);
  company.timers = company.timers.filter((timer) => !timers.includes(timer));

  for (const payload of timers) {
    pushTimerEvent(call, { type: 'delete-by-association', payload });
  }
};
