/*
 * Checks which schedule items can start, end or lose a link between tasks, using one valid task
 * and small changes to it.
 */
import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import {
  isEligibleLinkSource,
  isEligibleLinkTarget,
  isLinkRemovable,
  type LinkableItem,
} from './linkRules';

const makeTask = (fields: Partial<LinkableItem['entity']> = {}): LinkableItem => ({
  type: 'task',
  entity: {
    task_id: '2',
    project_id: 1,
    phase_id: 7,
    start_date: '2024-05-06',
    people_ids: [5],
    ...fields,
  },
});

/**
 * The link starts from task 1, which itself follows task 9, so task 9 can't follow it in turn.
 */
const base = makeTask({ task_id: '1', parent_task_id: 9 });

// Ids match across numbers and texts. From `IS_SELF` to `DIFF_PHASE`, each refused item also
// breaks the rule after its own, so the rows fix the order in which reasons are reported.
test.each([
  [makeTask(), [true]],
  [makeTask({ project_id: '1' }), [true]],
  [{ ...makeTask(), type: 'timeoff' }, [false, 'NOT_TASK']],
  [makeTask({ task_id: 1, parent_task_id: '3' }), [false, 'IS_SELF']],
  [makeTask({ parent_task_id: '3', integration_status: 1 }), [false, 'HAS_PARENT']],
  [makeTask({ integration_status: 1, repeat_state: 1 }), [false, 'IS_SYNCED']],
  [makeTask({ repeat_state: 1, start_date: '2024-05-05' }), [false, 'IS_REPEAT']],
  [makeTask({ start_date: '2024-05-05', project_id: 2 }), [false, 'IS_IN_PAST']],
  [makeTask({ project_id: 2, phase_id: 0 }), [false, 'DIFF_PROJECT']],
  [makeTask({ phase_id: 0, task_id: '9' }), [false, 'DIFF_PHASE']],
  [makeTask({ task_id: '9' }), [false, 'IS_PARENT']],
])('%j can end a link: %j', (item, verdict) => {
  expect(isEligibleLinkTarget({ base }, item)).toEqual(verdict);
});

/**
 * Project 2 is archived, and project 3, used further down, isn't in the records at all.
 */
const reduxData = {
  user: { account_type_id: AccountType.Admin },
  projects: { 1: { active: true }, 2: { active: false } },
  phases: { 7: { active: true } },
};

// A task that already follows another can still start a link.
test.each([
  [makeTask({ parent_task_id: '3' }), true],
  [{ ...makeTask(), type: 'loggedTime' }, false],
  [makeTask({ integration_status: 1 }), false],
  [makeTask({ repeat_state: 1 }), false],
  [makeTask({ project_id: 2 }), false],
])('%j can start a link: %s', (item, isEligible) => {
  expect(isEligibleLinkSource(reduxData, item)).toBe(isEligible);
});

// A repeating task can't start or end a link, yet an existing link can be taken off it. The member
// is refused for lack of the right to edit the task.
test.each([
  [makeTask({ repeat_state: 1 }), AccountType.Admin, true],
  [makeTask({ project_id: 3 }), AccountType.Admin, false],
  [makeTask({ project_id: 2 }), AccountType.Admin, false],
  [{ ...makeTask(), type: 'timeoff' }, AccountType.Admin, false],
  [makeTask(), AccountType.Member, false],
])('%j, a link of which %s takes away: %s', (item, account_type_id, isRemovable) => {
  const user = { account_type_id };
  expect(isLinkRemovable({ ...reduxData, user }, item)).toBe(isRemovable);
});
