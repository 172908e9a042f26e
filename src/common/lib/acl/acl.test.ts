/*
 * Asks the finished checks of Rights and Access what users of various account types may do to one
 * company's records. Those users are Milo under different types and access, apart from one without
 * a type. Each row of `cases` names an action, asks a check and lists who may do it; the runner
 * asks for every user and compares names, so a right granted too widely fails as much as one that
 * is lacking. Further tests cover department filters, the viewer of a shared link and the
 * condition names in the tables.
 */
import { describe, expect, it } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { ManagerAccessLevel, MemberAccessLevel } from '@/libs/types/account';
import { getUser } from '../../selectors/currentUser/getUser';
import { getPeopleMap } from '../../selectors/people/people';
import { getProjectsMap } from '../../selectors/projects/projects';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { withAccountType } from '../../store/testing/withAccountType';
import { Access, Rights } from './acl';
import type { RightsUser, RuleEntity } from './types';

// Milo manages Sam and the department above that of Ines.
const state = createCompanyStore('Milo').getState();
/**
 * Tom is outside what Milo manages, and Anton is an admin; both show where a manager's rights end.
 */
const { 7: milo, 4: sam, 8: ines, 9: tom, 2: anton } = getPeopleMap(state);
/**
 * Named for how Milo stands to them. The foreign one is neither his, his team's nor common, so a
 * plain member can't pick it.
 */
const { 2: owned, 1: joined, 7: common, 5: foreign } = getProjectsMap(state);

/**
 * Changes just the type and access of the same person, so answers differ by rights and not by
 * whose records are asked about. Approvals start off; withApprovals turns them on for single
 * cases.
 */
const user = (type: AccountType, access?: number): RightsUser => ({
  ...withAccountType(getUser(state), type, access),
  timeoff_approvals: false,
});

/**
 * Access parts users of one type: `manager`, with none given, may plan his own task but not Sam's,
 * which takes Schedules. `typeless` has no account and stands in no list below, so each case also
 * expects a refusal for it.
 */
const users = {
  owner: user(AccountType.AccountOwner),
  admin: user(AccountType.Admin),
  billing: user(AccountType.Billing),
  legacyPM: user(AccountType.ProjectManager),
  legacyDM: user(AccountType.DepartmentManager),
  manager: user(AccountType.Manager),
  managerOfProjects: user(AccountType.Manager, ManagerAccessLevel.Projects),
  managerOfPeople: user(AccountType.Manager, ManagerAccessLevel.Schedules),
  managerOfRecords: user(
    AccountType.Manager,
    ManagerAccessLevel.People + ManagerAccessLevel.Budgets,
  ),
  member: user(AccountType.Member),
  viewingMember: user(AccountType.Member, MemberAccessLevel.CanViewEveryoneEditNone),
  editingMember: user(AccountType.Member, MemberAccessLevel.CanViewThemselfEditThemself),
  typeless: { account_id: 107, admin_id: 107, people_id: 7 },
} satisfies Record<string, RightsUser>;
/**
 * Taken from the keys, so a misspelt user in a list doesn't compile.
 */
type Name = keyof typeof users;

/**
 * Billing goes with the admins: no case below parts these three.
 */
const ADMINS: Name[] = ['owner', 'admin', 'billing'];
const LEGACY: Name[] = ['legacyPM', 'legacyDM'];
/**
 * Projects opens Milo's own project, Schedules the people he manages, and People with Budgets
 * opens records and budgets.
 */
const MANAGERS: Name[] = ['manager', 'managerOfProjects', 'managerOfPeople', 'managerOfRecords'];
/**
 * Seeing a stranger takes viewingMember, planning an own task takes editingMember; the plain
 * member may do neither.
 */
const MEMBERS: Name[] = ['member', 'viewingMember', 'editingMember'];
const EVERYONE: Name[] = [...ADMINS, ...LEGACY, ...MANAGERS, ...MEMBERS];

/**
 * On a locked day the admins are joined by legacyPM and managerOfProjects, but just where the
 * project is Milo's own or its ownership is ignored.
 */
const locked: RuleEntity = { logged_time_id: '1', isInLockPeriod: true };
/**
 * With approvals on, each user with an account type may enter this one; the approved one below is
 * left to admins, legacyDM and managerOfPeople.
 */
const tentative: RuleEntity = { timeoff_id: 1, status: 1 };
const approved: RuleEntity = { timeoff_id: 1, status: 2 };

