/*
 * Holds as plain data which account type may create, update, view or delete each kind of record.
 * An entity leads to an action, the action to a row for the account type, and the row to its
 * `when` list, whose entries are read as alternatives. Rows that several entities or actions need
 * are shared constants, so a change to one reaches each place that names it. `satisfies` checks
 * the table against the names of the conditions, yet leaves it its own inferred type.
 */
import { AccountType } from '@/libs/constants/accounts';
import { ManagerAccessLevel, MemberAccessLevel } from '@/libs/types/account';
import type * as conditions from './conditions';
import type { Rule, RuleTable } from './ruleTable';

/**
 * Limits the names in a `when` to what the conditions module exports, so a misspelt or removed
 * condition fails the type check. As the import is of types alone, the table doesn't load that
 * module when it runs.
 */
type Name = keyof typeof conditions;

/**
 * These numbers are the computed keys of the rows. `PROJECT_CONTENT` has no `Member` row, so
 * members can't update phases or milestones; `Project.update` spreads it and adds one for projects
 * they own.
 */
const { AccountOwner, Admin, DepartmentManager, Manager, Member, ProjectManager } = AccountType;

/**
 * Asks for no access bits and no conditions. It is not the same as leaving the row out: in
 * `Budget.view` a project manager has no row and is denied, while an admin has this one and
 * passes.
 */
const ALWAYS: Rule<Name> = {};

/**
 * In an inner list the bits must hold beside the names: with `[MANAGES_PROJECTS,
 * 'isParentProjectOwner']`, a manager who owns the project but lacks the bit gets nothing from
 * that entry. Manager and member bits come from separate enumerations, so the constant has to suit
 * the account type of its row.
 */
const MANAGES_PROJECTS = { access: ManagerAccessLevel.Projects };
const MANAGES_SCHEDULES = { access: ManagerAccessLevel.Schedules };
const EDITS_PEOPLE = { access: ManagerAccessLevel.People };
/**
 * Members need it to view other people, together with `peopleInViewableDepartment`; their own
 * record passes through `isOwnItem` without it.
 */
const VIEWS_EVERYONE = { access: MemberAccessLevel.CanViewEveryoneEditNone };
/**
 * A member without this bit can still ask for time off where approval is required, since the
 * tentative alternatives in `Timeoff` don't name it.
 */
const EDITS_THEMSELF = { access: MemberAccessLevel.CanViewThemselfEditThemself };

/** Of projects and of what belongs to them; a common project is open to every project manager. */
const PROJECT_CONTENT: Rule<Name> = {
  [AccountOwner]: ALWAYS,
  [Admin]: ALWAYS,
  [DepartmentManager]: ALWAYS,
  [ProjectManager]: { when: ['isParentProjectOwner', 'parentProjectIsCommon'] },
  [Manager]: {
    when: [
      [MANAGES_PROJECTS, 'isParentProjectOwner'],
      [MANAGES_PROJECTS, 'parentProjectIsCommon'],
    ],
  },
};

// On locked days only the project's owner and admins log time.
const DEPARTMENT_MANAGER_LOGS: Rule<Name> = {
  when: [['isNotLocked', 'loggedAssigneesInManagementGroup']],
};
/**
 * Serves both creating and updating. Own time needs an unlocked day but no access bit and, unlike
 * in the create rows of project managers and members, no place on the project's team. The last
 * list alone lacks `isNotLocked`: on a locked day a manager with the projects bit can log on a
 * project they own, but not on a common one of somebody else.
 */
const MANAGER_LOGS: Rule<Name> = {
  when: [
    ['isNotLocked', 'isOwnLoggedTime'],
    [MANAGES_SCHEDULES, 'isNotLocked', 'loggedAssigneesInManagementGroup'],
    [MANAGES_PROJECTS, 'isNotLocked', 'loggedTimeProjectIsCommon'],
    [MANAGES_PROJECTS, 'isLoggedTimeProjectOwner'],
  ],
};

/**
 * Has no `isOwnItem` alternative, so a department manager's own task, time off or status goes
 * through the same group condition as anybody else's.
 */
const DEPARTMENT_MANAGER_PLANS: Rule<Name> = { when: ['assigneesInManagementGroup'] };
/**
 * Used for tasks only; time off and statuses have manager rows without the project alternatives.
 * The bare `isOwnItem` is enough by itself, so no access bit is needed for own tasks. When
 * `canCreateTaskForPeople` is given people, both project conditions count as met, and the projects
 * bit alone is then enough.
 */
const MANAGER_PLANS: Rule<Name> = {
  when: [
    'isOwnItem',
    [MANAGES_SCHEDULES, 'assigneesInManagementGroup'],
    [MANAGES_PROJECTS, 'isParentProjectOwner'],
    [MANAGES_PROJECTS, 'parentProjectIsCommon'],
  ],
};

/**
 * Who may do what: one row for each account type, and what has no row is denied. Billing accounts
 * count as admins.
 */
