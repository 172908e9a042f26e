/*
 * Measures how long the search context takes for a large made-up store, and how much of that a
 * small change costs. The records are built once as `base`; each round then swaps in fresh maps,
 * so that memoized selectors have to work again. `run` times the basic lists, then the parts one
 * by one, then the assembled context, and prints the figures. Nothing is asserted, so the result
 * is for reading.
 */
import { test } from 'vitest';
import { createTestStore } from '../../store/testing/createTestStore';
import type { ReduxState } from '../../store/reduxState';
import { getRecords, withRecords } from '../../lib/recordMap';
import { getTasksList } from '../../selectors/tasks/getTasksList';
import { getLoggedTimesListRaw } from '../../selectors/loggedTimes';
import { contextPreparations, getDerivedContext } from './getDerivedContext';

/**
 * A whole number from 0 to n - 1. It has no seed, so the data differ between runs.
 */
const rnd = (n: number) => Math.floor(Math.random() * n);
/**
 * The round trip through JSON yields plain separate records and drops `undefined` fields, such as
 * the `account_id` of people from 500 on.
 */
const byId = (rows: any[], key: string) => JSON.parse(JSON.stringify(Object.fromEntries(rows.map((r) => [r[key], r]))));
const range = (n: number, f: (i: number) => any) => Array.from({ length: n }, (_, i) => f(i));

/**
 * Copies one record without altering its contents, so the map and that record are new by reference
 * while the rest can be reused. The map needs at least six entries, as the sixth key is taken.
 */
const touch = (map: any) => { const id = Object.keys(map)[5] as string; getRecords(map); return withRecords(map, { [id]: { ...map[id] } }); };

test('bench', () => {
  const s = createTestStore().getState();
  // Ids lie 13 apart: 17000000, 17000013 and so on. Drawing the index with `rnd(5000)` therefore
  // always hits an existing person.
  const P = (i: number) => 17000000 + i * 13;
  const people = byId(range(5000, (i) => ({ people_id: P(i), name: `Person Näme ${i}`, job_title: `Job ${i % 100}`, active: true, tags: [{ name: `tag${i % 50}`, type: 2 }], department_id: 1 + (i % 40), account_id: i < 500 ? 100 + i : undefined })), 'people_id');
  const accounts = byId(range(500, (i) => ({ account_id: 100 + i, name: `Acc ${i}`, account_type: 7, management_group: { people: [P(rnd(5000))], departments: [1 + (i % 40)] } })), 'account_id');
  const projects = byId(range(3000, (i) => ({ project_id: 9000000 + i * 7, project_name: `Project ${i}`, client_id: 1 + (i % 300), people_ids: range(10, () => P(rnd(5000))), active: true, project_manager: 100 + (i % 500), tags: [`pt${i % 60}`], status: 2 })), 'project_id');
  // 20,000 phases share 4,000 names, so five fall into each group. The factor 7 matches the
  // spacing of the project ids, so that each phase finds its project.
  const phases = byId(range(20000, (i) => ({ phase_id: 500000 + i * 3, phase_name: `Phase ${i % 4000}`, project_id: 9000000 + rnd(3000) * 7, people_ids: range(3, () => P(rnd(5000))) })), 'phase_id');
  const tasks = byId(range(50000, (i) => ({ task_id: String(30000000 + i * 2), name: `Task name ${rnd(5000)}`, people_ids: [P(rnd(5000))], project_id: 9000000 + rnd(3000) * 7, phase_id: 0, billable: 1, status: rnd(4), data_type: 'full' })), 'task_id');
  const loggedTimes = byId(range(50000, (i) => ({ logged_time_id: `lt${i}`, task_name: `Task name ${rnd(5000)}`, people_id: P(rnd(5000)), project_id: 9000000 + rnd(3000) * 7, hours: 2, data_type: 'full' })), 'logged_time_id');
  const clients = byId(range(300, (i) => ({ client_id: i + 1, client_name: `Client ${i}` })), 'client_id');
  const departments = byId(range(40, (i) => ({ id: i + 1, name: `Dept ${i}` })), 'id');
  const timeoffs = byId(range(10000, (i) => ({ timeoff_id: i + 1, timeoff_type_id: 1, people_ids: [P(rnd(5000))], data_type: 'full' })), 'timeoff_id');
  const base: ReduxState = { ...s, people: { ...s.people, people }, accounts: { ...s.accounts, accounts }, projects: { ...s.projects, projects }, phases: { ...s.phases, phases }, tasks: { ...s.tasks, tasks }, loggedTimes: { ...s.loggedTimes, loggedTimes }, clients: { ...s.clients, clients }, departments: { ...s.departments, departments }, timeoffs: { ...s.timeoffs, timeoffs } };
  // These names label the timings by index, so the parts must stand in the same order in both
  // lists.
  const names = Object.keys(getDerivedContext({ type: 'search/DERIVE_CONTEXT', fullState: s }));
  const run = (label: string, state: ReduxState) => {
    // Read first, to be timed apart from the parts that use them.
    const t0 = performance.now(); getTasksList(state); const t1 = performance.now(); getLoggedTimesListRaw(state); const t2 = performance.now();
    // What several parts share and memoize is charged to the first of them.
    const each = contextPreparations.map((prepare, i) => { const t = performance.now(); prepare(state); return [names[i], performance.now() - t] as const; });
    const t = performance.now();
    getDerivedContext({ type: 'search/DERIVE_CONTEXT', fullState: state });
    const rest = performance.now() - t;
    // Parts of 1 ms or less are left out of the details but are in the total.
    console.log(label, 'lists', (t1 - t0).toFixed(1), (t2 - t1).toFixed(1), 'total', each.reduce((a, [, b]) => a + b, 0).toFixed(1), 'rest', rest.toFixed(2), each.filter(([, b]) => b > 1).map(([a, b]) => `${a} ${b.toFixed(1)}`).join(', '));
  };
  // Clients, accounts and departments stay the same here, so parts made of these alone cost
  // something in the first round only.
  for (let i = 0; i < 4; i++) run('all', { ...base, people: { ...base.people, people: { ...people } }, projects: { ...base.projects, projects: touch(projects) }, phases: { ...base.phases, phases: touch(phases) }, tasks: { ...base.tasks, tasks: touch(tasks) }, loggedTimes: { ...base.loggedTimes, loggedTimes: touch(loggedTimes) }, timeoffs: { ...base.timeoffs, timeoffs: touch(timeoffs) } });
  // The first round also pays for the other maps, since `base` holds originals that the rounds
  // above replaced. From the second on, the figures show the task change alone.
  for (let i = 0; i < 4; i++) run('task change', { ...base, tasks: { ...base.tasks, tasks: touch(tasks) } });
  // Likewise, the original `tasks` are first read here, so the first round includes them.
  for (let i = 0; i < 4; i++) run('logged change', { ...base, loggedTimes: { ...base.loggedTimes, loggedTimes: touch(loggedTimes) } });
}, 60000);
