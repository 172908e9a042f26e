import { expect, test } from 'vitest';
import type { LiveNotification } from '@/libs/types/liveUpdate';
import type { RawTask } from '@/libs/types/task';
import type { TimerAppState } from '@/page/state/timerAppState';
import { changeOf, createCompanyPage } from './testing/companyPage';

const DAYS = { start_date: '2024-03-13', end_date: '2024-03-14' };
const TASK = { task_id: 5001, project_id: 1, people_ids: [4], ...DAYS } as RawTask;
const TIMEOFF = { timeoff_id: 601, timeoff_type_id: 1, people_ids: [4], ...DAYS };

const gone = (ids: readonly (number | string)[]) =>
  Object.fromEntries(ids.map((id) => [id, undefined]));

type Outcome = [
  what: string,
  update: LiveNotification,
  pick: (state: TimerAppState) => object,
  /** By id; a record that is gone is undefined. */
  expected: object,
];

const taskRows: Outcome[] = [
  [
    'an insert that names one task',
    { type: 'task', action: 'insert', af_item: changeOf('task', 'create', TASK) },
    ({ tasks }) => tasks.tasks,
    { 5001: { people_ids: [4] } },
  ],
  [
    'an insert with its result',
    {
      type: 'timeoff',
      action: 'insert',
      af_item: changeOf('timeoff', 'create', TIMEOFF),
      result: { timeoff: [TIMEOFF], task: [{ ...TASK, task_id: 1001 }] },
    },
    ({ tasks, timeoffs }) => ({ ...tasks.tasks, ...timeoffs.timeoffs }),
    { 601: { people_ids: [4] }, 1001: DAYS },
  ],
  [
    'a replace that deletes one task',
    { type: 'task', action: 'replace', af_item: changeOf('task', 'delete', { task_id: 1003 }) },
    ({ tasks }) => tasks.tasks,
    gone([1003]),
  ],
  [
    'a replace that names one of its tasks',
    {
      type: 'task',
      action: 'replace',
      af_item: changeOf('task', 'update', { ...TASK, task_id: 1001 }),
      result: { task: [TASK], delete: { task: [{ task_id: 1003 }] } },
    },
    ({ tasks }) => tasks.tasks,
    { 1001: DAYS, 5001: DAYS, ...gone([1003]) },
  ],
  [
    'a replace with its result alone',
    { type: 'task', action: 'replace', result: { timeoff: [TIMEOFF] } },
    ({ timeoffs }) => timeoffs.timeoffs,
    { 601: { people_ids: [4] } },
  ],
  [
    'tasks from a calendar',
    { type: 'task', action: 'batch_upsert', item: { tasks: [{ ...TASK, name: 'Call' }] } },
    ({ tasks }) => tasks.tasks,
    { 5001: { name: 'Call' } },
  ],
  [
    'merged task names',
    {
      type: 'task_meta',
      action: 'merge',
      ids: [102],
      item: {
        task_meta_id: 101,
        task_name: 'Interviews',
        project_id: 1,
        phase_id: 0,
        billable: 1,
        count_tasks: 0,
        count_logged_time: 0,
      },
    },
    ({ tasks }) => tasks.tasks,
    { 1001: { task_meta_id: 101, name: 'Interviews' } },
  ],
];

const bulk = (item_type: string, item_ids: number[], fields?: object) =>
  changeOf(item_type, 'bulk_update', { fields }, { item_ids });

