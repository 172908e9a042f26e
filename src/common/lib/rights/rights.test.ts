import { afterEach, describe, expect, it, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { ManagerAccessLevel } from '@/libs/types/account';
import type { RightsUser } from '../acl/types';
import {
  canEditEntity,
  canSeeTimeoffBalance,
  entityCompleteable,
  entityEditable,
  entityLoggable,
  personCanOnlyRequestTimeoff,
  personTaskable,
  personTaskableWithProject,
  type ScheduledEntity,
  userCanChangeProjectEditRights,
  userCanOnlyViewThemself,
  userCanSeeView,
} from '.';

const user = (account_type_id: AccountType, access = 0): RightsUser => ({
  account_id: 70,
  admin_id: 70,
  people_id: 7,
  account_type_id,
  timeoff_approvals: false,
  account: {
    account_type: account_type_id,
    access,
    management_group: { people: [4], departments: [1] },
    allManagedDepartments: [1],
  },
});

const owner = user(AccountType.AccountOwner);
const admin = user(AccountType.Admin);
const member = user(AccountType.Member);
const editingMember = user(AccountType.Member, 2);
const manager = user(AccountType.Manager, ManagerAccessLevel.Schedules);
const departmentManager = user(AccountType.DepartmentManager);
const withApprovals = (asking: RightsUser) => ({ ...asking, timeoff_approvals: true });

const state = {
  projects: { 1: { active: true, project_manager: 71 }, 2: { active: false } },
  phases: { 1: { active: true }, 2: { active: false } },
  people: { 4: { people_id: 4 }, 5: { people_id: 5, department_id: 1 }, 6: { people_id: 6 } },
};

const task = (...people_ids: number[]): ScheduledEntity => ({
  task_id: '1',
  project_id: 1,
  phase_id: 0,
  people_ids,
});
const entry = (people_id: number): ScheduledEntity => ({
  logged_time_id: '1',
  task_id: '1',
  project_id: 1,
  people_id,
});
const request: ScheduledEntity = { timeoff_id: 1, status_request: {}, people_ids: [7] };

afterEach(() => vi.restoreAllMocks());

describe('scheduled items', () => {
  it.each<[string, ScheduledEntity, RightsUser, editable: boolean, completeable: boolean]>([
    ['a task of an archived project', { ...task(7), project_id: 2 }, owner, false, false],
    ['a task of an archived phase', { ...task(7), phase_id: 2 }, owner, false, false],
    ['a task of a project that is not there', { ...task(7), project_id: 3 }, owner, false, false],
    ["an admin's colleague's task", task(6), admin, true, true],
    ['their own task', task(7), member, false, true],
    ['their own task, with the right', task(7), editingMember, true, true],
    ['a task that they share', task(7, 4), editingMember, false, false],
    ["a colleague's task", task(4), editingMember, false, false],
    ['their own request for time off', request, withApprovals(member), true, true],
    ['a request where nobody approves', request, member, false, true],
    ["a managed person's task", task(4), manager, true, true],
    ['a task of a managed department', task(4, 5), manager, true, true],
    ["a stranger's task", task(4, 6), manager, false, false],
    ['a task of somebody who is not loaded', task(9), manager, false, false],
    ['a task', task(7), departmentManager, false, false],
  ])('%s', (_item, entity, asking, editable, completeable) => {
    expect(entityEditable(entity, asking, state)).toBe(editable);
    expect(entityCompleteable(entity, asking, state)).toBe(completeable);
  });

  it.each<[string, ScheduledEntity, RightsUser, onOpenDay: boolean, onLockedDay: boolean]>([
    ['their own entry', entry(7), member, true, false],
    ["a colleague's entry", entry(4), member, false, false],
    ['any entry', entry(6), admin, true, true],
    ['an entry of an archived project', { ...entry(7), project_id: 2 }, admin, false, false],
    ['their own entry as a manager', entry(7), manager, true, false],
    ['a task reference', { ...entry(5), isTaskReference: true }, manager, true, false],
    ["a stranger's entry", entry(6), manager, false, false],
    ['an entry as a department manager', entry(7), departmentManager, false, false],
  ])('takes logged time: %s', (_item, entity, asking, onOpenDay, onLockedDay) => {
    const data = { ...state, user: asking };
    expect(entityLoggable(entity, data)).toBe(onOpenDay);
    expect(entityLoggable(entity, data, true)).toBe(onLockedDay);
  });

  it('refuses a record of no kind and says so', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(canEditEntity({ people_id: 7 }, admin, state)).toBe(false);
    expect(warn).toHaveBeenCalledWith('Warning unhandled entity type', { people_id: 7 });
  });

  it("prefers all people to the search's", () => {
    const allPeople = { 9: { people_id: 9, department_id: 1 } };
    expect(canEditEntity(task(9), manager, { ...state, allPeople })).toBe(true);
  });
});

