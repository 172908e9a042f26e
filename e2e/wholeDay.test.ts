/*
 * Plays one event after another, such as a renamed project or a stopped timer, against windows on
 * Sam's day, and checks that they all come to show the same. The situations are data: their steps
 * run before, as and after the change, and each step is given a stage with the callers, the
 * company and the work made for that situation. They are dealt out to shares that run side by
 * side. Within a share the same service and windows serve every situation in turn, so a situation
 * has to take back what would change the day for the next.
 */
import { afterAll, beforeAll, describe, test } from 'vitest';
import { ProjectStatus } from '@/libs/types/project';
import { PEOPLE } from '../dev/service/company/people';
import { startService } from '../dev/service/startService';
import { launchBrowser } from './openDesk';
import { SAMS_ID } from './wholeDay/makeWork';
import { serveWindowPage, signInOnce } from './wholeDay/openDay';
import { openShare, type Share, type Situation } from './wholeDay/openShare';
import { shuffle } from './wholeDay/shuffle';
import {
  hoursWithoutToday,
  lock,
  newEntry,
  newTask,
  passMinutes,
  plan,
  put,
  remove,
  removeTimeoff,
  set,
  setClocks,
  start,
  startByColleague,
  stop,
  TIMERS,
  unlock,
} from './wholeDay/steps';
import { getShownSums } from './wholeDay/sums';

/**
 * A call such as `put('projects', { active: 0 })` only makes the step; it runs when the share
 * plays the situation. Changes to the situation's own work mostly have no `back`, but a timer that
 * would go on running is stopped there. A change that leaves the day as it was needs `isUnseen`,
 * or the test fails.
 */
