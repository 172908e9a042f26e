import { SAMS_ID } from './makeWork';
import type { Stage, Step } from './stage';

export const TIMERS = '/svc/timer-api/timer';

/** On the task, on another machine. */
const startBy =
  (who: 'sam' | 'olivia', people_id: number): Step =>
  ({ [who]: call, work: { project_id, phase_id, task_id, names }, today: date }) =>
    call('POST', `${TIMERS}/start`, {
      ...{ people_id, project_id, phase_id, task_id, task_name: names.task, date },
      timezone: 'UTC',
    });

export const start = startBy('sam', SAMS_ID);
export const startByColleague = startBy('olivia', 1);

export const stop: Step = async ({ sam, company }) => {
  for (const { _id, active } of company.timers) {
    if (active) await sam('POST', `${TIMERS}/stop/${_id}`);
  }
};

/** By somebody else, to the record of this kind that belongs to the situation. */
export const put =
  (kind: 'projects' | 'phases' | 'clients' | 'tasks' | 'task-meta', fields: object): Step =>
  ({ olivia, work }) =>
    olivia('PUT', `${kind}/${work.project_id}`, fields);

export const remove =
  (kind: 'projects' | 'phases' | 'clients' | 'tasks' | 'task-meta'): Step =>
  ({ olivia, work }) =>
    olivia('DELETE', `${kind}/${work.project_id}`);

export const set =
  (fields: object): Step =>
  ({ olivia }) =>
    olivia('PUT', '/admin-api/companyprefs', fields);

/** The working hours of a week, Sunday first, with a single work day that isn't today. */
export const hoursWithoutToday = () => {
  const workDay = new Date().getDay() === 3 ? 4 : 3;
  return [0, 0, 0, 0, 0, 0, 0].with(workDay, 8);
};

export const newTask = ({ work: { project_id, phase_id, names }, today }: Stage) => ({
  ...{ project_id, phase_id, name: `${names.task}, the second`, people_ids: [SAMS_ID] },
  ...{ start_date: today, end_date: today, hours: 2 },
});

export const newEntry = ({ work: { project_id, phase_id, names }, today }: Stage) => ({
  ...{ project_id, phase_id, task_name: `${names.task}, the second`, people_id: SAMS_ID },
  ...{ date: today, hours: 1 },
});

/** A project with work for Sam, as somebody plans it in the web app. */
export const plan = async (stage: Stage) => {
  const { olivia, work } = stage;
  const name = `${work.names.project}, the second`;
  const project = Object(await olivia('POST', 'projects', { name }));
  const { project_id } = project;
  await olivia('POST', 'tasks', { ...newTask(stage), project_id, phase_id: 0 });
  return { ...stage, work: { ...work, project_id } };
};

/** Up to and with this day. */
export const lock = ({ olivia }: Stage, endDate: string) =>
  olivia('POST', '/log-time-lock', {
    active: 1,
    calendar: [{ triggerDate: '2020-01-01T00:00:00', endDate }],
  });

export const unlock: Step = (stage) => lock(stage, '2020-01-01');

export const removeTimeoff: Step = async ({ olivia, company, today }) => {
  const timeoff = company.timeoffs.findLast(({ start_date }) => start_date === today);
  if (timeoff) await olivia('DELETE', `timeoffs/${timeoff.timeoff_id}`);
};

const MINUTE = 60_000;

/** The evening of today, on every window's clock. */
export const setClocks: Step = ({ windows, today }) => {
  const time = new Date(`${today}T23:50:00`);
  return Promise.all(windows.map((page) => page.clock.install({ time })));
};

/** At once, as for a machine that sleeps. */
export const passMinutes =
  (minutes: number): Step =>
  ({ windows }) =>
    Promise.all(windows.map((page) => page.clock.fastForward(minutes * MINUTE)));