/**
 * Ignored conditions count as met, which lets a check be asked before a project is chosen. Names
 * are matched as the rules write them, so the logged-time aliases are listed: `onProjectTeam`
 * would not cover `onLoggedTimeProjectTeam`, though both are the same function.
 */
const NO_PROJECT_KNOWN = [
  'isLoggedTimeProjectOwner',
  'onLoggedTimeProjectTeam',
  'loggedTimeProjectIsCommon',
];

const withApprovals = (asking: RightsUser) => ({ ...asking, timeoff_approvals: true });

/**
 * `allowed` must be complete: whoever it leaves out is expected to be refused. A check called with
 * the user alone asks whether some record would do, as in 'plan tasks at all'.
 */
const cases: [action: string, (user: RightsUser) => boolean, allowed: Name[]][] = [
  [
    'log their own time on a project of theirs',
    (by) => Rights.canCreateLoggedTime(by, { person: milo, project: joined }),
    EVERYONE,
  ],
  [
    'log their own time on a project of others',
    (by) => Rights.canCreateLoggedTime(by, { person: milo, project: foreign }),
    [...ADMINS, 'legacyDM', ...MANAGERS],
  ],
  [
    'log time in their own row',
    (by) => Rights.canCreateLoggedTime(by, { person: milo, ignore: NO_PROJECT_KNOWN }),
    EVERYONE,
  ],
  [
    'log time on a locked day of their own row',
    (by) =>
      Rights.canCreateLoggedTime(by, { person: milo, entity: locked, ignore: NO_PROJECT_KNOWN }),
    [...ADMINS, 'legacyPM', 'managerOfProjects'],
  ],
  [
    'change their own time on a locked day',
    (by) => Rights.canUpdateLoggedTime(by, { person: milo, entity: locked, project: joined }),
    ADMINS,
  ],
  [
    "change time on a locked day of the user's project",
    (by) => Rights.canUpdateLoggedTime(by, { person: tom, entity: locked, project: owned }),
    [...ADMINS, 'legacyPM', 'managerOfProjects'],
  ],
  [
    'log time for a person that they manage',
    (by) => Rights.canCreateLoggedTime(by, { person: sam, project: foreign }),
    [...ADMINS, 'legacyDM', 'managerOfPeople'],
  ],
  [
    'log time for a person of a department that they manage',
    (by) => Rights.canCreateLoggedTime(by, { person: ines, project: foreign }),
    [...ADMINS, 'legacyDM', 'managerOfPeople'],
  ],
  [
    "change a stranger's time",
    (by) => Rights.canUpdateLoggedTime(by, { person: tom, project: foreign }),
    ADMINS,
  ],
  [
    'plan their own task on a project of theirs',
    (by) => Rights.canCreateTask(by, { person: milo, project: joined }),
    [...ADMINS, ...LEGACY, ...MANAGERS, 'editingMember'],
  ],
  [
    'plan their own task on a project of others',
    (by) => Rights.canCreateTask(by, { person: milo, project: foreign }),
    [...ADMINS, 'legacyDM', ...MANAGERS],
  ],
  [
    'plan a task for a person that they manage',
    (by) => Rights.canCreateTask(by, { person: sam, project: foreign }),
    [...ADMINS, 'legacyDM', 'managerOfPeople'],
  ],
  [
    "change a stranger's task on a common project",
    (by) => Rights.canUpdateTask(by, { people: [tom], project: common }),
    [...ADMINS, 'legacyPM', 'managerOfProjects'],
  ],
  [
    'change a task that they share with a stranger',
    (by) => Rights.canUpdateTask(by, { people: [milo, tom], project: joined }),
    ADMINS,
  ],
  [
    'plan tasks at all',
    (by) => Rights.canCreateTask(by),
    [...ADMINS, ...LEGACY, ...MANAGERS, 'editingMember'],
  ],
  [
    'take time off where nobody approves it',
    (by) => Rights.canCreateTimeoff(by, { person: milo, entity: approved }),
    [...ADMINS, ...LEGACY, ...MANAGERS, 'editingMember'],
  ],
  [
    'take time off without the approval that it needs',
    (by) => Rights.canCreateTimeoff(withApprovals(by), { person: milo, entity: approved }),
    [...ADMINS, 'legacyDM', 'managerOfPeople'],
  ],
  [
    'ask for time off as a tentative one',
    (by) => Rights.canCreateTimeoff(withApprovals(by), { person: milo, entity: tentative }),
    EVERYONE,
  ],
  [
    'request time off for themself',
    (by) => Access.canRequestTimeoff(withApprovals(by), { person: milo }),
    EVERYONE,
  ],
  [
    'request time off for others',
    (by) => Access.canRequestTimeoff(withApprovals(by), { person: sam }),
    [],
  ],
  ['request time off where nobody approves it', (by) => Access.canRequestTimeoff(by), []],
  [
    'set the status of a person that they manage',
    (by) => Rights.canUpdateStatus(by, { person: sam }),
    [...ADMINS, 'legacyDM', 'managerOfPeople'],
  ],
  [
    'change a project of theirs',
    (by) => Rights.canUpdateProject(by, { project: owned }),
    [...ADMINS, ...LEGACY, 'managerOfProjects', 'editingMember'],
  ],
  [
    'change a project of others',
    (by) => Rights.canUpdateProject(by, { project: foreign }),
    [...ADMINS, 'legacyDM'],
  ],
  [
    'move a milestone of a project of theirs',
    (by) => Rights.canUpdateMilestones(by, { project: owned }),
    [...ADMINS, ...LEGACY, 'managerOfProjects'],
  ],
  [
    'move a milestone of a common project',
    (by) => Rights.canUpdateMilestones(by, { project: common }),
    [...ADMINS, ...LEGACY, 'managerOfProjects'],
  ],
  ['name a new task', (by) => Rights.canCreateTaskMeta(by, { project: joined }), EVERYONE],
  [
    'name a new task on a locked list',
    (by) => Rights.canCreateTaskMeta(by, { project: { ...owned, locked_task_list: 1 } }),
    [...ADMINS, ...LEGACY, 'managerOfProjects', 'editingMember'],
  ],
  [
    'pick a project of theirs for work',
    (by) => Access.canAssignProject(by, { project: joined, person: milo }),
    EVERYONE,
  ],
  [
    'pick a project of others for work',
    (by) => Access.canAssignProject(by, { project: foreign, person: milo }),
    [...ADMINS, 'legacyDM', ...MANAGERS],
  ],
  [
    'see a stranger',
    (by) => Rights.canViewPeople(by, { person: tom }),
    [...ADMINS, ...LEGACY, ...MANAGERS, 'viewingMember'],
  ],
  [
    "change a stranger's record",
    (by) => Rights.canUpdatePeople(by, { person: tom }),
    [...ADMINS, 'managerOfRecords'],
  ],
  ["change an admin's record", (by) => Rights.canUpdatePeople(by, { person: anton }), ADMINS],
  ['see budgets', (by) => Rights.canViewBudget(by), [...ADMINS, 'managerOfRecords']],
  ['delete tags', (by) => Rights.canDeleteTags(by), ADMINS],
];

