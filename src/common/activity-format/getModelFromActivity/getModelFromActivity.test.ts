/*
 * Checks the model that getModelFromActivity gives for each kind of record, then the choice
 * between before_data and after_data, lists, kinds without a transformer, and values that are left
 * out. The calls run through the real transformers; the logger's warn alone is replaced.
 */
import { expect, it, vi } from 'vitest';
import { CONTENT_HOSTNAME } from '@/libs/constants/hostnames';
import { logger } from '@/libs/logger/logger';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getModelFromActivity } from './getModelFromActivity';

/**
 * The default type is update, so after_data is read first; a test overrides this through fields.
 */
const change = (item_type: string, fields: Partial<ActivityRecord>): ActivityRecord => ({
  _id: '1',
  item_type,
  activity_type: 'update',
  actioned_by: 1,
  actioned_timestamp: 0,
  ...fields,
});

/**
 * Shows which kinds keep the field: the task and logged_time rows do, the other rows that send it
 * lose it.
 */
const company_id = 7;

// Each row holds the kind, its after_data and the expected model. toEqual passes over keys that
// hold undefined, so a row must send a field to prove its renaming.
it.each<[string, Record<string, unknown>, unknown]>([
  [
    'task',
    { company_id, task_name: 'Draw', task_notes: 'n', creator_id: 3, repeat_end: '2024-05-01' },
    { company_id, name: 'Draw', notes: 'n', created_by: 3, repeat_end_date: '2024-05-01' },
  ],
  ['timeoff', { company_id, timeoff_id: 1 }, { timeoff_id: 1 }],
  ['logged_time', { company_id, hours: 2 }, [{ company_id, hours: 2 }]],
  [
    'milestones',
    { company_id, milestone_id: 4, milestone_name: 'Launch' },
    { id: 4, milestone_id: 4, name: 'Launch' },
  ],
  [
    'project',
    { vacation: 0, common: 1, budget: 9, project_name: 'P', project_desc: 'd', creator_id: '12' },
    { all_pms_schedule: 1, budget_total: 9, name: 'P', notes: 'd', project_manager: 12 },
  ],
  ['phase', { company_id, budget: 5, phase_name: 'One' }, { budget_total: 5, name: 'One' }],
  [
    'people',
    {
      name: 'old',
      first_name: 'Ann',
      last_name: 'B',
      email_1: 'ann@tavro.example',
      people_desc: 'd',
      work_days_hours: '[0,8,8,8,8,8,0]',
      work_days_hours_history: '{"1970-01-01":[0,8,8,8,8,8,0]}',
      tags: ['x', 'y'],
      avatar_file: 'ann1',
    },
    {
      name: 'Ann',
      email: 'ann@tavro.example',
      notes: 'd',
      work_days_hours: [0, 8, 8, 8, 8, 8, 0],
      work_days_hours_history: { '1970-01-01': [0, 8, 8, 8, 8, 8, 0] },
      tags: [
        { name: 'x', type: 1 },
        { name: 'y', type: 1 },
      ],
      avatar_file: `${CONTENT_HOSTNAME}/avatars/ann1.png`,
    },
  ],
  [
    'account_co',
    { account_co_id: 1, people_id: 2, account_type_id: 4, avatar: 'https://a.example/b.png' },
    { account_type: 4, avatar: 'https://a.example/b.png' },
  ],
  ['timeoff_type', { company_id, color: 'fff' }, { color: 'fff' }],
  ['department', { company_id, department_name: 'Design' }, { name: 'Design' }],
  [
    'client',
    { client_id: 1, active: 1, creator_id: 1, client_name: 'C' },
    { client_id: 1, name: 'C' },
  ],
  ['holidays', { company_id, holiday_name: 'New Year' }, { name: 'New Year' }],
  ['status', { company_id, status_id: 2 }, { status: [{ status_id: 2 }] }],
  ['status_type_co', { company_id, status_type_id: 2 }, { status_type_id: 2 }],
  ['oneoff_days', { company_id, oneoff_id: 2 }, { oneoff_id: 2 }],
  [
    'company',
    { currency: 'EUR', work_days_hours: '[1]', company_prefs: '{"currency":"USD"}' },
    { currency: 'USD', work_days_hours: [1] },
  ],
  ['project_template', { company_id, id: 2 }, { id: 2 }],
])("gives the store's form of a changed %s", (itemType, after_data, model) => {
  const activity = change(itemType, { after_data });
  // Parsing and renaming write to a new model; the copy taken before the call shows that the
  // record itself, nested values included, stays untouched.
  const sent = structuredClone(activity);
  expect(getModelFromActivity(activity)).toEqual(model);
  expect(activity).toEqual(sent);
});

it('takes a deleted entity as it was, but logged time as it was sent last', () => {
  // Both sides differ, so the result tells which was read: a deleted timeoff gives hours 1 from
  // before_data, while logged time ignores the activity type and gives 2.
  const sides = {
    activity_type: 'delete',
    before_data: { hours: 1 },
    after_data: { hours: 2 },
  };
  expect(getModelFromActivity(change('timeoff', sides))).toEqual({ hours: 1 });
  expect(getModelFromActivity(change('logged_time', sides))).toEqual([{ hours: 2 }]);
  // Without after_data an update falls back to before_data.
  const update = { before_data: { hours: 1 }, after_data: null };
  expect(getModelFromActivity(change('timeoff', update))).toEqual({ hours: 1 });
});

it('gives the entries of several records of logged time in their order', () => {
  // Each record becomes a list of one; the expected result is a single flat list.
  const records = [1, 2].map((hours) => change('logged_time', { after_data: { hours } }));
  expect(getModelFromActivity(records)).toEqual([{ hours: 1 }, { hours: 2 }]);
});

it('returns a record of any other kind itself', () => {
  const activity = change('task_meta', { after_data: { company_id } });
  // toBe asks for the same object, not an equal copy, for a single record and for a list.
  expect(getModelFromActivity(activity)).toBe(activity);
  const list = [activity];
  expect(getModelFromActivity(list)).toBe(list);
});

it('leaves out what would spoil the stored record', () => {
  const warn = vi.spyOn(logger, 'warn').mockImplementation(() => {});
  // The cut-off JSON makes parseJsonField delete the field and warn. The absent
  // work_days_hours_history is skipped silently, hence one warning.
  const person = change('people', { after_data: { work_days_hours: '[0,8' } });
  expect(getModelFromActivity(person)).not.toHaveProperty('work_days_hours');
  expect(warn).toHaveBeenCalledOnce();

  const account = change('account_co', { after_data: { avatar: null } });
  expect(getModelFromActivity(account)).not.toHaveProperty('avatar');
});
