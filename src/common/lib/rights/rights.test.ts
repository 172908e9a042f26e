/*
 * Checks the rights rules against a test company, without a service. One person, Milo, is recast
 * as owner, admin, member or manager by `user`, so differences between rows come from the account
 * type, the access level and the approvals setting rather than from who is asking. The cases cover
 * scheduled items first, then rows of people, and last the roles, time-off balances, project edit
 * rights and views.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { ManagerAccessLevel } from '@/libs/types/account';
import { getUser } from '../../selectors/currentUser/getUser';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { withAccountType } from '../../store/testing/withAccountType';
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

const MILO = 7;
/** Whom Milo manages, one of them through her department. */
const SAM = 4;
const PRIYA = 3;
/**
 * Outside Milo's management group, so she plays the stranger or colleague whom a manager can't act
 * for.
 */
const DANA = 6;

const company = createCompanyStore('Milo').getState();
const { people } = company.people;
/**
 * The three sets of records that the entity rules look up by id.
 */
const state = { people, projects: company.projects.projects, phases: company.phases.phases };

/**
 * Approvals start switched off, so that the right to request time off appears just where a case
 * adds it with `withApprovals`.
 */
const user = (type: AccountType, access?: number): RightsUser => ({
  ...withAccountType(getUser(company), type, access),
  timeoff_approvals: false,
});

const owner = user(AccountType.AccountOwner);
const admin = user(AccountType.Admin);
const member = user(AccountType.Member);
const editingMember = user(AccountType.Member, 2);
const manager = user(AccountType.Manager, ManagerAccessLevel.Schedules);
const departmentManager = user(AccountType.DepartmentManager);
const withApprovals = (asking: RightsUser) => ({ ...asking, timeoff_approvals: true });

/**
 * Phase 0 means no phase, so the project alone decides whether the task is archived; cases
 * override either id to reach an archived one.
 */
const task = (...people_ids: number[]): ScheduledEntity => ({
  task_id: '1',
  project_id: 1,
  phase_id: 0,
  people_ids,
});
/**
 * Unlike a task, a logged entry belongs to a single `people_id`.
 */
const entry = (people_id: number): ScheduledEntity => ({
  logged_time_id: '1',
  task_id: '1',
  project_id: 1,
  people_id,
});
const request: ScheduledEntity = { timeoff_id: 1, status_request: {}, people_ids: [MILO] };

// Gives the console back after the case that silences it.
afterEach(() => vi.restoreAllMocks());

describe('scheduled items', () => {
  // Editing and completing are separate rights: a member without the editing level may complete
  // their own task but not change it. Sharing the task with Sam takes both away, even from the
  // editing member. Archived or absent projects refuse the owner too, so the state of the project
  // outranks the role.
  it.each<[string, ScheduledEntity, RightsUser, editable: boolean, completeable: boolean]>([
    ['a task of an archived project', { ...task(MILO), project_id: 7 }, owner, false, false],
    ['a task of an archived phase', { ...task(MILO), phase_id: 71 }, owner, false, false],
    [
      'a task of a project that is not there',
      { ...task(MILO), project_id: 99 },
      owner,
      false,
      false,
    ],
    ["an admin's colleague's task", task(DANA), admin, true, true],
    ['their own task', task(MILO), member, false, true],
    ['their own task, with the right', task(MILO), editingMember, true, true],
    ['a task that they share', task(MILO, SAM), editingMember, false, false],
    ["a colleague's task", task(SAM), editingMember, false, false],
    ['their own request for time off', request, withApprovals(member), true, true],
    ['a request where nobody approves', request, member, false, true],
    ["a managed person's task", task(SAM), manager, true, true],
    ['a task of a managed department', task(SAM, PRIYA), manager, true, true],
    ["a stranger's task", task(SAM, DANA), manager, false, false],
    ['a task of somebody who is not loaded', task(99), manager, false, false],
    ['a task', task(MILO), departmentManager, false, false],
  ])('%s', (_item, entity, asking, editable, completeable) => {
    expect(entityEditable(entity, asking, state)).toBe(editable);
    expect(entityCompleteable(entity, asking, state)).toBe(completeable);
  });

  // The two results are for an open and a locked day. The admin is the one who keeps the right
  // once the day is locked, and even an admin is refused when the project is archived.
  it.each<[string, ScheduledEntity, RightsUser, onOpenDay: boolean, onLockedDay: boolean]>([
    ['their own entry', entry(MILO), member, true, false],
    ["a colleague's entry", entry(SAM), member, false, false],
    ['any entry', entry(DANA), admin, true, true],
    ['an entry of an archived project', { ...entry(MILO), project_id: 7 }, admin, false, false],
    ['their own entry as a manager', entry(MILO), manager, true, false],
    ['a task reference', { ...entry(PRIYA), isTaskReference: true }, manager, true, false],
    ["a stranger's entry", entry(DANA), manager, false, false],
    ['an entry as a department manager', entry(MILO), departmentManager, false, false],
  ])('takes logged time: %s', (_item, entity, asking, onOpenDay, onLockedDay) => {
    // `entityLoggable` takes the user inside the records, not as an argument of its own as
    // `entityEditable` does.
    const data = { ...state, user: asking };
    expect(entityLoggable(entity, data)).toBe(onOpenDay);
    expect(entityLoggable(entity, data, true)).toBe(onLockedDay);
  });

  it('refuses a record of no kind and says so', () => {
    // The mock keeps the expected warning out of the test output and records its arguments.
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(canEditEntity({ people_id: MILO }, admin, state)).toBe(false);
    expect(warn).toHaveBeenCalledWith('Warning unhandled entity type', {
      people_id: MILO,
    });
  });

  it("prefers all people to the search's", () => {
    // With `people` empty, Priya can't be matched to the manager's group and the answer is no.
    // Adding `allPeople` makes her known again, although `people` is still empty.
    const found = { ...state, people: {} };
    expect(canEditEntity(task(PRIYA), manager, found)).toBe(false);
    expect(canEditEntity(task(PRIYA), manager, { ...found, allPeople: people })).toBe(true);
  });
});

