/*
 * Checks the parts of the schedule report on small hand-made data: the dates of its header, the
 * grouping of items into entries, and the lists of holidays and milestones. The tests share one
 * request without filters, and the grouping test spreads it into a second one that has them.
 */
import { expect, test } from 'vitest';
import { datesCreator } from '@/libs/dates/datesCreator';
import { makeHoliday, makeMilestone, makeTask, makeTimeoff } from '../../testing/records';
import type { CellItem, DayHighlight } from '../../types/cell';
import type { CellStore } from '../../types/engine';
import type { ReportRequest } from './ReportRequest';
import { buildDayHeader, buildWeekHeader } from './reportHeader';
import { buildHolidays, buildMilestones } from './reportHighlights';
import { addHours, type ReportData, registerItem } from './reportItems';

const request: ReportRequest = {
  startDate: '2024-05-07',
  endDate: '2024-05-14',
  leftHiddenDays: 1,
  rightHiddenDays: 1,
  filters: [],
  projects: {
    1: { project_name: 'Harbour', client_name: 'No Client' },
    2: { project_name: 'Lane', client_name: 'Quay' },
  },
};

const taskItem = (id: string, project_id: number) =>
  ({ type: 'task', entityId: id, entity: makeTask(id, { project_id, name: 'Draw' }) }) as CellItem;
const timeoffItem = (id: number, region_holiday_id?: number) =>
  ({ type: 'timeoff', entityId: id, entity: makeTimeoff(id, { region_holiday_id }) }) as CellItem;

test('the header has the visible days of the range, or the first day of each week', () => {
  const dates = datesCreator({ leftHiddenDays: 1, rightHiddenDays: 1 });
  const [column] = dates.toDescriptor('2024-05-07');
  // 7 May 2024 is a Tuesday. The weekend of 11 and 12 May is missing because one day is hidden at
  // each end of the week.
  expect(buildDayHeader(column, column + 1, dates, request).dates).toEqual([
    '2024-05-07',
    '2024-05-08',
    '2024-05-09',
    '2024-05-10',
    '2024-05-13',
    '2024-05-14',
  ]);
  // The first week is listed by its Monday, 6 May, although the range only starts on the day
  // after.
  expect(buildWeekHeader(column, column + 1, dates, request).dates).toEqual([
    '2024-05-06',
    '2024-05-13',
  ]);
});

test('like items share an entry, and so do all that the filters leave out', () => {
  const data: ReportData = { tasks: {}, timeoffs: {} };
  // Tasks 1 and 2 are not in the set, so they are left out. There is no set for time off at all,
  // which leaves out all time off under this request.
  const filtered = {
    ...request,
    filters: ['a filter'],
    filteredEntities: { task: new Set(['3', '4', '5']) },
  };
  for (const [id, projectId] of [
    ['1', 1],
    ['2', 2],
    ['3', 1],
    ['4', 1],
    ['5', 2],
  ] as const) {
    addHours(registerItem(filtered, data, taskItem(id, projectId)), '2024-05-07', 2);
  }
  registerItem(filtered, data, timeoffItem(1));
  // The request without filters is used here, so this one gets an entry of its own next to the
  // shared one.
  registerItem(request, data, timeoffItem(2));

  const dateData = { '2024-05-07': 4 };
  // Tasks 1 and 2 share the first entry although their projects differ, 2 + 2 = 4 hours. Tasks 3
  // and 4 are alike and also make 4, and task 5 stays alone with 2. The order is that in which the
  // entries were created.
  expect(Object.values(data.tasks)).toEqual([
    { name: '(All others)', project: '', client: '', notes: '', dateData },
    { name: 'Draw', project: 'Harbour', client: '', notes: '', dateData },
    { name: 'Draw', project: 'Lane', client: 'Quay', notes: '', dateData: { '2024-05-07': 2 } },
  ]);
  expect(Object.values(data.timeoffs).map(({ name }) => name)).toEqual(['(All others)', 1]);
  expect(() => registerItem(filtered, data, timeoffItem(3, 8))).toThrow('Unknown item type');
});

test('holidays and milestones are listed once, the longer first', () => {
  const long = makeHoliday(1, '2024-05-10', '2024-05-13');
  const short = makeHoliday(2, '2024-05-10');
  const publicHoliday = makeTimeoff(3, { region_holiday_id: 9, timeoff_notes: 'May Day' });
  const milestones = [makeMilestone(4, { end_date: null }), makeMilestone(5, { project_id: 3 })];
  // The long holiday is in both weeks and after the short one in the first, so the test covers
  // both the removal of repeats and the sorting.
  const weeks: Record<string, (DayHighlight[] | undefined)[]> = {
    'top:7': [undefined, [publicHoliday, ...milestones], [short, long]],
    'top:8': [[long]],
  };
  const cells = { _getCell: (key: string) => ({ highlights: weeks[key] }) } as unknown as CellStore;

  expect(buildHolidays(cells, 7, 9).map(({ name, end_date }) => [name, end_date])).toEqual([
    ['May Day', '2024-05-08'],
    ['Holiday 1', '2024-05-13'],
    ['Holiday 2', '2024-05-10'],
  ]);
  // Milestone 4 has no end date and ends on the day it starts. Milestone 5 is missing, as its
  // project 3 is not among those of the request.
  expect(buildMilestones(cells, 7, 9, request)).toEqual([
    { name: 'Milestone 4', project_id: 1, start_date: '2024-05-08', end_date: '2024-05-08' },
  ]);
});
