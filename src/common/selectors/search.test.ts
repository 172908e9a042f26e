/*
 * Checks when the me filter applies and how people and projects become linked through tasks and
 * logged time. Each test fills a store with just the records it needs and calls the selectors on
 * its state. The first runs a table of users against one stored account. The second gives persons
 * 12, 13 and 14 a different link each, so a result shows which record it came from.
 */
import { expect, test } from 'vitest';
import { AccountType, MemberAccessLevel } from '@/libs/types/account';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Task } from '@/libs/types/task';
import { createTestStore } from '../store/testing/createTestStore';
import {
  getMeFilter,
  getPeopleWithTasks,
  getTaskedPeopleByPhaseId,
  getTaskedPeopleByProjectId,
  isPersonTaskedInThePhase,
  isPersonTaskedInTheProject,
  isProjectWithTasks,
} from './search';

test.each<
  [isOn: boolean, who: string, user: Partial<CurrentUser>, type: AccountType, access: number]
>([
  [true, 'an admin who chose it', { people_id: 7, prefs: { me_filter: 1 } }, AccountType.Admin, 0],
  [false, 'a guest who chose it', { prefs: { me_filter: 1 } }, AccountType.Admin, 0],
  [false, 'an admin', { people_id: 7 }, AccountType.Admin, 0],
  [true, 'a member', { people_id: 7 }, AccountType.Member, 0],
  [
    false,
    'a member who may view others',
    { people_id: 7 },
    AccountType.Member,
    MemberAccessLevel.CanViewEveryoneEditNone,
  ],
  [
    false,
    'a user whose account is unknown',
    { people_id: 7, account_id: 71 },
    AccountType.Member,
    0,
  ],
])('the me filter is %s for %s', (isOn, _who, user, account_type, access) => {
  const account = { account_id: 70, name: '', email: '', department_filter: null };
  // The row's user is spread after account_id 70, so a row can replace it. With 71 no stored
  // account matches, and the right to view others can't be judged, so the filter stays off.
  const state = createTestStore({
    accounts: { accounts: { 70: { ...account, account_type, access } } },
    currentUser: { account_id: 70, ...user },
  }).getState();
  expect(getMeFilter(state)).toBe(isOn);
});

test('people are on a project or a phase through its tasks, projects also through logged time', () => {
  const task = { task_id: '1', project_id: 7, phase_id: 0, people_ids: [12], data_type: 'full' };
  const inPhase = { ...task, task_id: '2', phase_id: 3, people_ids: [13] };
  const entry = { logged_time_id: 'a', project_id: 8, people_id: 14, data_type: 'full' };
  const state = createTestStore({
    tasks: { tasks: { 1: task as Task, 2: inPhase as Task } },
    loggedTimes: { loggedTimes: { a: entry as LoggedTime } },
  }).getState();
  expect(getTaskedPeopleByProjectId(state, 7)).toEqual(new Set(['12', '13']));
  expect(getTaskedPeopleByPhaseId(state, 3)).toEqual(new Set(['13']));
  // 0 and undefined name no project or phase, although the first task has phase_id 0. Project 8
  // has logged time but no task, so nobody is tasked in it.
  for (const nothing of [0, 8, undefined]) {
    expect(getTaskedPeopleByProjectId(state, nothing).size).toBe(0);
    expect(getTaskedPeopleByPhaseId(state, nothing).size).toBe(0);
  }
  // Ids are compared as texts, so 12 and '12' give the same answer.
  expect([12, '12', 14].map((id) => isPersonTaskedInTheProject(state, 7, id))).toEqual([
    true,
    true,
    false,
  ]);
  expect(isPersonTaskedInThePhase(state, 3, 12)).toBe(false);
  expect([7, 8, 9].map((id) => isProjectWithTasks(state, id))).toEqual([true, true, false]);
  expect(getPeopleWithTasks(state)).toEqual(new Set([12, 13, 14]));
});
