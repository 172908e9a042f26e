import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import type { RawTask } from '@/libs/types/task';
import {
  formatStatus,
  formatTask,
  formatTaskId,
  formatTimeoff,
  mapHolidayV1ToV3,
  toNumberList,
} from './formatters';

const rawTask: RawTask = {
  task_id: 123,
  project_id: 4,
  start_date: '2024-05-01',
  end_date: '2024-05-02',
  hours: 8,
  status: 2,
  billable: true,
};

test('a task of older field names gets the store’s form', () => {
  const raw = {
    ...rawTask,
    task_name: '\u{1f680} Client’s launch – €5… ',
    task_notes: 'soon',
    people_id: 7,
    priority: 2,
    phase_id: '5',
    root_task_id: 120,
    start_time: '09:30:00',
    repeat_end: '2024-06-01',
    repeat_end_date: '2024-07-01',
    colour_of_the_day: 'red',
  };
  const task = formatTask(raw);
  expect(task).toMatchObject({
    task_id: '123',
    name: 'Client’s launch – €5…',
    notes: 'soon',
    people_ids: [7],
    priority_info: { 7: 2 },
    phase_id: 5,
    root_task_id: '120',
    start_time: '09:30',
    billable: 1,
    repeat_end_date: '2024-06-01',
    repeat_state: RepeatState.None,
    integration_status: 0,
    data_type: 'full',
    repeat_end: '2024-06-01',
    colour_of_the_day: 'red',
  });
  expect(task).not.toHaveProperty('people_id');
  expect(task).not.toHaveProperty('priority');
});

test.each([
  ['\u{1f382}', ''],
  [2024, 2024],
])('a task that came as %j is named %j', (name, shown) => {
  expect(formatTask({ ...rawTask, name: name as string }).name).toBe(shown);
});

test('a task of several people keeps their priorities, and its people in the order of texts', () => {
  const task = formatTask({
    ...rawTask,
    people_ids: [3, 12],
    priority: 1,
    priority_info: { 3: 4 },
  });
  expect(task).toMatchObject({ people_ids: [12, 3], priority_info: { 3: 4 }, start_time: '' });
});

test('a live update of a repetition lands on the task itself', () => {
  const raw = { ...rawTask, task_id: '123_2' };
  expect(formatTask(raw, formatTaskId(raw)).task_id).toBe('123');
});

test('a full-day time off has no hours, and an emptied repeat end counts', () => {
  const timeoff = formatTimeoff(
    {
      timeoff_id: '9_1',
      timeoff_type_id: 1,
      start_date: '2024-05-01',
      end_date: '2024-05-01',
      full_day: 1,
      hours: 8,
      repeat_end: null,
      repeat_end_date: '2024-07-01',
    },
    '9',
  );
  expect(timeoff).toMatchObject({ timeoff_id: 9, hours: null, people_ids: [], start_time: '' });
  expect(timeoff.repeat_end_date).toBeNull();
});

test('a status is copied only to move its repeat end', () => {
  const status = {
    status_id: 1,
    status_type_id: 2,
    people_id: 3,
    start_date: '2024-05-01',
    end_date: '2024-05-01',
  };
  expect(formatStatus(status)).toBe(status);
  expect(formatStatus({ ...status, repeat_end: '2024-06-01' })).toEqual({
    ...status,
    repeat_end_date: '2024-06-01',
  });
});

test('ids that came as texts become numbers', () => {
  const day = '2024-12-25';
  const old = { holiday_id: '42', holiday_name: 'Christmas', date: day, end_date: day };
  const holiday = { holiday_id: 42, name: 'Christmas', date: day, end_date: day };
  expect(mapHolidayV1ToV3(old)).toEqual(holiday);
  expect(mapHolidayV1ToV3(null)).toBeNull();
  expect(toNumberList(['5', 0, '', null, '7'])).toEqual([5, 7]);
});
