/*
 * Exercises splitting, linking, arrow lookup and selection on a small grid that is built anew for
 * every test. Edits go in through the gestures or as dispatched actions, and their effect is read
 * back from the stored records, the drawn items and the changes handed out. Expectations depend on
 * the steps above them, as edits are repeated, withdrawn or taken back.
 */
import { expect, test } from 'vitest';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeTask,
  PERSON_ID,
  SATURDAY,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import type { ScheduleEntity, TaskEntity } from '../../../types/entities';
import { SELECTION_ID } from '../keys/selectionId';
import { createGestures, PERSON_ROW } from './testing/gestures';

/**
 * One person, whose last day is Friday 2024-06-07, and the given tasks; the gestures work on this
 * same engine.
 */
const createGrid = (...task: TaskEntity[]) => {
  const people = { [PERSON_ID]: makePerson({ end_date: '2024-06-07' }) };
  const engine = createTestEngine({ people });
  engine.load('task', task);
  return { engine, ...createGestures(engine) };
};

// After the day of the cut come the last day of the first part and the first day of the second.
// Cut on Monday, the first part would be empty, so it keeps Monday and the second begins on
// Tuesday.
test.each([
  ['in its middle', WEDNESDAY, [TUESDAY, WEDNESDAY]],
  ['on its first day, behind which it is cut', MONDAY, [MONDAY, TUESDAY]],
])('a task split %s', (_where, day, [firstEnd, secondStart]) => {
  const { findEntity, findItem, split, takeChanges } = createGrid(makeTask('1'));
  const { confirm, cut, secondId } = split(findItem('task', '1'));
  cut(THURSDAY);
  cut(day);
  expect(findEntity('task', '1')).toMatchObject({ start_date: MONDAY, end_date: firstEnd });
  expect(findEntity('task', secondId)).toMatchObject({ start_date: secondStart, end_date: FRIDAY });
  confirm();
  const [first, second, ...others] = takeChanges();
  expect(first).toMatchObject({ id: '1', undoBatchId: expect.any(String) });
  expect(second).toMatchObject({ id: secondId, isCreate: true, isSplit: true });
  expect(others).toEqual([]);
  // Error changes carry no batch to read. Without an argument the first change is taken, so the
  // second has to be proved present above.
  const getBatch = (change = first) => change?.type !== 'error' && change?.undoBatchId;
  expect(getBatch()).toBe(getBatch(second));
});

test('a split that is withdrawn leaves the task whole, one without a work day never begins', () => {
  const task = makeTask('1');
  const { engine, findEntity, findItem, split } = createGrid(
    task,
    makeTask('2', { start_date: SATURDAY, end_date: '2024-05-14' }),
  );
  const item = findItem('task', '1');
  engine.dispatch({ type: 'SPLIT', item, day: null });
  const { cut, secondId } = split(item);
  cut(WEDNESDAY);
  // The store may copy its own record by then.
  expect(task.end_date).toBe(FRIDAY);
  cut(null);
  expect(findEntity('task', '1').end_date).toBe(FRIDAY);
  expect(() => findEntity('task', secondId)).toThrow();
  expect(engine.readItems('task').filter(({ entityId }) => entityId === '1')).toHaveLength(1);

  // Cut at Monday the 13th, the first part would hold only Saturday and Sunday, so the task keeps
  // its dates and no second one is made.
  const onWeekend = split(findItem('task', '2'));
  onWeekend.cut('2024-05-13');
  expect(findEntity('task', '2')).toMatchObject({ start_date: SATURDAY, end_date: '2024-05-14' });
  expect(() => findEntity('task', onWeekend.secondId)).toThrow();
});