export const rightsTable = {
  LoggedTime: {
    create: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: {
        when: [
          ['isNotLocked', 'isOwnLoggedTime', 'onLoggedTimeProjectTeam'],
          ['isNotLocked', 'loggedTimeProjectIsCommon'],
          'isLoggedTimeProjectOwner',
        ],
      },
      [Member]: {
        when: [
          ['isNotLocked', 'isOwnLoggedTime', 'onLoggedTimeProjectTeam'],
          ['isNotLocked', 'isOwnLoggedTime', 'loggedTimeProjectIsCommon'],
          ['isNotLocked', 'isOwnLoggedTime', 'isLoggedTimeProjectOwner'],
        ],
      },
      [DepartmentManager]: DEPARTMENT_MANAGER_LOGS,
      [Manager]: MANAGER_LOGS,
    },
    update: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: {
        when: [
          ['isNotLocked', 'isOwnLoggedTime'],
          ['isNotLocked', 'loggedTimeProjectIsCommon'],
          'isLoggedTimeProjectOwner',
        ],
      },
      [Member]: { when: [['isNotLocked', 'isOwnLoggedTime']] },
      [DepartmentManager]: DEPARTMENT_MANAGER_LOGS,
      [Manager]: MANAGER_LOGS,
    },
  },
  Task: {
    create: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: {
        when: [
          ['isOwnItem', 'onParentProjectTeam'],
          'isParentProjectOwner',
          'parentProjectIsCommon',
        ],
      },
      [Member]: {
        when: [
          [EDITS_THEMSELF, 'isOwnItem', 'onParentProjectTeam'],
          [EDITS_THEMSELF, 'isOwnItem', 'parentProjectIsCommon'],
          [EDITS_THEMSELF, 'isOwnItem', 'isParentProjectOwner'],
        ],
      },
      [DepartmentManager]: DEPARTMENT_MANAGER_PLANS,
      [Manager]: MANAGER_PLANS,
    },
    update: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: { when: ['isOwnItem', 'isParentProjectOwner', 'parentProjectIsCommon'] },
      [Member]: { when: [[EDITS_THEMSELF, 'isOwnItem']] },
      [DepartmentManager]: DEPARTMENT_MANAGER_PLANS,
      [Manager]: MANAGER_PLANS,
    },
  },
  // Where time off needs approval, those who can't approve it create it as a tentative request.
  Timeoff: {
    create: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: {
        when: [
          ['approvalNotRequired', 'isOwnItem'],
          ['approvalRequired', 'isOwnItem', 'statusIsTentative'],
        ],
      },
      [Member]: {
        when: [
          [EDITS_THEMSELF, 'approvalNotRequired', 'isOwnItem'],
          ['approvalRequired', 'isOwnItem', 'statusIsTentative'],
        ],
      },
      [DepartmentManager]: DEPARTMENT_MANAGER_PLANS,
      [Manager]: {
        when: [
          ['approvalNotRequired', 'isOwnItem'],
          ['approvalRequired', 'isOwnItem', 'statusIsTentative'],
          [MANAGES_SCHEDULES, 'assigneesInManagementGroup'],
        ],
      },
    },
    // An approved time off that its person changes becomes a request again.
    update: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: { when: ['isOwnItem'] },
      [Member]: {
        when: [
          [EDITS_THEMSELF, 'isOwnItem'],
          ['approvalRequired', 'isOwnItem', 'statusIsTentative'],
          ['approvalRequired', 'isOwnItem', 'statusIsDeclined'],
        ],
      },
      [DepartmentManager]: DEPARTMENT_MANAGER_PLANS,
      [Manager]: {
        when: [
          ['approvalNotRequired', 'isOwnItem'],
          ['approvalRequired', 'isOwnItem', 'statusIsTentative'],
          ['approvalRequired', 'isOwnItem', 'statusIsDeclined'],
          [MANAGES_SCHEDULES, 'assigneesInManagementGroup'],
        ],
      },
    },
  },
  Status: {
    update: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: { when: ['isOwnItem'] },
      [Member]: { when: [[EDITS_THEMSELF, 'isOwnItem']] },
      [DepartmentManager]: DEPARTMENT_MANAGER_PLANS,
      [Manager]: { when: ['isOwnItem', [MANAGES_SCHEDULES, 'assigneesInManagementGroup']] },
    },
  },
  Project: {
    update: {
      ...PROJECT_CONTENT,
      [Member]: { when: [[EDITS_THEMSELF, 'isParentProjectOwner']] },
    },
  },
  Phase: { update: PROJECT_CONTENT },
  Milestones: { update: PROJECT_CONTENT },
  // A locked list of task names grows only by those who may edit the project.
  TaskMeta: {
    create: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: {
        when: ['isNotLockedTaskList', 'isParentProjectOwner', 'parentProjectIsCommon'],
      },
      [Member]: {
        when: [
          ['isPerson', 'isNotLockedTaskList'],
          [EDITS_THEMSELF, 'isParentProjectOwner'],
        ],
      },
      [DepartmentManager]: ALWAYS,
      [Manager]: {
        when: [
          'isNotLockedTaskList',
          [MANAGES_PROJECTS, 'isParentProjectOwner'],
          [MANAGES_PROJECTS, 'parentProjectIsCommon'],
        ],
      },
    },
  },
  People: {
    view: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: { when: ['isOwnItem', 'peopleInViewableDepartment'] },
      [Member]: { when: ['isOwnItem', [VIEWS_EVERYONE, 'peopleInViewableDepartment']] },
      [DepartmentManager]: { when: ['isOwnItem', 'peopleInViewableDepartment'] },
      [Manager]: { when: ['isOwnItem', 'peopleInViewableDepartment'] },
    },
    update: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: { when: ['isOwnItem'] },
      [Member]: { when: [[EDITS_THEMSELF, 'isOwnItem']] },
      [DepartmentManager]: { when: [['peopleInManagementGroup', 'peopleAccountIsEqualOrLess']] },
      [Manager]: {
        when: [
          'isOwnItem',
          [EDITS_PEOPLE, 'peopleInViewableDepartment', 'peopleAccountIsEqualOrLess'],
        ],
      },
    },
  },
  Budget: {
    view: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [Manager]: { access: ManagerAccessLevel.Budgets },
    },
  },
  Tags: {
    delete: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
    },
  },
} satisfies RuleTable<Name>;