describe('rows of people', () => {
  const self = { people_id: 7 };
  const colleague = { people_id: 6 };

  it.each<[string, RightsUser, planned: boolean, logged: boolean, onlyRequests: boolean]>([
    ['a member', member, false, true, false],
    ['a member who may ask for time off', withApprovals(member), true, true, true],
    ['a member who plans for themself', withApprovals(editingMember), true, true, false],
    ['an admin', withApprovals(admin), true, true, false],
  ])('%s on their own row', (_user, asking, planned, logged, onlyRequests) => {
    expect(personTaskable(self, asking)).toBe(planned);
    expect(personTaskable(self, asking, true)).toBe(logged);
    expect(personCanOnlyRequestTimeoff(self, asking)).toBe(onlyRequests);
    expect(personTaskable(colleague, asking)).toBe(asking.account_type_id === AccountType.Admin);
  });

  it('takes logged time on the projects that the member works on', () => {
    const joined = { people_ids: [7] };
    expect(personTaskableWithProject(self, member, joined, true)).toBe(true);
    expect(personTaskableWithProject(self, member, { people_ids: [4] }, true)).toBe(false);
  });
});

describe('roles', () => {
  it('shows a member nobody else without the right', () => {
    const asking = [member, user(AccountType.Member, 1), user(AccountType.Manager)];
    expect(asking.map(userCanOnlyViewThemself)).toEqual([true, false, false]);
  });

  it('shows time-off balances of the people that the user answers for', () => {
    const people = [{ people_id: 7 }, { people_id: 5, department_id: 1 }, { people_id: 6 }, null];
    const seenBy = (asking: RightsUser) => people.map((one) => canSeeTimeoffBalance(one, asking));
    expect(seenBy(member)).toEqual([true, false, false, false]);
    expect(seenBy(manager)).toEqual([true, true, false, false]);
    expect(seenBy(admin)).toEqual([true, true, true, false]);
  });

  it('lets admins and the owner of a project open it to others', () => {
    const mayOpen = (asking: RightsUser, project_manager: number) =>
      userCanChangeProjectEditRights(asking, { project_manager });
    expect(mayOpen(manager, 70)).toBe(true);
    expect(mayOpen(manager, 71)).toBe(false);
    expect(mayOpen(departmentManager, 71)).toBe(true);
  });

  it.each([
    ['a shared view', { personal: false, page: 'log-time', created_by: 71 }, true, true],
    ['a shared view of projects', { personal: false, page: 'manage-projects' }, false, true],
    ['their own view', { personal: true, page: 'manage-projects', created_by: 70 }, true, true],
    ["a colleague's view", { personal: true, page: 'log-time', created_by: 71 }, false, false],
  ])('%s', (_view, { page, ...view }, byMember, byAdmin) => {
    expect(userCanSeeView(member, { ...view, settings: { page } })).toBe(byMember);
    expect(userCanSeeView(admin, { ...view, settings: { page } })).toBe(byAdmin);
  });
});