const SITUATIONS: Situation[] = [
  { name: 'project archived', change: put('projects', { active: 0 }) },
  {
    name: 'project archived under a running timer',
    before: start,
    change: put('projects', { active: 0 }),
    back: stop,
  },
  {
    name: 'archived project taken up again',
    before: put('projects', { active: 0 }),
    change: put('projects', { active: 1 }),
  },
  { name: 'project made a draft', change: put('projects', { status: ProjectStatus.Draft }) },
  {
    name: 'project made tentative',
    change: put('projects', { status: ProjectStatus.Tentative, tentative: 1 }),
  },
  { name: 'project renamed', change: put('projects', { name: 'Quite another name' }) },
  { name: 'project recoloured', change: put('projects', { color: 'd24023' }) },
  { name: 'project given to another client', change: put('projects', { client_id: 1 }) },
  {
    name: 'project left',
    // `makeWork` has put Sam in the project and in the phase, so he is taken out of both.
    change: async (stage) => {
      await put('projects', { project_team: { del: [SAMS_ID] } })(stage);
      await put('phases', { phase_team: { del: [SAMS_ID] } })(stage);
    },
  },
  { name: 'project deleted', change: remove('projects') },
  {
    name: 'project deleted under a running timer',
    before: start,
    change: remove('projects'),
    back: stop,
  },
  { name: 'project created with a task', change: plan },
  {
    name: 'project created, and its timer started elsewhere',
    // `plan` gives back the work it has made. The timer is started on a copy of the stage that
    // carries this work, with phase and task set to 0; the stage itself still holds the
    // situation's first work.
    change: async (stage) => {
      const { work } = await plan(stage);
      const own = { ...work, phase_id: 0, task_id: 0 };
      await start({ ...stage, work: own });
    },
    back: stop,
  },

  { name: 'phase archived', change: put('phases', { active: 0 }) },
  {
    name: 'phase archived under a running timer',
    before: start,
    change: put('phases', { active: 0 }),
    back: stop,
  },
  { name: 'phase renamed', change: put('phases', { name: 'Quite another phase' }) },
  { name: 'phase recoloured', change: put('phases', { color: 'd24023' }) },
  { name: 'phase made a draft', change: put('phases', { status: ProjectStatus.Draft }) },
  { name: 'phase deleted', change: remove('phases') },
  {
    name: 'phase created with a task',
    change: async (stage) => {
      const { olivia, work, today } = stage;
      // `Object` lets the id be read from an answer without a type. The phase has to be there
      // first, since the task below is posted with the id that the service gave it.
      const phase = Object(
        await olivia('POST', 'phases', {
          ...{ project_id: work.project_id, name: 'A new phase', people_ids: [SAMS_ID] },
          ...{ start_date: today, end_date: today, color: '067a6f' },
        }),
      );
      await olivia('POST', 'tasks', { ...newTask(stage), phase_id: phase.phase_id });
    },
  },

  { name: 'client renamed', change: put('clients', { name: 'Quite another client' }) },
  { name: 'client deleted', change: remove('clients') },

  { name: 'task made longer', change: put('tasks', { hours: 3 }) },
  { name: 'task renamed', change: put('tasks', { name: 'Quite another task' }) },
  { name: 'task given to somebody else', change: put('tasks', { people_ids: [1] }) },
  {
    name: 'task moved to tomorrow',
    // The dates are known only once there is a stage, so `put` is called inside the step.
    change: (stage) =>
      put('tasks', { start_date: stage.tomorrow, end_date: stage.tomorrow })(stage),
  },
  {
    name: 'task moved to today',
    // The work is made for today. It is moved away first, and the windows are compared in that
    // state before the change brings it back.
    before: (stage) =>
      put('tasks', { start_date: stage.tomorrow, end_date: stage.tomorrow })(stage),
    change: (stage) => put('tasks', { start_date: stage.today, end_date: stage.today })(stage),
  },
  { name: 'task deleted', change: remove('tasks') },
  {
    name: 'task deleted under a running timer',
    before: start,
    change: remove('tasks'),
    back: stop,
  },
  { name: 'task planned', change: (stage) => stage.olivia('POST', 'tasks', newTask(stage)) },
  { name: 'task name changed', change: put('task-meta', { task_name: 'Quite another name' }) },
  { name: 'task name deleted', change: remove('task-meta') },

  {
    name: 'time logged elsewhere',
    change: (stage) => stage.sam('POST', 'logged-time', [newEntry(stage)]),
  },
  {
    name: 'time logged on the task elsewhere',
    // The ids come after those of `newEntry` and win over them, which ties the time to the task
    // already on the day.
    change: (stage) =>
      stage.sam('POST', 'logged-time', [
        {
          ...newEntry(stage),
          ...{ task_id: stage.work.task_id, task_meta_id: stage.work.task_meta_id },
        },
      ]),
  },
  {
    name: 'logged time corrected elsewhere',
    // Corrects the half hour that `makeWork` has logged; for the first situation of a share its id
    // is `work5001`.
    change: ({ sam, work }) =>
      sam('PUT', `logged-time/${work.logged_time_id}`, { hours: 2, notes: 'As it was.' }),
  },
  {
    name: 'logged time moved to tomorrow',
    change: ({ sam, work, tomorrow }) =>
      sam('PUT', `logged-time/${work.logged_time_id}`, { date: tomorrow }),
  },
  {
    name: 'logged time deleted elsewhere',
    change: ({ sam, work }) => sam('DELETE', `logged-time/${work.logged_time_id}`),
  },

  { name: 'timer started elsewhere', change: start, back: stop },
  { name: 'timer stopped elsewhere', before: start, change: stop },
  { name: 'colleague times the task', isUnseen: true, change: startByColleague, back: stop },
  {
    name: 'running timer deleted elsewhere',
    before: start,
    // Takes the first active timer of the whole company. One left running by an earlier situation
    // could be deleted in its place, which is a reason for `stop` in their `back`.
    change: async ({ sam, company }) => {
      const timer = company.timers.find(({ active }) => active);
      await sam('DELETE', `${TIMERS}/${timer?._id}`);
    },
  },
  {
    name: 'timer started here',
    // The event is sent straight to the button, so the card needn't be in view and the pointer
    // stays where it is.
    change: async ({ page, work }) => {
      const card = page.getByRole('group', { name: work.names.task });
      const startButton = card.getByRole('button', { name: 'Start timer' });
      await startButton.first().dispatchEvent('click');
    },
    back: stop,
  },
  {
    name: 'timer stopped here',
    before: start,
    // Looks through all cards, not just that of this work, so there must be one "Stop timer" in
    // the page: Playwright refuses a locator with several matches.
    change: ({ page }) =>
      page.getByRole('group').getByRole('button', { name: 'Stop timer' }).dispatchEvent('click'),
  },

  {
    name: 'day off today',
    change: ({ olivia, today }) =>
      olivia('POST', 'holidays', { name: 'Harbour day', date: today, end_date: today }),
    // The holiday is found by its date, as the answer to the POST isn't kept. It concerns the
    // whole day and not just this situation's work, so it can't stay.
    back: async ({ olivia, company, today }) => {
      const holiday = company.holidays.find(({ date }) => date === today);
      await olivia('DELETE', `holidays/${holiday?.holiday_id}`);
    },
  },
  {
    name: 'time off today',
    change: ({ olivia, today }) =>
      olivia('POST', 'timeoffs', {
        ...{ timeoff_type_id: 1, people_ids: [SAMS_ID], start_date: today, end_date: today },
        full_day: 1,
      }),
    back: removeTimeoff,
  },
  ...[
    { name: 'renamed', change: { method: 'PUT', body: { timeoff_type_name: 'Shore leave' } } },
    { name: 'deleted', change: { method: 'DELETE', body: undefined } },
  ].map(
    ({ name, change }): Situation => ({
      name: `type of today’s time off ${name}`,
      // The type borrows id and name from the situation's project, so that the renamed and the
      // deleted type are two different ones. It is pushed straight into the company, past the
      // service; the PUT, which names no field, is the first call about it, and only then is time
      // off taken with it.
      before: async ({ olivia, company, today, work }) => {
        const type = { timeoff_type_id: work.project_id, timeoff_type_name: work.names.project };
        company.timeoffTypes.push({ ...type, color: '34c754', active: true });
        await olivia('PUT', `timeoff-types/${type.timeoff_type_id}`, {});
        await olivia('POST', 'timeoffs', {
          ...{ ...type, people_ids: [SAMS_ID], start_date: today, end_date: today },
          full_day: 1,
        });
      },
      // The project's id again, under which `before` has put the type.
      change: ({ olivia, work }) =>
        olivia(change.method, `timeoff-types/${work.project_id}`, change.body),
      back: removeTimeoff,
    }),
  ),
  {
    name: 'Sam’s work days changed, today is off',
    isUnseen: true,
    change: ({ olivia }) =>
      olivia('PUT', `people/${SAMS_ID}`, { work_days_hours: hoursWithoutToday() }),
    // All seven days get their hours, so today is a work day whatever weekday the test runs on.
    back: ({ olivia }) =>
      olivia('PUT', `people/${SAMS_ID}`, { work_days_hours: [8, 8, 8, 8, 8, 8, 8] }),
  },
  {
    name: 'Sam’s own record deleted',
    isEmpty: true,
    // The one situation marked `isEmpty`: the sums are compared with `NOTHING`, not with what the
    // service has logged.
    change: async ({ olivia, page, work }) => {
      // The drawer tells of it from now on.
      await page.getByRole('group', { name: work.names.task }).first().dispatchEvent('click');
      await olivia('DELETE', `people/${SAMS_ID}`);
    },
    // The record comes from `PEOPLE`, since the company's list has lost it. It is pushed before
    // the PUT, so that the call finds somebody under this id.
    back: async ({ olivia, company }) => {
      const sam = PEOPLE.find(({ people_id }) => people_id === SAMS_ID);
      if (sam) company.people.push(sam);
      await olivia('PUT', `people/${SAMS_ID}`, {});
    },
  },

  {
    name: 'today locked',
    change: (stage) => lock(stage, stage.today),
    back: unlock,
  },
  {
    name: 'today locked under a running timer',
    before: start,
    change: (stage) => lock(stage, stage.today),
    // The lock goes first, so that the timer is stopped on an open day.
    back: async (stage) => {
      await unlock(stage);
      await stop(stage);
    },
  },
  {
    name: 'locks switched off',
    before: (stage) => lock(stage, stage.today),
    // The change itself ends what `before` began, so there is nothing to take back.
    change: ({ olivia }) => olivia('POST', '/log-time-lock', { active: 0 }),
  },

  {
    name: 'days off hidden, and today is one',
    change: set({ hide_non_wk_days: 1, work_days_hours: hoursWithoutToday() }),
    back: set({ hide_non_wk_days: 0, work_days_hours: [0, 8, 8, 8, 8, 8, 0] }),
  },
  {
    name: 'days off hidden under a running timer',
    before: start,
    change: set({ hide_non_wk_days: 1, work_days_hours: hoursWithoutToday() }),
    // Today becomes a work day again before the timer on it is stopped.
    back: async (stage) => {
      await set({ hide_non_wk_days: 0, work_days_hours: [0, 8, 8, 8, 8, 8, 0] })(stage);
      await stop(stage);
    },
  },
  {
    name: 'week begins on Sunday',
    change: set({ start_work_week: 0 }),
    back: set({ start_work_week: 1 }),
  },
  {
    name: 'time tracking switched off',
    change: set({ time_tracking: 0 }),
    back: set({ time_tracking: 1 }),
  },
];

