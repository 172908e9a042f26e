import { expect, test } from 'vitest';
import { createTestEngine, makePerson } from '../../../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  SATURDAY,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../../testing/records';
import type { TaskEntity } from '../../../../types/entities';
import { createGestures } from '../testing/gestures';

const OTHER_ID = 8;
const OTHER_ROW = `person-${OTHER_ID}`;
const NEXT_MONDAY = '2024-05-13';
const NEXT_TUESDAY = '2024-05-14';
const NEXT_WEDNESDAY = '2024-05-15';

const createGrid = (
  tasks: readonly TaskEntity[],
  {
    other = makePerson(),
    ...settings
  }: Parameters<typeof createTestEngine>[0] & {
    other?: ReturnType<typeof makePerson>;
  } = {},
) => {
  const people = { [PERSON_ID]: makePerson(), [OTHER_ID]: other };
  const engine = createTestEngine({ people, ...settings });
  engine.load('task', tasks);
  const gestures = createGestures(engine);
  const getSpan = (id: string) => {
    const { start_date, end_date } = gestures.findEntity('task', id);
    return [start_date, end_date];
  };
  return { engine, getSpan, ...gestures };
};

test.each([
  ['right over the weekend', [FRIDAY, NEXT_TUESDAY], 1, [NEXT_MONDAY, NEXT_WEDNESDAY]],
  ['left onto the weekend', [NEXT_MONDAY, NEXT_TUESDAY], -1, [FRIDAY, NEXT_MONDAY]],
  ['back, to where it ended on a day off', [MONDAY, SATURDAY], 0, [MONDAY, SATURDAY]],
] as const)('a drag %s', (_where, [start_date, end_date], dayDelta, span) => {
  const { drag, findItem, getSpan } = createGrid([makeTask('1', { start_date, end_date })]);
  const { step } = drag(findItem('task', '1'));
  step({ dayDelta: 3 });
  step({ dayDelta });
  expect(getSpan('1')).toEqual(span);
});

test('a task never goes beyond the employment of the person it is dragged to', () => {
  const task = makeTask('1', { start_date: NEXT_MONDAY, end_date: '2024-05-17' });
  const { drag, findEntity, findItem, getSpan } = createGrid([task], {
    other: makePerson({ end_date: NEXT_WEDNESDAY }),
  });
  drag(findItem('task', '1')).step({ dayDelta: 1, rowId: OTHER_ROW });
  expect(getSpan('1')).toEqual([THURSDAY, NEXT_WEDNESDAY]);
  expect(findEntity('task', '1').people_ids).toEqual([OTHER_ID]);
});

test('an employment that ends on a weekend takes no day from the task', () => {
  const task = makeTask('1', { start_date: MONDAY, end_date: WEDNESDAY });
  const { drag, findItem, getSpan } = createGrid([task], {
    other: makePerson({ end_date: SATURDAY }),
  });
  drag(findItem('task', '1')).step({ dayDelta: 4, rowId: OTHER_ROW });
  expect(getSpan('1')).toEqual([WEDNESDAY, FRIDAY]);
});

test('a task that is longer than the employment stays with its person', () => {
  const { drag, findEntity, findItem, getSpan } = createGrid([makeTask('1')], {
    other: makePerson({ start_date: MONDAY, end_date: THURSDAY }),
  });
  const { step } = drag(findItem('task', '1'));
  step({ dayDelta: 1 });
  step({ dayDelta: 2, rowId: OTHER_ROW });
  expect(getSpan('1')).toEqual([TUESDAY, NEXT_MONDAY]);
  expect(findEntity('task', '1').people_ids).toEqual([PERSON_ID]);
});

test('selected tasks follow by as many work days, each on its own row', () => {
  const { drag, findItem, getSpan } = createGrid(
    [
      makeTask('1', { start_date: MONDAY, end_date: MONDAY }),
      makeTask('2', { start_date: FRIDAY, end_date: FRIDAY, people_ids: [OTHER_ID] }),
    ],
    { other: makePerson({ work_days_hours: [0, 8, 0, 8, 8, 8, 0] }) },
  );
  const { step } = drag(findItem('task', '1'), findItem('task', '2'));
  step({ dayDelta: 2 });
  expect([getSpan('1'), getSpan('2')]).toEqual([
    [WEDNESDAY, WEDNESDAY],
    [NEXT_WEDNESDAY, NEXT_WEDNESDAY],
  ]);
});

const chain = (ids: readonly string[]) =>
  ids.map((task_id, index) =>
    makeTask(task_id, {
      start_date: MONDAY,
      end_date: TUESDAY,
      root_task_id: '1',
      parent_task_id: ids[index - 1] ?? null,
    }),
  );