const manyRows: Outcome[] = [
  [
    'one change of many people, some of them unknown here',
    {
      type: 'people',
      action: 'bulk_update',
      af_item: bulk('people', [3, 4, 999], { job_title: 'Lead' }),
    },
    ({ people }) => people.people,
    { 3: { job_title: 'Lead' }, 4: { job_title: 'Lead' }, ...gone([999]) },
  ],
  [
    'people who were deleted',
    { type: 'people', action: 'bulk_delete', af_item: bulk('people', [3, 4]) },
    ({ people }) => people.people,
    gone([3, 4]),
  ],
  [
    'one imported person',
    {
      type: 'people',
      action: 'import',
      af_item: changeOf('people', 'import', { people_id: 77, first_name: 'Lea' }),
    },
    ({ people }) => people.people,
    { 77: { name: 'Lea', tags: [] } },
  ],
  [
    'one change of many projects',
    {
      type: 'project',
      action: 'bulk_update',
      af_item: bulk('project', [1, 2], { color: '000000' }),
    },
    ({ projects }) => projects.projects,
    { 1: { color: '000000' }, 2: { color: '000000' } },
  ],
  [
    'projects that were deleted',
    { type: 'project', action: 'bulk_delete', af_item: bulk('project', [1]) },
    ({ projects, phases }) => ({ ...projects.projects, ...phases.phases }),
    gone([1, 11]),
  ],
  [
    'new dates of projects',
    { type: 'project_dates', projects: [{ project_id: 2, ...DAYS }] },
    ({ projects }) => projects.projects,
    { 2: DAYS },
  ],
  [
    'renamed departments',
    {
      type: 'department',
      action: 'bulk_update',
      result: [{ department_id: '1', department_name: 'Art' }],
    },
    ({ departments }) => departments.departments,
    { 1: { name: 'Art' } },
  ],
  [
    'renamed clients',
    { type: 'client', action: 'bulk_update', result: [{ client_id: 1, client_name: 'Elder' }] },
    ({ clients }) => clients.clients,
    { 1: { client_name: 'Elder' } },
  ],
  [
    'a phase that is called by a number',
    { type: 'phase', af_item: changeOf('phase', 'update', { phase_id: 11, phase_name: 2027 }) },
    ({ phases }) => phases.phases,
    { 11: { phase_name: '2027' } },
  ],
  [
    'moved milestones',
    {
      type: 'milestones',
      action: 'bulk_update',
      result: [
        { milestone_id: 9, name: '', milestone_name: 'End', project_id: 1, date: DAYS.end_date },
      ],
    },
    ({ milestones }) => milestones.milestones,
    { 9: { name: 'End' } },
  ],
  [
    'imported holidays',
    {
      type: 'holidays',
      action: 'import',
      holidays: { count: 1 },
      af_item: changeOf('holidays', 'import', [
        { holiday_id: '9', holiday_name: 'Easter', date: DAYS.end_date },
      ]),
    },
    ({ holidays }) => holidays.holidays,
    { 9: { holiday_id: 9, name: 'Easter' } },
  ],
  [
    'settings of the company',
    {
      type: 'company',
      af_item: changeOf('company', 'update', { company_prefs: '{"currency":"CHF"}' }),
    },
    ({ companyPrefs }) => companyPrefs,
    { currency: 'CHF' },
  ],
];

test.each([...taskRows, ...manyRows])('%s: all of it is here', (_what, update, pick, expected) => {
  const page = createCompanyPage();
  const getOutcome = () => {
    const records = Object(pick(page.getState()));
    return Object.fromEntries(Object.keys(expected).map((id) => [id, records[id]]));
  };
  expect(getOutcome()).not.toMatchObject(expected);
  page.notify(update);
  expect(getOutcome()).toMatchObject(expected);
});

const deleted = changeOf('task', 'delete', { task_id: 1003 });

test.each<[string, LiveNotification]>([
  [
    'a copy of people without fields',
    { type: 'people', action: 'bulk_clone', af_item: bulk('people', [4]) },
  ],
  ['an import of no holidays', { type: 'holidays', action: 'import', holidays: { count: 0 } }],
  ['work that goes on', { type: 'task', action: 'async_process', af_item: deleted }],
  ['a look at a view', { type: 'view', af_item: deleted }],
  ['an unknown kind', { type: 'moon', af_item: deleted }],
  [
    'an approval',
    { type: 'timeoff', action: 'approve', af_item: changeOf('timeoff', 'approve', TIMEOFF) },
  ],
])('%s changes no record', (_what, update) => {
  const page = createCompanyPage();
  const { activityData: _before, ...records } = page.getState();
  page.notify(update);
  for (const [slice, before] of Object.entries(records)) {
    expect(Reflect.get(page.getState(), slice)).toBe(before);
  }
});
