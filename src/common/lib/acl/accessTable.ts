/*
 * Sets down, per entity, action and account type, the conditions under which a user may act. The
 * condition names are checked at compile time against two modules that are imported for their
 * types alone.
 */
import { AccountType } from '@/libs/constants/accounts';
import type * as accessConditions from './accessConditions';
import type * as conditions from './conditions';
import type { Rule, RuleTable } from './ruleTable';

type Name = keyof typeof conditions | keyof typeof accessConditions;

const { AccountOwner, Admin, DepartmentManager, Manager, Member, ProjectManager } = AccountType;

/**
 * An empty row still counts as a row, so it allows.
 */
const ALWAYS: Rule<Name> = {};
/**
 * The inner list demands both conditions; side by side in the outer list, either would do.
 */
const FOR_THEMSELF: Rule<Name> = { when: [['timeOffApprovalEnabled', 'isOwnItem']] };
/**
 * Flat, so team membership, a common project or ownership each suffices.
 */
const ON_THEIR_PROJECTS: Rule<Name> = {
  when: ['onProjectTeam', 'projectIsCommon', 'isProjectOwner'],
};

/** Who may ask for time off, and pick a project for work; what has no row is denied. */
export const accessTable = {
  Timeoff: {
    request: {
      [AccountOwner]: FOR_THEMSELF,
      [Admin]: FOR_THEMSELF,
      [ProjectManager]: FOR_THEMSELF,
      [Member]: FOR_THEMSELF,
      [DepartmentManager]: FOR_THEMSELF,
      [Manager]: FOR_THEMSELF,
    },
  },
  Project: {
    assign: {
      [AccountOwner]: ALWAYS,
      [Admin]: ALWAYS,
      [ProjectManager]: ON_THEIR_PROJECTS,
      [Member]: ON_THEIR_PROJECTS,
      [DepartmentManager]: ALWAYS,
      [Manager]: ALWAYS,
    },
  },
} satisfies RuleTable<Name>;