/** They leave the windows' clocks wrong: each is the last of its share. */
const LAST_SITUATIONS: Situation[] = [
  { name: 'midnight', isTomorrow: true, before: setClocks, change: passMinutes(11) },
  {
    name: 'lock that begins as time passes',
    // The second entry falls due at 23:53, and five minutes must carry the clocks past it, while
    // the eleven of 'midnight' must reach the next day. `setClocks` serves both, so it has to
    // leave them between 23:49 and 23:53.
    before: async (stage) => {
      const { olivia, today } = stage;
      const calendar = [
        { triggerDate: '2020-01-01T00:00:00', endDate: '2020-01-01' },
        { triggerDate: `${today}T23:53:00`, endDate: today },
      ];
      await olivia('POST', '/log-time-lock', { active: 1, calendar });
      await setClocks(stage);
    },
    change: passMinutes(5),
  },
  {
    name: 'task planned while the machine sleeps',
    isAsleep: true,
    before: setClocks,
    // The task comes before the minutes: the window that missed it isn't told that its connection
    // is dead, and has only the passing time to find out by.
    change: async (stage) => {
      await stage.olivia('POST', 'tasks', newTask(stage));
      await passMinutes(5)(stage);
    },
  },
];

/** Any number plays the situations in an order of its own. */
const { DAY_SEED } = process.env;
/**
 * The last situations are added after the shuffle and keep their place under any seed. Without a
 * seed the order is the written one.
 */
