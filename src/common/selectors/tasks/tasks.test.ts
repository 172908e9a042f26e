/*
 * Checks which tasks each selector lets through and when the schedule counts as loading. One
 * initial state is made up front, and each case spreads it and replaces the parts it is about, so
 * the cases don't affect each other.
 */
import { beforeAll, expect, test } from 'vitest';
import type { StoredTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import { getFullTasksList, getFullTasksMap, getIsScheduleLoading, getTasksMap } from '.';
import { getTasksList } from './getTasksList';

let initial: ReduxState;
beforeAll(() => {
  initializeTestConfig();
  initial = createTestStore().getState();
});

const task = (task_id: string, rest: Partial<StoredTask>) =>
  ({ task_id, project_id: 3, status: TaskStatusEnum.Scheduled, ...rest }) as StoredTask;

test('the schedule works with full tasks, and with drafts only in the project plan', () => {
  const full = task('10', { data_type: 'full' });
  const draft = task('9', { data_type: 'full', status: TaskStatusEnum.Draft });
  const found = task('8', { data_type: 'search' });
  // One task of each sort: full, full but a draft, and known to the search alone. They are written
  // in descending id, yet the lists are expected as 8, 9, 10.
  const tasks = { 10: full, 9: draft, 8: found };
  const state: ReduxState = { ...initial, tasks: { ...initial.tasks, tasks } };

  expect(getTasksList(state)).toEqual([found, draft, full]);
  expect(getFullTasksList(state)).toEqual([draft, full]);
  expect(getFullTasksMap(state)).toEqual({ 10: full });
  // A new state object whose tasks are untouched must give the very same map, or readers would
  // update for nothing.
  const later: ReduxState = { ...state, timer: { ...state.timer } };
  expect(getFullTasksMap(later)).toBe(getFullTasksMap(state));
  const inPlan: ReduxState = { ...state, appInfo: { ...state.appInfo, viewType: 'projects' } };
  expect(getFullTasksMap(inPlan)).toEqual({ 9: draft, 10: full });
  // The store has no project 3, so the task gets an empty record. This map also keeps tasks that
  // came from the search.
  expect(getTasksMap(state)[8]).toEqual({ ...found, project: {} });
});

test('the schedule is loading until all of it is there', () => {
  const loaded: ReduxState = {
    ...initial,
    search: { ...initial.search, contextState: 'LOADED' },
    people: { ...initial.people, loadState: 'LOADED' },
    oneOffs: { ...initial.oneOffs, loadState: 'LOADED' },
    tasks: { ...initial.tasks, isLoading: false },
    timeoffs: { ...initial.timeoffs, isLoading: false },
  };
  expect(getIsScheduleLoading(loaded)).toBe(false);
  // Puts back one unloaded part at a time, which proves that each of them alone keeps the schedule
  // loading.
  for (const kind of ['search', 'people', 'oneOffs'] as const) {
    expect(getIsScheduleLoading({ ...loaded, [kind]: initial[kind] })).toBe(true);
  }
  for (const kind of ['tasks', 'timeoffs'] as const) {
    const isLoading = { ...loaded[kind], isLoading: true };
    expect(getIsScheduleLoading({ ...loaded, [kind]: isLoading })).toBe(true);
  }
});
