/*
 * Runs the edit rule against one small set of store records, in which project 1 and phase 1 are
 * active and project 2 and phase 2 are not. The builders make items that an owner may edit, and
 * the rows of the table then change the item or the account, so that a row shows which condition
 * decides. The user is person 4, which makes time logged for that id their own.
 */
import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { getIsItemEditable, type JudgedItem } from './getIsItemEditable';

const { AccountOwner, Member } = AccountType;

const project = (project_id: number, active: number) => ({ project_id, active });
const phase = (phase_id: number, active: number) => ({ phase_id, active });

/**
 * The account type goes into both account fields, so the user has the same role whichever of them
 * is read.
 */
const isEditable = (account: AccountType, item: JudgedItem, isLogTimeView = false) =>
  getIsItemEditable(
    {
      user: { account_type_id: account, account_tid: account, people_id: 4, access: 0 },
      projects: { 1: project(1, 1), 2: project(2, 0) },
      phases: { 1: phase(1, 1), 2: phase(2, 0) },
      people: {},
      timeoffTypes: { 1: { active: 1 } },
    },
    isLogTimeView,
    item,
  );

const task = (fields: JudgedItem['entity'] = {}): JudgedItem => ({
  type: 'task',
  entity: { task_id: 9, project_id: 1, phase_id: 0, people_ids: [4], ...fields },
});
/**
 * `fields` is spread last, so an entity given there replaces the whole one, and `people_id` then
 * has no effect.
 */
const logged = (fields: Partial<JudgedItem> = {}, people_id: number | string = 4): JudgedItem => ({
  type: 'loggedTime',
  entity: { logged_time_id: 'a', project_id: 1, phase_id: 0, people_id },
  ...fields,
});
const archived = { logged_time_id: 'a', project_id: 2, phase_id: 0, people_id: 4 };
const timeoff: JudgedItem = {
  type: 'timeoff',
  entity: { timeoff_id: 3, people_ids: [4], timeoff_type_id: 1 },
};

// The side panel row takes a member and an archived project, so it passes only because that check
// comes before all others. The owner's milestone passes on an archived project because milestones
// never reach the archive check.
test.each<[string, JudgedItem, AccountType, boolean]>([
  ['a task', task(), AccountOwner, true],
  ['a task on an archived project', task({ project_id: 2 }), AccountOwner, false],
  ['a task in an archived phase', task({ phase_id: 2 }), AccountOwner, false],
  ['a task not stored yet', task({ temporaryId: 'x' }), AccountOwner, false],
  ['a synced task', task({ integration_status: 1 }), AccountOwner, false],
  ['time off', timeoff, AccountOwner, true],
  ['a marker', { type: 'oneOff' }, AccountOwner, false],
  ['a time range', { type: 'timeRange' }, Member, true],
  ['from the side panel', { ...task({ project_id: 2 }), isSidebarItem: true }, Member, true],
  [
    'a milestone of an archived project',
    { type: 'milestone', entity: { project_id: 2 } },
    AccountOwner,
    true,
  ],
  ['a milestone', { type: 'milestone', entity: { project_id: 1 } }, Member, false],
  ['own time on an archived project', logged({ entity: archived }), Member, true],
  ['own time, the id as text', logged({}, '4'), Member, true],
  ['another’s time', logged({}, 5), Member, false],
  ['own locked time', logged({ isInLockPeriod: true }), Member, false],
  ['own locked time of an owner', logged({ isInLockPeriod: true }), AccountOwner, true],
  [
    'locked time on an archived project',
    logged({ isInLockPeriod: true, entity: archived }),
    AccountOwner,
    false,
  ],
])('%s', (_, item, account, expected) => expect(isEditable(account, item)).toBe(expected));

// The same owner may edit the same item in the table above, so the view alone makes the
// difference.
test('time off can’t be edited among logged time', () =>
  expect(isEditable(AccountOwner, timeoff, true)).toBe(false));
