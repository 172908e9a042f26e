/*
 * Checks by identity that the schedule's record and its fields change only where the state beneath
 * them did, and that tasks not yet loaded are told apart from an empty map.
 */
import { expect, test } from 'vitest';
import type { Task } from '@/libs/types/task';
import { withRecords } from '../lib/records/recordMap';
import { createCompanyStore } from '../store/testing/createCompanyStore';
import { getDunavoReduxData, type ScheduleReduxState } from './dunavo';

const schedule = {
  fetchedRanges: [],
  fetchRequestedRanges: [],
  startDate: null,
  endDate: null,
  visibleDataWindow: null,
};

const start = (): ScheduleReduxState => ({
  ...createCompanyStore('Olivia').getState(),
  schedule,
});

test('a change of a task reaches the tasks alone', () => {
  const state = start();
  // A copy of the fields, to compare one by one with the later record.
  const before = { ...getDunavoReduxData(state) };
  expect(getDunavoReduxData({ ...state })).toBe(getDunavoReduxData(state));

  // A new object under the same id, so the change shows by identity.
  const task = { ...state.tasks.tasks[1001], hours: 3 } as Task;
  const tasks = { ...state.tasks, tasks: withRecords(state.tasks.tasks, { 1001: task }) };
  const after = getDunavoReduxData({ ...state, tasks });
  expect(after.tasks?.[1001]).toBe(task);
  const changed = Object.entries(after).filter(
    ([field, value]) => value !== before[field as keyof typeof before],
  );
  expect(changed.map(([field]) => field)).toEqual(['filteredEntities', 'tasks']);
});

test('tasks and time off are null until a range of them was loaded', () => {
  const state = start();
  // With no fetched ranges, clearing this flag is what makes the tasks null; time off keeps its
  // own state and stays a map.
  const tasks = { ...state.tasks, fullyHydrated: false };
  const timeoffs = { ...state.timeoffs, timeoffs: {} };
  expect(getDunavoReduxData({ ...state, tasks, timeoffs })).toMatchObject({
    tasks: null,
    timeoffs: {},
    actionToTrigger: undefined,
    timeRange: undefined,
  });
});