test.each([
  ['the first task of a chain', ['1']],
  ['the first two', ['1', '2']],
])('with %s the others move once', (_what, dragged) => {
  const { drag, engine, findItem, getSpan, takeChanges } = createGrid(chain(['1', '2', '3']));
  const { step, stop } = drag(...dragged.map((id) => findItem('task', id)));
  step({ dayDelta: 1 });
  step({ dayDelta: 3 });
  step({ dayDelta: 2 });
  const span = [WEDNESDAY, THURSDAY];
  expect(['1', '2', '3'].map(getSpan)).toEqual([span, span, span]);
  stop();
  expect(['1', '2', '3'].map(getSpan)).toEqual([span, span, span]);
  expect(takeChanges().map((change) => change.type !== 'error' && change.id)).toEqual([
    '1',
    '2',
    '3',
  ]);
  expect(engine.getState().pendingChanges).toEqual([]);
});

test.each([
  [0, 'first', TUESDAY, WEDNESDAY],
  [0, 'last', TUESDAY, WEDNESDAY],
  [2, 'first', THURSDAY, FRIDAY],
  [2, 'last', THURSDAY, FRIDAY],
])('a task dragged on by %i days stays there, its leader’s drop ending %s', (...row) => {
  const [dayDelta, leaderEnds, ...span] = row;
  const { drag, findItem, getSpan, takeChanges } = createGrid(chain(['1', '2', '3']));
  const leader = drag(findItem('task', '1'));
  leader.step({ dayDelta: 1 });
  const follower = drag(findItem('task', '2'));
  follower.step({ dayDelta });
  const drops = leaderEnds === 'first' ? [leader, follower] : [follower, leader];
  const changes = drops.flatMap(({ stop }) => {
    stop();
    return takeChanges();
  });
  expect(['1', '2', '3'].map(getSpan)).toEqual([[TUESDAY, WEDNESDAY], span, span]);
  // Each is saved once, from where the service has it.
  expect(changes).toHaveLength(3);
  for (const change of changes) {
    expect(change).toMatchObject({ originalEntity: { start_date: MONDAY } });
  }
});

test('a linked task never begins before the one that it follows', () => {
  const [first, second] = chain(['1', '2']);
  const { drag, findItem, getSpan } = createGrid([
    { ...(first as TaskEntity), start_date: WEDNESDAY, end_date: FRIDAY },
    { ...(second as TaskEntity), start_date: FRIDAY, end_date: FRIDAY },
  ]);
  drag(findItem('task', '2')).step({ dayDelta: -4 });
  expect(getSpan('2')).toEqual([WEDNESDAY, WEDNESDAY]);
});

test('one of several assignees is never replaced by a drag', () => {
  const task = makeTask('1', { people_ids: [PERSON_ID, 9] });
  const { drag, findEntity, findItem } = createGrid([task]);
  drag(findItem('task', '1')).step({ dayDelta: 0, rowId: OTHER_ROW });
  expect(findEntity('task', '1').people_ids).toEqual([PERSON_ID, 9]);
});

test('time off stays with its person where the user may not edit it', () => {
  const { drag, engine, findEntity, findItem } = createGrid([]);
  engine.load('timeoff', [makeTimeoff(5)]);
  drag(findItem('timeoff', 5)).step({ dayDelta: 1, rowId: OTHER_ROW });
  expect(findEntity('timeoff', 5)).toMatchObject({
    people_ids: [PERSON_ID],
    start_date: THURSDAY,
    end_date: THURSDAY,
  });
});

test('in the own log, time stays in its week', () => {
  const view = { logTimeView: true, logMyTimeView: true };
  const { drag, engine, findEntity, findItem } = createGrid([], view);
  engine.load('loggedTime', [makeLoggedTime('a')]);
  const { step } = drag(findItem('loggedTime', 'a'));
  step({ dayDelta: 2 });
  step({ dayDelta: 7 });
  expect(findEntity('loggedTime', 'a').date).toBe(THURSDAY);
});

test('a drag that would leave another record without a work day is refused', () => {
  const { drag, engine, findEntity, findItem } = createGrid([], {
    other: makePerson({ end_date: SATURDAY }),
  });
  const people_ids = [OTHER_ID];
  const task = makeTask('2', { start_date: TUESDAY, end_date: FRIDAY, people_ids });
  engine.load('task', [
    makeTask('1', { start_date: FRIDAY, end_date: SATURDAY, people_ids }),
    task,
  ]);
  engine.load('timeoff', [
    makeTimeoff(5, { start_date: MONDAY, end_date: MONDAY, people_ids, full_day: 1 }),
  ]);
  const { step } = drag(findItem('timeoff', 5));
  step({ dayDelta: 1 });
  step({ dayDelta: 4 });
  expect(findEntity('timeoff', 5).start_date).toBe(TUESDAY);
  expect(findEntity('task', '2').start_date).toBe(WEDNESDAY);
  // The record itself changes only when the edit is saved.
  expect(task.start_date).toBe(TUESDAY);
  expect(engine.getState().pendingChanges).toMatchObject([{ id: '2', start_date: WEDNESDAY }]);
});