describe('rows of people', () => {
  const { [MILO]: self, [DANA]: colleague } = people;

  // The last column tells requests apart from planning: with approvals on, both members can use
  // their own row, but for the editing member it stays open without requests, so `onlyRequests` is
  // false.
  it.each<[string, RightsUser, planned: boolean, logged: boolean, onlyRequests: boolean]>([
    ['a member', member, false, true, false],
    ['a member who may ask for time off', withApprovals(member), true, true, true],
    ['a member who plans for themself', withApprovals(editingMember), true, true, false],
    ['an admin', withApprovals(admin), true, true, false],
  ])('%s on their own row', (_user, asking, planned, logged, onlyRequests) => {
    expect(personTaskable(self, asking)).toBe(planned);
    expect(personTaskable(self, asking, true)).toBe(logged);
    expect(personCanOnlyRequestTimeoff(self, asking)).toBe(onlyRequests);
    // On Dana's row the admin is the one asker here who may plan.
    expect(personTaskable(colleague, asking)).toBe(asking.account_type_id === AccountType.Admin);
  });

  it('takes logged time on the projects that the member works on', () => {
    // For a member, being on the project's team is enough to log time; the same call with Sam's
    // team is refused.
    const joined = { people_ids: [MILO] };
    expect(personTaskableWithProject(self, member, joined, true)).toBe(true);
    expect(personTaskableWithProject(self, member, { people_ids: [SAM] }, true)).toBe(false);
  });
});

describe('roles', () => {
  it('shows a member nobody else without the right', () => {
    // The plain member has no access level, while level 1 already lets a member view others. The
    // manager is given no level either, but the limit applies to members alone.
    const asking = [member, user(AccountType.Member, 1), user(AccountType.Manager)];
    expect(asking.map(userCanOnlyViewThemself)).toEqual([true, false, false]);
  });

  it('shows time-off balances of the people that the user answers for', () => {
    // The closing `null` shows that a missing person has no visible balance, whoever asks.
    const asked = [people[MILO], people[PRIYA], people[DANA], null];
    const seenBy = (asking: RightsUser) => asked.map((one) => canSeeTimeoffBalance(one, asking));
    expect(seenBy(member)).toEqual([true, false, false, false]);
    expect(seenBy(manager)).toEqual([true, true, false, false]);
    expect(seenBy(admin)).toEqual([true, true, true, false]);
  });

  it('lets admins and the owner of a project open it to others', () => {
    const mayOpen = (asking: RightsUser, project_manager: number) =>
      userCanChangeProjectEditRights(asking, { project_manager });
    // 107 is the account id of the user, whose people id is 7. The manager passes as the owner of
    // the project and fails for 103; the department manager passes for 103 because of the account
    // type.
    expect(mayOpen(manager, 107)).toBe(true);
    expect(mayOpen(manager, 103)).toBe(false);
    expect(mayOpen(departmentManager, 103)).toBe(true);
  });

  // A personal view ignores the page: the member sees their own `manage-projects` view but not the
  // shared one. An admin gets no exception for a colleague's personal view.
  it.each([
    ['a shared view', { personal: false, page: 'log-time', created_by: 103 }, true, true],
    ['a shared view of projects', { personal: false, page: 'manage-projects' }, false, true],
    ['their own view', { personal: true, page: 'manage-projects', created_by: 107 }, true, true],
    ["a colleague's view", { personal: true, page: 'log-time', created_by: 103 }, false, false],
  ])('%s', (_view, { page, ...view }, byMember, byAdmin) => {
    // The page is written flat in the table and moved under `settings` here, where the rule reads
    // it.
    expect(userCanSeeView(member, { ...view, settings: { page } })).toBe(byMember);
    expect(userCanSeeView(admin, { ...view, settings: { page } })).toBe(byAdmin);
  });
});
