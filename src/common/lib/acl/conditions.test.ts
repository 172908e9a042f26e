/*
 * Puts contexts straight to single conditions, so the interpreter's pre-conditions, ignored names
 * and calls without a record play no part. One user, Milo with access 2 and a narrowed view of
 * departments, is used for a table of condition, context and expected answer. A last test gives
 * ids that are null on both sides.
 */
import { describe, expect, it } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { getUser } from '../../selectors/currentUser/getUser';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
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

// Milo manages the departments 1 and, below it, 6; here he sees only 2 and, below it, 3 and 4.
const milo = getUser(createCompanyStore('Milo').getState());
/**
 * Department 4 is in the longer list alone, which shows that this list is used when both are
 * there.
 */
const visible = { department_filter: [2], department_filter_all: [2, 3, 4] };
/**
 * With access 2 an `accessCheck` of 2 is met and one of 1 is not, as 2 (binary 10) lacks the
 * lowest bit.
 */
const user: RightsUser = { ...milo, account: { ...milo.account, ...visible, access: 2 } };
const account = (account_type: AccountType) => ({ account: { account_type } });
/**
 * Created by Milo, whose account id is 107; the rows below change the creator or drop it.
 */
const view = { personal: true, created_by: 107 };

describe('conditions', () => {
  // Several rows hold edge cases: [4, 7, 6] fails for 6, who is neither Milo nor managed by him,
  // and two people make isOwnItem fall back on the account id, 107. An empty `all_people_ids`
  // still hides `people_ids`, so the 7 there doesn't count.
  it.each<Case>([
    [isOwnItem, { person: { people_id: 7, account_id: 103 } }, true],
    [isOwnItem, { people: [{ people_id: 7 }, { people_id: 4 }] }, false],
    [isOwnItem, { people: [{ people_id: 6 }, { people_id: 4 }], account_id: 107 }, true],
    [isOwnItem, { entity: { people_ids: ['7'] } }, true],
    [assigneesInManagementGroup, { entity: { people_id: 4 } }, true],
    [assigneesInManagementGroup, { entity: { people_ids: [4, 7, 6] } }, false],
    [assigneesInManagementGroup, { person: { people_id: 8, department_id: 6 } }, true],
    [assigneesInManagementGroup, { people: [] }, true],
    [
      accountPeopleInManagementGroup,
      { person: { department: { department_id: 6, name: '' } } },
      true,
    ],
    [accountPeopleInManagementGroup, {}, false],
    [peopleInViewableDepartment, { people: [{ department_id: 4 }, { department_id: 2 }] }, true],
    [peopleInViewableDepartment, { people: [{ department_id: 4 }, { department_id: 1 }] }, false],
    [peopleInViewableDepartment, { entity: { people_id: 4 } }, false],
    [isProjectOwner, { project: { project_manager: '107' } }, true],
    [isProjectOwner, { project: { project_manager: { account_id: 107 } } }, true],
    [isProjectOwner, { project: { project_manager: 107 }, template: { creator_id: 103 } }, false],
    [onProjectTeam, { project: { people_ids: ['7'] } }, true],
    [onProjectTeam, { project: { people_ids: [7], all_people_ids: [] } }, false],
    [isOwnPersonalView, { entity: view }, true],
    [isOwnPersonalView, { entity: { ...view, created_by: 103 } }, false],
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
    // Strict, so a condition that returns a truthy value instead of true fails.
    expect(condition(user, context)).toBe(answer);
  });

  it('takes nobody for the owner, a team member or an assignee when ids are missing', () => {
    const project = { project_manager: null, people_ids: [] };
    const context = { project, person: { people_id: null }, entity: { created_by: null } };
    // Null equals null in a plain comparison, which would make a user without ids the owner of a
    // project that has no manager.
    for (const condition of [isProjectOwner, onProjectTeam, isOwnItem]) {
      expect(condition({ people_id: null }, context)).toBe(false);
    }
  });
});