test('a linked task joins the chain of the one that it follows', () => {
  const { engine, findEntity, findItem, takeBack, takeChanges } = createGrid(
    makeTask('1'),
    makeTask('2', { root_task_id: '9' }),
    makeTask('3'),
  );
  const link = (parent: string, child: string) =>
    engine.dispatch({
      type: 'LINK_CONFIRM',
      parent: findItem('task', parent),
      child: findItem('task', child),
    });
  // Task 1 has no chain yet, so its own id becomes the root; task 2 already belongs to chain 9 and
  // hands that on.
  link('1', '3');
  expect(findEntity('task', '3')).toMatchObject({ root_task_id: '1', parent_task_id: '1' });
  link('2', '3');
  expect(findEntity('task', '3')).toMatchObject({ root_task_id: '9', parent_task_id: '2' });
  engine.dispatch({ type: 'LINK_DELETE', item: findItem('task', '3') });
  expect(findEntity('task', '3')).toMatchObject({ root_task_id: '9', parent_task_id: null });
  const changes = takeChanges();
  expect(changes).toHaveLength(3);
  // Newest first, as a change holds the record as it was just before it; the last one undone
  // brings back the task without a root.
  takeBack(changes.toReversed());
  expect(findEntity('task', '3').root_task_id).toBeUndefined();
});

test('arrows join the last piece of a task with the first one of its follower', () => {
  const { engine, findEntity, findItem } = createGrid(
    makeTask('1', { start_date: THURSDAY, end_date: '2024-05-14' }),
    makeTask('2', { parent_task_id: '1', start_date: WEDNESDAY }),
  );
  const { _helpers } = engine.cells;
  const item = findItem('task', '1');
  // From Thursday to the next Tuesday the task is drawn in two pieces: x 4 for Thursday and
  // Friday, x 1 for Monday and Tuesday. Arrows leave from the later piece and arrive at the
  // earlier.
  expect(_helpers.getLinkSourceItem(item)).toMatchObject({ x: 1, w: 2, isEnd: true });
  expect(_helpers.getLinkTargetItem(item)).toMatchObject({ x: 4, w: 2, isStart: true });
  expect(_helpers.getLinkParent(findItem('task', '2'))).toBe(_helpers.getLinkSourceItem(item));
  expect(findEntity('task', '1').parent_task_id).toBeUndefined();
});

type Selection = ScheduleEntity & { start_date: string; end_date: string };
const select = (engine: ReturnType<typeof createTestEngine>, entity: Selection) =>
  engine.dispatch({ type: 'SET_SELECTION', rowId: entity.people_id ? PERSON_ROW : 0, entity });

test('a selection on a person’s row begins and ends on work days', () => {
  const { engine } = createGrid();
  const range = { people_id: PERSON_ID, start_date: '2024-05-05', end_date: SATURDAY };
  select(engine, { ...range });
  expect(engine.cells._helpers.getCurrentSelection()).toMatchObject({
    start_date: MONDAY,
    end_date: FRIDAY,
  });
  expect(engine.readItems('selection')).toMatchObject([{ x: 1, w: 5, entityId: SELECTION_ID }]);

  // Starting on Monday instead of Sunday comes to the same work days, and the June days lie after
  // the person's last one. Neither may give a new state object.
  const state = engine.getState();
  select(engine, { ...range, start_date: MONDAY });
  select(engine, { ...range, end_date: '2024-06-09', start_date: '2024-06-08' });
  expect(engine.getState()).toBe(state);

  select(engine, { ...range, start_date: SATURDAY, end_date: '2024-05-12' });
  expect(engine.readItems('selection')).toEqual([]);
  engine.dispatch({ type: 'REMOVE_SELECTION' });
  expect(engine.cells._helpers.getCurrentSelection()).toBeUndefined();
});

test('a selected time range stops growing at its limit', () => {
  const { engine } = createGrid();
  const range = { time_range_id: 1, range_mode: 'custom', start_date: MONDAY };
  // 2024-08-06 is the last day allowed from this Monday; one day more is refused and the earlier
  // selection stays.
  select(engine, { ...range, end_date: '2024-08-06' });
  select(engine, { ...range, end_date: '2024-08-07' });
  expect(engine.cells._helpers.getCurrentSelection()?.end_date).toBe('2024-08-06');
});