describe('who may', () => {
  it.each(cases)('%s', (_action, ask, allowed) => {
    const answers = Object.entries(users).filter(([, asking]) => ask(asking));
    // Both sides follow the order of `users`, so order and repeats in `allowed` don't matter, and
    // a failure shows the names that differ.
    expect(answers.map(([name]) => name)).toEqual(Object.keys(users).filter(isIn(allowed)));
  });

  it('limits people to the departments that the user may see, themself excepted', () => {
    const asking = {
      ...users.managerOfPeople,
      account: { ...users.managerOfPeople.account, department_filter_all: [6] },
    };
    // Ines is let in by department 6, Milo by being the user himself, and Tom by neither.
    const seen = [milo, ines, tom].map((person) => Rights.canViewPeople(asking, { person }));
    expect(seen).toEqual([true, true, false]);
  });

  it("treats a shared link's viewer as a member who only sees", () => {
    // There is no people_id, so isPerson fails, and with it the pre-condition of isOwnItem.
    const viewer: RightsUser = {
      shared_link_view: true,
      account: { account_type: AccountType.Member, access: 3, view_rights: 1, edit_rights: 0 },
    };
    expect(Rights.canViewPeople(viewer, { person: tom })).toBe(true);
    expect(Rights.canCreateTask(viewer)).toBe(false);
    expect(Rights.canCreateLoggedTime(viewer)).toBe(false);
  });

  it('names no condition that is missing', () => {
    // An unknown name would otherwise just fail as a condition, and a typo in a table would look
    // like a refusal. These calls throw on one, so no expectation is needed.
    Rights.checkFullyImplemented();
    Access.checkFullyImplemented();
  });
});

function isIn(names: string[]) {
  return (name: string) => names.includes(name);
}
