import { describe, expect, it } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import {
  accountPeopleInManagementGroup,
  assigneesInManagementGroup,
  isOwnItem,
  isOwnPersonalView,
  isPinAction,
  isProjectOwner,
  newAccountIsEqualOrLess,
  onProjectTeam,
  peopleInViewableDepartment,
} from './conditions';
import type { RightsUser, RuleContext } from './types';

type Case = [condition: (user: RightsUser, context: RuleContext) => unknown, RuleContext, boolean];

const user: RightsUser = {
  account_id: 70,
  admin_id: 70,
  people_id: 7,
  account: {
    account_type: AccountType.Manager,
    access: 2,
    management_group: { people: [4], departments: [1] },
    allManagedDepartments: [1, 2],
    department_filter: [3],
    department_filter_all: [3, 5],
  },
};
const account = (account_type: AccountType) => ({ account: { account_type } });
const view = { personal: true, created_by: 70 };

describe('conditions', () => {
  it.each<Case>([
    [isOwnItem, { person: { people_id: 7, account_id: 71 } }, true],
    [isOwnItem, { people: [{ people_id: 7 }, { people_id: 4 }] }, false],
    [isOwnItem, { people: [{ people_id: 6 }, { people_id: 4 }], account_id: 70 }, true],
    [isOwnItem, { entity: { people_ids: ['7'] } }, true],
    [assigneesInManagementGroup, { entity: { people_id: 4 } }, true],
    [assigneesInManagementGroup, { entity: { people_ids: [4, 7, 6] } }, false],
    [assigneesInManagementGroup, { person: { people_id: 6, department_id: 2 } }, true],
    [assigneesInManagementGroup, { people: [] }, true],
    [
      accountPeopleInManagementGroup,
      { person: { department: { department_id: 2, name: '' } } },
      true,
    ],
    [accountPeopleInManagementGroup, {}, false],
    [peopleInViewableDepartment, { people: [{ department_id: 5 }, { department_id: 3 }] }, true],
    [peopleInViewableDepartment, { people: [{ department_id: 5 }, { department_id: 1 }] }, false],
    [peopleInViewableDepartment, { entity: { people_id: 4 } }, false],
    [isProjectOwner, { project: { project_manager: '70' } }, true],
    [isProjectOwner, { project: { project_manager: { account_id: 70 } } }, true],
    [isProjectOwner, { project: { project_manager: 70 }, template: { creator_id: 71 } }, false],
    [onProjectTeam, { project: { people_ids: ['7'] } }, true],
    [onProjectTeam, { project: { people_ids: [7], all_people_ids: [] } }, false],
    [isOwnPersonalView, { entity: view }, true],
    [isOwnPersonalView, { entity: { ...view, created_by: 71 } }, false],
    [isOwnPersonalView, { entity: { personal: true } }, true],
    [isOwnPersonalView, { entity: view, changes: { personal: false } }, false],
    [isPinAction, { changes: { pinned: true } }, true],
    [isPinAction, { changes: { pinned: true, name: 'Mine' } }, false],
    [isPinAction, { changes: {} }, false],
    [newAccountIsEqualOrLess, account(AccountType.Manager), true],
    [newAccountIsEqualOrLess, { ...account(AccountType.Manager), accessCheck: 1 }, false],
    [newAccountIsEqualOrLess, { ...account(AccountType.Manager), accessCheck: 2 }, true],
    [newAccountIsEqualOrLess, account(AccountType.Billing), false],
    [newAccountIsEqualOrLess, account(AccountType.Member), true],
    [newAccountIsEqualOrLess, { person: { people_id: 4 } }, true],
  ])('%o of %j: %s', (condition, context, answer) => {
    expect(condition(user, context)).toBe(answer);
  });

  it('takes nobody for the owner, a team member or an assignee when ids are missing', () => {
    const project = { project_manager: null, people_ids: [] };
    const context = { project, person: { people_id: null }, entity: { created_by: null } };
    for (const condition of [isProjectOwner, onProjectTeam, isOwnItem]) {
      expect(condition({ people_id: null }, context)).toBe(false);
    }
  });
});
