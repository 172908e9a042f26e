/*
 * Checks finished titles by running makeBaseTitleArgs on made-up items with shared dictionaries.
 * One table covers the item types, a second the verbs for time off, and the last tests cover clock
 * formats and batches. The helpers behind the title are exercised through this one entry point, so
 * a change in any of them can show up here.
 */
import { expect, test } from 'vitest';
import { dicts, makeItem } from '../testing/makeItem';
import type { ActivityItem } from '../types';
import { makeBaseTitleArgs } from './makeBaseTitleArgs';
import type { TitleArgs } from './titleArgs';

/**
 * Each test names only the fields it cares about. The flags default to a title that is no batch
 * root, has approvals off and uses the 12-hour clock.
 */
const getTitle = (
  fields: Partial<ActivityItem>,
  { isRoot = false, timeoff_approvals = false, use24HourFormat = false } = {},
) => makeBaseTitleArgs(makeItem(fields), dicts, use24HourFormat, isRoot, { timeoff_approvals });

// Each row holds a name, the item's fields and the expected part of its title. Some rows pin down
// edge cases: person 99 is unknown and leaves an empty text, so "Bo" and "" join to "Bo, "; the
// person with id 1 is Ann, who also acts, so the target becomes "themselves"; and the source
// "constructor" must not be found as an inherited property of the map of sources.
test.each<[string, Partial<ActivityItem>, Partial<TitleArgs>]>([
  [
    'a task of the one who acts',
    {
      item_type: 'task',
      activity_type: 'create',
      people_id: 1,
      after_data: {
        task_name: 'Design',
        project_id: 1,
        start_time: '9:30am',
        hours: '8.0',
        start_date: '2024-03-05',
        end_date: '2024-03-06',
      },
    },
    {
      actionBy: 'Ann',
      actionLabel: 'scheduled',
      actionTarget: 'themselves',
      actionLink: '9:30am - Design / Site (8h) ',
      disabledLink: false,
      withFor: 'on',
      dates: ['Mar 05 2024', 'Mar 06 2024'],
      postFix: null,
    },
  ],
  [
    'a deleted task of several people',
    {
      item_type: 'task',
      activity_type: 'delete',
      people_id: [2, 99],
      client_id: 1,
      before_data: {
        name: 'Design',
        phase_id: 1,
        start_date: '2024-03-05',
        end_date: '2024-03-05',
      },
    },
    {
      actionLabel: 'deleted',
      actionTarget: 'Bo, ',
      actionLink: 'Design / Build / Acme',
      disabledLink: true,
      dates: ['Mar 05 2024'],
    },
  ],
  [
    'time off',
    {
      item_type: 'timeoff',
      activity_type: 'delete',
      people_ids: [2],
      before_data: { timeoff_type_id: 1, full_day: 1, date: '2024-03-05' },
    },
    { actionLabel: 'unscheduled', actionTarget: 'Bo', actionLink: 'Leave (All Day) ' },
  ],
  [
    'a status whose end alone is known',
    {
      item_type: 'status',
      activity_type: 'create',
      after_data: { people_id: 2, status_type_id: 1, end_date: '2024-03-05', start_date: null },
    },
    { withFor: 'to be', actionTarget: 'Bo', actionLink: 'Remote', dates: ['Mar 05 2024'] },
  ],
  [
    'a person',
    {
      item_type: 'people',
      after_data: { first_name: 'Bo', department_id: 1, people_type_id: '2' },
    },
    { actionTarget: 'a person', actionLink: 'Bo / Design (Contractor/Part-time)' },
  ],
  [
    'an employee without a department',
    { item_type: 'people', after_data: { first_name: 'Bo', department_id: 2, employee_type: 1 } },
    { actionLink: 'Bo' },
  ],
  [
    'an archived project',
    { activity_type: 'archive', after_data: { project_name: 'Site', client_id: 1 } },
    { actionLabel: 'archived', actionTarget: 'a project', actionLink: 'Site / Acme' },
  ],
  [
    'a client',
    { item_type: 'client', after_data: { client_name: 'Acme' } },
    { disabledLink: true, actionLink: 'Acme' },
  ],
  [
    'the setting for locked time',
    { item_type: 'log_time_lock', after_data: {} },
    { actionTarget: 'Lock logged time setting', actionLink: '' },
  ],
  [
    'several projects',
    { activity_type: 'bulk_update', item_ids: [1, 2, 3], after_data: { name: 'x' } },
    { actionTarget: '3 projects', actionLink: '' },
  ],
  [
    'one person of a bulk operation',
    { item_type: 'people', activity_type: 'bulk_delete', item_ids: [1] },
    { actionTarget: '1 person', actionLabel: 'deleted' },
  ],
  [
    'imported holidays',
    { item_type: 'holidays', activity_type: 'import', after_data: [{ name: 'May Day' }] },
    { actionLabel: 'scheduled', actionTarget: '1 public holiday' },
  ],
  [
    'an import without holidays',
    { item_type: 'holidays', activity_type: 'import' },
    { actionTarget: '0 public holidays' },
  ],
  [
    'imported tasks',
    {
      item_type: 'task_import',
      activity_type: 'create',
      import_count: 1,
      import_source: 'google:calendar',
    },
    { actionLabel: 'imported', actionTarget: '1 task', actionFrom: 'Google Calendar' },
  ],
  [
    'an integration',
    {
      item_type: 'co_int_import',
      activity_type: 'create',
      import_resource_types: ['people', 'projects'],
      import_source: 'constructor',
    },
    { actionTarget: 'people and projects', actionFrom: undefined },
  ],
])('tells of %s', (_, item, title) => {
  // Compares only the listed fields, so a row says nothing about the others. A field listed as
  // undefined is still checked.
  expect(getTitle(item)).toMatchObject(title);
});

