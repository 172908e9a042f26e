/*
 * Pulls hours, the edges of tasks, phases and time ranges, and a single repetition, then checks
 * the records after the pull and the changes after the stop. Edge distances count from where the
 * edge was pressed, so several pulls of one gesture replace one another instead of adding up.
 */
import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import { keyBy } from '../../../../../lib/keyBy';
import { createTestEngine, makePerson } from '../../../../testing/createTestEngine';
import { loadProjectRows } from '../../../../testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makeMilestone,
  makePhase,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../../testing/records';
import type { DataType, ScheduleEntity } from '../../../../types/entities';
import { createGestures } from '../testing/gestures';

const NEXT_MONDAY = '2024-05-13';

const createGrid = (records: Partial<Record<DataType, readonly ScheduleEntity[]>>) => {
  // The hours run from Sunday to Saturday, so Wednesday is the shortest work day with 6.5.
  const people = { [PERSON_ID]: makePerson({ work_days_hours: [0, 8, 8, 6.5, 8, 8, 0] }) };
  const engine = createTestEngine({ people });
  for (const [type, list] of Object.entries(records)) engine.load(type as DataType, list);
  return { engine, ...createGestures(engine) };
};

// The sum is kept to quarters of an hour between 0.25 and 24: 2 - 3 gives 0.25, 2 + 30 gives 24,
// and 2.1 + 5.5 = 7.6 becomes 7.5.
test.each([
  [2, -3, 0.25],
  [2, 30, 24],
  [2.1, 5.5, 7.5],
])('%d hours pulled by %d are %d', (hours, hourDelta, expected) => {
  const { findEntity, findItem, resize } = createGrid({ task: [makeTask('1', { hours })] });
  resize(findItem('task', '1')).pullDown(hourDelta);
  expect(findEntity('task', '1').hours).toBe(expected);
});

test('time off pulled to the length of the shortest day takes it, and what is under it', () => {
  const off = makeTimeoff(5, { full_day: null, hours: 2, start_date: MONDAY });
  const { findEntity, findItem, resize, takeChanges } = createGrid({
    task: [makeTask('1', { start_date: WEDNESDAY })],
    timeoff: [off],
  });
  const { pullDown, stop } = resize(findItem('timeoff', 5));
  pullDown(12);
  // 2 + 12 hours would be 14, but Wednesday has only 6.5. With that day filled by the time off,
  // the task under it starts on Thursday after the stop.
  expect(findEntity('timeoff', 5).hours).toBe(6.5);
  stop();
  expect(takeChanges()).toMatchObject([
    { id: '1', start_date: THURSDAY, parentAssociation: { timeoff_id: 5 } },
    { id: 5, originalEntity: { hours: 2 } },
  ]);
});

// From Friday the 10th, 3 days lead to Monday the 13th. Saturday is no work day and Tuesday lies
// before the start, so those two pulls leave Friday in place.
test.each([
  ['over the weekend', 'R', 3, [WEDNESDAY, NEXT_MONDAY]],
  ['onto the weekend', 'R', 1, [WEDNESDAY, FRIDAY]],
  ['past its other end', 'R', -3, [WEDNESDAY, FRIDAY]],
  ['to its other end', 'R', -2, [WEDNESDAY, WEDNESDAY]],
  ['to the left', 'L', -2, [MONDAY, FRIDAY]],
] as const)('an edge pulled %s', (_where, edge, dayDelta, span) => {
  const { findEntity, findItem, resize } = createGrid({
    task: [makeTask('1', { start_date: WEDNESDAY })],
  });
  resize(findItem('task', '1')).pull(edge, dayDelta);
  const { start_date, end_date } = findEntity('task', '1');
  expect([start_date, end_date]).toEqual(span);
});

test('linked tasks follow the end, and are pushed by the start', () => {
  const links = { root_task_id: '1', parent_task_id: '1' };
  const task = [
    makeTask('1', { root_task_id: '1', end_date: WEDNESDAY }),
    makeTask('2', { ...links, start_date: MONDAY, end_date: MONDAY }),
  ];
  const { findEntity, findItem, resize } = createGrid({ task });
  const { pull } = resize(findItem('task', '1'));
  // The end moves two work days, from Wednesday to Friday, and takes the follower from Monday to
  // Wednesday; back at 0 the follower returns as well.
  pull('R', 2);
  expect(findEntity('task', '2').start_date).toBe(WEDNESDAY);
  pull('R', 0);
  expect(findEntity('task', '2').start_date).toBe(MONDAY);
  // The start passes the follower's Monday, and a follower may not begin before its parent.
  pull('L', 1);
  expect(findEntity('task', '2').start_date).toBe(TUESDAY);
});

test.each([0, 1200])(
  'a phase stays around its tasks and milestones, beside %i others',
  (others) => {
    const weekly = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-05-16' };
    const inside = { phase_id: 30, start_date: WEDNESDAY, end_date: THURSDAY };
    const grid = createGrid({});
    const tasks = Array.from({ length: others }, (_task, index) => makeTask(`other ${index}`));
    const data = keyBy([makeTask('1', { ...inside, ...weekly }), ...tasks], 'task_id');
    grid.engine.dispatch({ type: 'LOAD_DATA', dataType: 'task', data, lazyProcessing: true });
    loadProjectRows(grid.engine, {
      phase: [makePhase(30, { start_date: '2024-05-01', end_date: '2024-05-30' })],
      milestone: [makeMilestone(20, { phase_id: 30, date: TUESDAY, end_date: null })],
    });
    const { findEntity, findItem, resize } = grid;
    const right = resize(findItem('phase', 30));
    // 25 days back from the 30th would be the 5th, but the last repetition ends on the 16th; 10
    // days on from the 1st would be the 11th, but the milestone is on the 7th. From the 7th to the
    // 16th are 10 days.
    right.pull('R', -25);
    right.stop();
    const left = resize(findItem('phase', 30));
    left.pull('L', 10);
    left.stop();
    const phase = findEntity('phase', 30);
    expect(phase).toMatchObject({ start_date: TUESDAY, end_date: '2024-05-16', length: 10 });
    expect(phase.min_end_date ?? phase.max_start_date).toBeUndefined();
  },
);

test('a time range never grows beyond its limit', () => {
  const range = { time_range_id: 1, start_date: MONDAY, end_date: FRIDAY };
  const { findEntity, findItem, resize } = createGrid({ timeRange: [range] });
  // 100 days after Friday would be 2024-08-18.
  resize(findItem('timeRange', 1)).pull('R', 100);
  expect(findEntity('timeRange', 1)).toMatchObject({
    end_date: '2024-08-06',
    range_mode: 'custom',
  });
});

test('a resized repetition leaves its series alone', () => {
  const weekly = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-05-31' };
  const task = makeTask('1', { ...weekly, end_date: TUESDAY });
  const { findItem, resize, takeChanges } = createGrid({ task: [task] });
  // The second occurrence, a week after the first: Monday the 13th to Tuesday the 14th, pulled to
  // Wednesday.
  const { pull, stop } = resize(findItem('task', '1', 1));
  pull('R', 1);
  stop();
  expect(takeChanges()).toMatchObject([
    { entity: { instanceCount: 1, start_date: NEXT_MONDAY, end_date: '2024-05-15' } },
  ]);
  expect(task).toMatchObject({ start_date: MONDAY, end_date: TUESDAY });
});