const situations = [
  ...(DAY_SEED ? shuffle(SITUATIONS, Number(DAY_SEED)) : SITUATIONS),
  ...LAST_SITUATIONS,
];
/** Side by side, each with a service and windows of its own. */
const SHARES = Number(process.env.DAY_SHARES ?? 4);
/**
 * Dealt in turn: of four shares the first gets the situations 0, 4, 8 and so on. The three last
 * ones thus fall to three different shares and end each of them. This needs at least as many
 * shares as there are last situations; with two, the first and third would meet in one.
 */
const shares = Array.from({ length: SHARES }, (_, share) =>
  situations.filter((_, index) => index % SHARES === share),
);

/**
 * In the order of `shares`, which `Promise.all` keeps, so one index finds both a share's
 * situations and its windows.
 */
let opened: Share[] = [];

beforeAll(async () => {
  // This service and browser serve the signing in alone and are closed before the shares open. The
  // address and the signed-in state outlive them, and every window starts from these.
  const service = await startService();
  const browser = await launchBrowser(service);
  const address = await serveWindowPage();
  const signedIn = await signInOnce(browser, address);
  await browser.close();
  await service.close();
  opened = await Promise.all(shares.map((share) => openShare(address, signedIn, share)));
});
afterAll(() => Promise.all(opened.map((share) => share.close())));

// The tests are registered before `beforeAll` has run, so the windows are looked up inside the
// test and not here.
for (const [index, share] of shares.entries()) {
  const name = `the day is the same live, after a gap and after a restart: ${index + 1}`;
  // The shares overlap, but inside each the order must hold: the situations that leave the clocks
  // wrong have to stay last.
  describe.concurrent(name, { shuffle: false }, () => {
    test.sequential.for(share)('$name', async (situation, { expect }) => {
      const played = await opened[index]?.play(situation);
      if (!played) throw new Error('No windows are open');
      // Soft checks, so that one play reports on all three.
      expect.soft(played.differences).toEqual([]);
      // Both days are from the window that was opened anew. An unmarked change must show, so one
      // that did nothing at all fails here.
      const isAsBefore = JSON.stringify(played.shown) === JSON.stringify(played.earlier);
      expect.soft(isAsBefore, 'the day is as it was before').toBe(Boolean(situation.isUnseen));
      // Three windows could agree on the same wrong day; the service's own sums would tell.
      expect.soft(getShownSums(played.shown), 'what the service has').toEqual(played.sums);
    });
  });
}
