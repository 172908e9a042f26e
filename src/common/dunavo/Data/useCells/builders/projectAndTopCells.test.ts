/*
 * Checks how project bars share out their lines, and what the cells of project rows and of the
 * header hold. Several cases hide the weekend, because a bar that begins on a hidden day is drawn
 * from another week than its dates suggest.
 */
import { expect, test } from 'vitest';
import { createTestEngine } from '../../../testing/createTestEngine';
import { loadProjectRows } from '../../../testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makeHoliday,
  makeMilestone,
  makePhase,
  makeTimeoff,
  SATURDAY,
  WEDNESDAY,
} from '../../../testing/records';
import { buildProjectRowSortData } from './projectRowSortData';

const SUNDAY = '2024-05-05';
const NEXT_SUNDAY = '2024-05-12';
const NEXT_MONDAY = '2024-05-13';
const PROJECT_ROW = 'project-1';
/**
 * In weeks that begin on Sunday this leaves Monday to Friday, with Monday at index 0.
 */
const WITHOUT_WEEKENDS = { leftHiddenDays: 1, rightHiddenDays: 1 };

test('bars that share a day stand below each other, the earliest and longest on top', () => {
  const phase = (id: number, start_date: string, end_date: string, phase_name = '') =>
    makePhase(id, { start_date, end_date, phase_name });
  const bars = [
    makeMilestone(1, { date: '2024-05-06', end_date: null }),
    phase(5, '2024-05-11', '2024-05-12'),
    phase(4, '2024-05-05', '2024-05-06'),
    phase(3, '2024-05-01', '2024-05-10'),
    phase(9, '2024-06-01', '2024-06-02', 'b'),
    phase(8, '2024-06-01', '2024-06-02', 'b'),
    phase(7, '2024-06-01', '2024-06-02', 'a'),
    phase(6, '2024-06-01', '2024-06-03', 'z'),
  ];
  expect(buildProjectRowSortData(bars)).toEqual({
    'phase-3': 0,
    'phase-4': 1,
    'milestone-1': 2,
    'phase-5': 0,
    'phase-6': 0,
    'phase-7': 1,
    'phase-8': 2,
    'phase-9': 3,
  });
});

test.each([
  ['a Saturday to Monday', SATURDAY, NEXT_MONDAY, 3, 1],
  ['a whole week', SUNDAY, SATURDAY, 7, 5],
  ['two weeks', SUNDAY, '2024-05-18', 14, 10],
  ['a Saturday', SATURDAY, SATURDAY, 1, 0],
])('%s without weekends', (_what, start_date, end_date, length, visibleLength) => {
  const engine = createTestEngine(WITHOUT_WEEKENDS);
  const phase = makePhase(30, { start_date, end_date });
  loadProjectRows(engine, { phase: [phase] });
  // Reading builds the cell, and that writes both lengths on the phase itself: length counts all
  // its days, visibleLength only those in sight.
  engine.read(PROJECT_ROW, start_date);
  expect(phase).toMatchObject({ length, visibleLength });
});

test.each([
  ['phase', PROJECT_ROW, NEXT_MONDAY],
  ['timeRange', 'top', SATURDAY],
] as const)('a %s is drawn from its first week in sight', (type, row, neededDay) => {
  const engine = createTestEngine(WITHOUT_WEEKENDS);
  const span = { start_date: SATURDAY, end_date: '2024-05-21' };
  loadProjectRows(engine, { phase: [makePhase(30, span)] });
  engine.load('timeRange', [{ time_range_id: 1, ...span }]);
  // The Saturday is hidden, so the phase is drawn from the following Monday's week. A time range
  // names the Saturday's own week instead, even though nothing of it shows there.
  const dependsOnCols = [engine.dates.toDescriptor(neededDay)[0]];

  expect(engine.read(row, SATURDAY)).toMatchObject({ items: [], dependsOnCols });
  expect(engine.read(row, NEXT_MONDAY)).toMatchObject({
    items: [{ type, x: 0, w: 5, isStart: true, isEnd: true }],
    dependsOnCols: [],
  });
  // The span ends on this Tuesday, yet isEnd is false: a bar is drawn whole from its first cell,
  // which alone carries both flags.
  expect(engine.read(row, '2024-05-20')).toMatchObject({
    items: [{ type, x: 0, w: 2, isStart: false, isEnd: false }],
    dependsOnCols,
  });
});

test('a project row holds milestones, phases and the selection, and is as high as its bars', () => {
  const engine = createTestEngine();
  loadProjectRows(engine, { milestone: [makeMilestone(20)], phase: [makePhase(30)] });
  const entity = { isProjectRow: true, project_id: 1, start_date: MONDAY, end_date: WEDNESDAY };
  engine.dispatch({ type: 'SET_SELECTION', rowId: PROJECT_ROW, entity });
  // The phase begins on Monday, before the milestone, and so stands above it. Items come in order
  // of their keys, not of y, and the selection adds nothing to the height.
  expect(engine.read(PROJECT_ROW)).toMatchObject({
    height: 2,
    items: [
      { type: 'milestone', x: 3, w: 1, y: 1 },
      { type: 'phase', x: 1, w: 5, y: 0 },
      { type: 'selection', x: 1, w: 3 },
    ],
  });
});

test('the header marks the days of holidays, public holidays and milestones', () => {
  const engine = createTestEngine(WITHOUT_WEEKENDS);
  const holiday = makeHoliday(1, FRIDAY, NEXT_MONDAY);
  const publicHoliday = makeTimeoff(2, {
    region_holiday_id: 9,
    start_date: FRIDAY,
    end_date: FRIDAY,
  });
  const milestone = makeMilestone(3, { date: FRIDAY, end_date: null });
  loadProjectRows(engine, { milestone: [milestone] });
  engine.load('timeoff', [makeTimeoff(4, { start_date: FRIDAY, end_date: FRIDAY }), publicHoliday]);
  engine.load('holiday', [holiday]);
  // Index 4 is Friday. The holiday leads although it was loaded last, and time off 4 is missing
  // because it has no region_holiday_id.
  expect(engine.read('top')?.highlights?.[4]).toEqual([holiday, publicHoliday, milestone]);
  expect(engine.read('top')?.highlights?.[2]).toBeUndefined();
  // Of the next week the holiday covers Sunday, which is hidden, and Monday, which is index 0.
  expect(engine.read('top', NEXT_SUNDAY)?.highlights).toEqual([[holiday]]);
});
