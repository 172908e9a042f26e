import { afterEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { ActivityData } from '@/libs/types/activityRecord';
import { formatItem } from '../formatItem/formatItem';
import { dicts, makeItem } from '../testing/makeItem';
import type { ActivityItem } from '../types';
import { parseHistory } from './parseHistory';

const USER = { budget_rights: true, timeoff_approvals: true };

const parse = (history: ActivityItem[], user = USER, options = {}) =>
  parseHistory(
    { item: { history: history.map((item) => formatItem({ item, dicts, user })) }, dicts },
    user,
    { currency: 'USD', ...options },
  );

const getPhrases = (...args: Parameters<typeof parse>) =>
  parse(...args).map((changes) => changes.map(({ prettyPhrase }) => prettyPhrase));

const update = (item_type: string, before_data: ActivityData, after_data: ActivityData) =>
  makeItem({ item_type, before_data, after_data });

afterEach(() => void vi.restoreAllMocks());

test.each<[type: string, before: ActivityData, after: ActivityData, phrases: string[]]>([
  ['task', { hours: 8 }, { hours: 6 }, ['Hrs/day from *8* to *6*']],
  ['task', { hours: 0 }, { hours: '8.0' }, ['Hrs/day added *8*']],
  [
    'task',
    { repeat_state: 0 },
    { repeat_state: 3 },
    ['Repeat State from *Non Repeat* to *Every 2 Weeks*'],
  ],
  ['task', { status: 1 }, { status: '3' }, ['Status from *Tentative* to *Completed*']],
  ['task', { status: null }, { status: 2 }, []],
  ['task', { TASK_ID: 1, taskId: 1, task_id: 1, tentative: 0 }, { task_id: 2 }, []],
  ['task', {}, { hours: 8 }, []],
  ['task', { root_task_id: null }, { root_task_id: 5 }, ['Added to task chain']],
  ['task', { parent_task_id: 5 }, { parent_task_id: null }, ['Removed parent task']],
  ['task', { root_task_id: 4 }, { root_task_id: 5 }, ['']],
  ['task', { people_ids: [1] }, { people_ids: [2] }, ['Assignee from *Ann* to *Bo*']],
  ['task', { people_ids: null }, { people_ids: [2] }, ['Assignee to *Bo*']],
  ['task', { people_ids: [1] }, { people_ids: [] }, ['Assignee removed *Ann*']],
  [
    'task',
    { people_ids: null },
    { people_ids: [1, 2, 3, 4, 5, 6, 7, 8] },
    ['Assignee to *Ann, Bo, Cy, Di, Ed, Flo, and 2 others*'],
  ],
  ['task', { people_ids: [3] }, { people_ids: [3, 1, 2] }, ['Assignee added:  *Ann, Bo*']],
  ['project', { people_ids: [1, 2] }, { people_ids: [2] }, ['Team Members removed:  *Ann*']],
  [
    'project',
    { project_name: 'Old' },
    { project_name: 'New' },
    ['Project Name from *Old* to *New*'],
  ],
  ['project', { color: 'ff0000' }, { color: '00ff00' }, ['Color from *#ff0000* to *#00ff00*']],
  ['project', { tags: 'a' }, { tags: 'a,b,c' }, ['Tags added *b, c*']],
  ['project', { tags: 'a,b' }, { tags: 'b' }, ['Tag removed *a*']],
  ['project', { client_id: 1 }, { client_id: null }, ['Client removed ']],
  ['project', { common: 1 }, { common: 0 }, ['All PMs have edit rights removed ']],
  ['project', { non_billable: 0 }, { non_billable: 1 }, ['Non-billable added ']],
  [
    'project',
    { status: 1, tentative: 1 },
    { status: 2, tentative: 0 },
    ['Status from *Tentative* to *Confirmed*'],
  ],
  [
    'project',
    { budget: 1000 },
    { budget: 1500, budget_type: '2' },
    ['Budget from *$1,000* to *$1,500*'],
  ],
  [
    'project',
    { budget_type: 1 },
    { budget_type: '3' },
    ['Budget Type from *Total hours* to *Hourly fee*'],
  ],
  [
    'project',
    { rate_type: 7 },
    { rate_type: 2 },
    ['Rate Type from *7* to *Same hourly rate for everyone*'],
  ],
  ['people', { avatar_file: 'a' }, { avatar_file: 'b' }, ['Avatar updated']],
  ['people', { access_rights: 3 }, { access_rights: 0 }, ['Access Rights removed ']],
  ['people', { access_rights: 0 }, { access_rights: 6 }, ['Access Rights added *Member*']],
  ['people', { department_id: 2 }, { department_id: 1 }, ['Department from *2* to *Design*']],
  [
    'people',
    { people_type_id: 1 },
    { people_type_id: 2 },
    ['People Type from *Employee* to *Contractor*'],
  ],
  [
    'people',
    { default_hourly_rate: null },
    { default_hourly_rate: 50 },
    ['Default Hourly Rate added *$50*'],
  ],
  [
    'company',
    { start_work_week: 0 },
    { start_work_week: 1 },
    ['Start Work Week from *Sunday* to *Monday*'],
  ],
  ['status', { status_type_id: 1 }, { status_type_id: 2 }, ['Status from *Remote* to *On site*']],
  [
    'task',
    { repeat_end: '0000-00-00' },
    { repeat_end: '2024-03-05' },
    ['Repeat End added *Mar 05 2024*'],
  ],
  [
    'holiday',
    { date: '2024-03-05' },
    { date: '2024-03-06' },
    ['Start Date from *Mar 05 2024* to *Mar 06 2024*'],
  ],
  ['user', { hide_non_wk_days: 0 }, { hide_non_wk_days: '1' }, ['Hide non-work days enabled ']],
])('a %s with %j, now %j, reads %j', (type, before, after, phrases) => {
  expect(getPhrases([update(type, before, after)]).flat()).toEqual(phrases);
});

test('only updates and bulk operations have a history', () => {
  const types = ['create', 'delete', 'archive', 'split'];
  const sides = { before_data: { name: 'a' }, after_data: { name: 'b' } };
  expect(getPhrases(types.map((activity_type) => makeItem({ activity_type, ...sides })))).toEqual(
    [],
  );
});

test('keeps money from those without the right to see it', () => {
  const project = { budget: 1, default_hourly_rate: 1, project_desc: 'a' };
  const after = { budget: 2, default_hourly_rate: 2, project_desc: 'b' };
  const phrases = getPhrases([update('project', project, after)], {
    ...USER,
    budget_rights: false,
  });
  expect(phrases).toEqual([['Notes from *a* to *b*']]);
});

test('an approval is told in the history of its time off, without what it changed on the way', () => {
  const approve = () => [
    update('timeoff', { status: 1, hours: 8, full_day: 0 }, { status: 2, hours: 4, full_day: 1 }),
  ];
  expect(parse(approve())).toMatchObject([
    [
      {
        prettyPhrase: 'Status from *Tentative* to *Approved*',
        displayActivity: 'approved',
        ignoreFromHistory: true,
      },
    ],
  ]);
  expect(parse(approve(), USER, { skipIgnoredHistoryItems: true })).toEqual([]);
  expect(getPhrases(approve(), { ...USER, timeoff_approvals: false })).toEqual([
    ['Status from *Tentative* to *Confirmed*'],
  ]);
});

test('a bulk operation names what it concerned once, after its changes', () => {
  const operation = {
    item_ids: [1, 2],
    dictionary: { project: { 1: 'Site', 2: 'App' }, people: { 1: 'Ann', 2: 'Bo' } },
  };
  const change = (fields: ActivityData, item_type = 'project') =>
    makeItem({
      ...operation,
      item_type,
      activity_type: 'bulk_update',
      after_data: { fields, [`${item_type}_ids`]: [1, 2] },
    });

  expect(
    getPhrases([change({ client_id: 1, status: 2 }), change({ client_id: null, active: 0 })]),
  ).toEqual([
    ['Status added *Confirmed*', 'Client added *Acme*'],
    ['Client removed ', 'Status added *Archived*', 'Projects added *Site, App*'],
  ]);
  expect(getPhrases([change({ end_date: null, active: 1 }, 'people')])).toEqual([
    ['End Date removed ', 'Status added *Active*', 'People added *Ann, Bo*'],
  ]);
  expect(getPhrases([makeItem({ ...operation, activity_type: 'bulk_delete' })])).toEqual([
    ['Projects added *Site, App*'],
  ]);
});

test('a record that can not be read costs its own line, and is logged once', () => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  const history = [
    update('project', { budget: 1 }, { budget: 2, budget_type: 4 }),
    update('project', { project_name: 'a' }, { project_name: 'b' }),
  ];
  expect(getPhrases(history)).toEqual([['Project Name from *a* to *b*']]);
  getPhrases(history);
  expect(log).toHaveBeenCalledOnce();
});
