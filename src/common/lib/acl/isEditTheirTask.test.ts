/*
 * Checks that three things must hold at once: the member account type, exactly one person on the
 * task, and that person being the user.
 */
import { expect, test } from 'vitest';
import { isEditTheirTask } from './isEditTheirTask';

test('only a member edits "their" task, and only when it is theirs alone', () => {
  const member = { account_tid: 4, people_id: 7 };
  expect(isEditTheirTask(member, { people_ids: [7] })).toBe(true);
  expect(isEditTheirTask(member, { people_ids: [7, 8] })).toBe(false);
  expect(isEditTheirTask({ ...member, account_tid: 2 }, { people_ids: [7] })).toBe(false);
  expect(isEditTheirTask(undefined, { people_ids: [7] })).toBe(false);
});
