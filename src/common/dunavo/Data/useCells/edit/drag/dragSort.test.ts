import { expect, test } from 'vitest';
import { createTestEngine } from '../../../../testing/createTestEngine';
import { MONDAY, makeTask, PERSON_ID, TUESDAY } from '../../../../testing/records';
import type { CellItem } from '../../../../types/cell';
import { createGestures, PERSON_ROW } from '../testing/gestures';

/** One-day tasks of 4 hours, from top to bottom, above the dragged one. */
const createGrid = (priorities: readonly number[]) => {
  const engine = createTestEngine();
  const makeDay = (id: string, priority: number) =>
    makeTask(id, { end_date: MONDAY, priority_info: { [PERSON_ID]: priority } });
  engine.load('task', [
    ...priorities.map((priority, index) => makeDay(`${index + 1}`, priority)),
    makeDay('99', 500),
  ]);
  const gestures = createGestures(engine);
  const drag = gestures.drag(gestures.findItem('task', '99'));
  drag.step({ dayDelta: 0 });
  const [colIdx] = engine.dates.toDescriptor(MONDAY);
  const sort = (cellHour: number) =>
    engine.dispatch({ type: 'DRAG_SORT', rowId: PERSON_ROW, colIdx, direction: 'R', cellHour });
  const getPriority = (id: string) =>
    gestures.findEntity('task', id).priority_info?.[PERSON_ID] ?? 0;
  return { engine, sort, getPriority, ...gestures, ...drag };
};

test.each([
  ['to the top', [20, 30], 0, 10, [20, 30]],
  ['between', [20, 30], 4, 25, [20, 30]],
  ['between close ones', [20, 21, 22], 4, 25, [20, 31, 32]],
  ['between equal ones', [0, 0], 4, 5, [0, 10]],
  ['to the bottom', [20, 30], 9, 40, [20, 30]],
] as const)('a task dragged %s gets its place by priority', (_where, given, hour, own, others) => {
  const { getPriority, sort } = createGrid(given);
  sort(hour);
  expect(getPriority('99')).toBe(own);
  expect(given.map((_priority, index) => getPriority(`${index + 1}`))).toEqual(others);
});

test('a pointer that stays where it is changes nothing', () => {
  const { engine, sort } = createGrid([20, 30]);
  sort(4);
  const state = engine.getState();
  sort(4);
  expect(engine.getState()).toBe(state);
});

test('all priorities that a drag has changed are saved with what they were before', () => {
  const { getPriority, sort, stop, takeBack, takeChanges } = createGrid([0, 0]);
  sort(4);
  sort(9);
  sort(4);
  stop();
  const changes = takeChanges();
  expect(changes).toMatchObject([
    { id: '99', originalEntity: { priority_info: { [PERSON_ID]: 500 } } },
    { id: '2', originalEntity: { priority_info: { [PERSON_ID]: 0 } } },
  ]);
  takeBack(changes);
  expect(['1', '2', '99'].map(getPriority)).toEqual([0, 0, 500]);
});

test('a task that only passes others leaves them as they were', () => {
  const { engine, getPriority, sort, step, stop, takeChanges } = createGrid([0, 0, 0]);
  sort(4);
  expect(getPriority('3')).toBe(10);
  step({ dayDelta: 1 });
  expect(['1', '2', '3'].map(getPriority)).toEqual([0, 0, 0]);
  expect(engine.readItems('task').map(({ y }) => y)).toEqual([0, 4, 8, 0]);
  stop();
  expect(takeChanges()).toMatchObject([
    { id: '99', entity: { start_date: TUESDAY, priority_info: { [PERSON_ID]: 500 } } },
  ]);
});

const trigger = 'DRAG_ENTITY_STOP';

test.each([
  ['a copy', { task_id: '2.5', temporaryId: '2.5' }, true],
  ['a stored task', {}, false],
])('%s is created by its drop: %o', (_what, fields, isCreate) => {
  const engine = createTestEngine();
  const task = makeTask('2', { end_date: MONDAY, ...fields });
  engine.load('task', [task]);
  const { drag, findItem, takeChanges } = createGestures(engine);
  const { step, stop } = drag(findItem('task', task.task_id));
  step({ dayDelta: 1 });
  stop();
  expect(takeChanges()).toMatchObject([{ id: task.task_id, isCreate, trigger }]);
  expect(task.isPlaceholder).toBeUndefined();
});

test('a task dropped on another day of the log becomes an entry there', () => {
  const engine = createTestEngine({ logTimeView: true, logMyTimeView: true });
  engine.load('task', [makeTask('1', { end_date: MONDAY })]);
  const [reference] = engine.readItems('loggedTime', `logged_time-${PERSON_ID}`);
  const { drag, takeBack, takeChanges } = createGestures(engine);
  const { step, stop } = drag(reference as CellItem);
  step({ dayDelta: 1 });
  stop();
  const changes = takeChanges();
  expect(changes).toMatchObject([
    { type: 'loggedTime', isCreate: true, trigger, entity: { date: TUESDAY } },
  ]);
  takeBack(changes);
  expect(engine.readItems('loggedTime', `logged_time-${PERSON_ID}`)).toEqual([reference]);
});

test('a drop without a step changes nothing', () => {
  const { engine, items } = createGrid([]);
  const other = createTestEngine();
  other.load('task', [makeTask('99')]);
  const state = other.getState();
  const untouched = items.map(({ record, baseValues, originalEntity, ...item }) => item);
  other.dispatch({ type: 'DRAG_ENTITY_STOP', items: untouched });
  expect(other.getState()).toBe(state);
  expect(engine.getState().changes).toEqual([]);
});