// The same change is tried with approvals on and off. Going from status 1 to 2 reads "approved"
// with them and "confirmed" without, while a status that stays at 1, or goes back from 2 to 1, is
// a plain "updated".
test.each([
  // [type, old status, new status, with approvals, without]
  ['create', undefined, 1, 'requested', 'scheduled'],
  ['create', undefined, 2, 'scheduled', 'scheduled'],
  ['update', 1, 2, 'approved', 'confirmed'],
  ['update', 1, -1, 'declined', 'declined'],
  ['update', 1, 1, 'updated', 'updated'],
  ['update', 2, 1, 'updated', 'updated'],
])(
  'a time off that is %sd, from status %s to %s, was %s or %s',
  (type, before, after, ...verbs) => {
    // Both sides carry a status, so a creation has an undefined old one.
    const item = {
      item_type: 'timeoff',
      activity_type: type,
      before_data: { status: before },
      after_data: { status: after },
    };
    // The order of true and false must match the last two columns of the table, because the labels
    // are compared as a list.
    const labels = [true, false].map(
      (timeoff_approvals) => getTitle(item, { timeoff_approvals }).actionLabel,
    );
    expect(labels).toEqual(verbs);
  },
);

// The start is stored as "17:00" and only its display changes. No hours are given, so no suffix
// follows the name.
test('writes clock times as asked', () => {
  const item = { item_type: 'task', after_data: { name: 'Design', start_time: '17:00' } };
  expect(getTitle(item).actionLink).toBe('5pm - Design');
  expect(getTitle(item, { use24HourFormat: true }).actionLink).toBe('17:00 - Design');
});

test('a batch is counted, but what a split brought about has a title of its own', () => {
  // One entry is enough here, since a split gets its postfix only when its history isn't empty.
  const history = [makeItem({})];
  const task = { item_type: 'task', after_data: { name: 'Design' }, batch_id: 7 };
  // toEqual, unlike toMatchObject, also fails on extra fields with a value, which shows that a
  // batch title has no link and no dates.
  expect(getTitle({ ...task, activity_mode: 'import', batch_size: 3 }, { isRoot: true })).toEqual({
    actionBy: 'Ann',
    actionLabel: 'updated',
    actionTarget: '3 tasks',
    postFix: ' using import',
  });
  // With a size of 0 and no history to count, the label stands without a number.
  expect(getTitle({ ...task, batch_size: 0 }, { isRoot: true }).actionTarget).toBe('task');
  // Although it is marked as a root, the split item takes the path of a single item and so keeps
  // its link.
  expect(getTitle({ ...task, activity_mode: 'split', history }, { isRoot: true })).toMatchObject({
    actionLink: 'Design',
    postFix: ' using split',
  });
});
