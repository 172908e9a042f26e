import { expect, test } from 'vitest';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import { loadProjectRows } from '../../../testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makePhase,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '../../../testing/records';
import type { DataType, PhaseEntity, ScheduleEntity } from '../../../types/entities';
import { createGestures } from './testing/gestures';

const OTHER_ID = 8;
const OTHER_ROW = `person-${OTHER_ID}`;
const weekly = { repeat_state: 1 as const, repeat_end_date: '2024-05-31' };

const createGrid = (record: ScheduleEntity, type: DataType = 'task') => {
  const people = { [PERSON_ID]: makePerson(), [OTHER_ID]: makePerson() };
  const engine = createTestEngine({ people });
  if (type === 'phase') loadProjectRows(engine, { phase: [record as PhaseEntity], milestone: [] });
  engine.load(type, [record]);
  /** Somebody else's change, as the store hands it over. */
  const push = (fields: ScheduleEntity) => engine.load(type, [{ ...record, ...fields }]);
  const id = (type === 'task' ? record.task_id : record.phase_id) ?? '';
  const gestures = createGestures(engine);
  const remove = () => engine.load(type, [], { isRemove: true, id });
  return { engine, push, remove, item: gestures.findItem(type, id), ...gestures };
};

const task = { end_date: TUESDAY, hours: 4 };

test.each<[string, ScheduleEntity, ScheduleEntity]>([
  ['their hours', { hours: 6 }, { hours: 6, start_date: WEDNESDAY, end_date: THURSDAY }],
  ['their length', { end_date: WEDNESDAY }, { start_date: WEDNESDAY, end_date: FRIDAY }],
  [
    'no day or person of theirs',
    { start_date: THURSDAY, end_date: FRIDAY, people_ids: [PERSON_ID] },
    { start_date: WEDNESDAY, end_date: THURSDAY, people_ids: [OTHER_ID] },
  ],
])('a dragged task takes over %s', (_what, theirs, expected) => {
  const { drag, item, push, findEntity, takeChanges } = createGrid(makeTask('1', task));
  const { step, stop } = drag(item);
  step({ dayDelta: 2, rowId: OTHER_ROW });
  push(theirs);
  expect(findEntity('task', '1')).toMatchObject({ ...expected, isPlaceholder: true });
  stop();
  const changes = takeChanges();
  expect(changes).toMatchObject([{ entity: expected, originalEntity: { ...task, ...theirs } }]);
});

test('what somebody else has made the same of a task is theirs', () => {
  const { drag, engine, findItem, resize, takeChanges } = createGrid(makeTask('1', task));
  const theirs = { hours: 5, start_date: WEDNESDAY, end_date: THURSDAY };
  const { step, stop } = drag(findItem('task', '1'));
  step({ dayDelta: 2 });
  engine.load('task', [makeTask('1', theirs)]);
  step({ dayDelta: 3 });
  stop();
  expect(takeChanges()).toMatchObject([{ originalEntity: theirs }]);
  const pull = resize(findItem('task', '1'));
  pull.pullDown(1);
  engine.load('task', [makeTask('1', { ...theirs, hours: 6 })]);
  pull.stop();
  expect(takeChanges()).toMatchObject([{ originalEntity: { hours: 6 } }]);
});

test('put back where it was taken, a task is what somebody else has made of it', () => {
  const { drag, findEntity, item, push } = createGrid(makeTask('1', task));
  const { step } = drag(item);
  step({ dayDelta: 2 });
  push({ start_date: THURSDAY, end_date: FRIDAY, people_ids: [OTHER_ID] });
  step({ dayDelta: 0 });
  expect(findEntity('task', '1')).toMatchObject({
    start_date: THURSDAY,
    end_date: FRIDAY,
    people_ids: [OTHER_ID],
  });
});

test.each<[string, 'R' | 'L' | 'B', ScheduleEntity, ScheduleEntity]>([
  ['right edge', 'R', { hours: 6 }, { hours: 6, end_date: WEDNESDAY }],
  ['right edge', 'R', { start_date: TUESDAY }, { start_date: TUESDAY, end_date: WEDNESDAY }],
  ['left edge', 'L', { end_date: FRIDAY }, { start_date: TUESDAY, end_date: FRIDAY }],
  ['bottom edge', 'B', { end_date: FRIDAY, hours: 2 }, { hours: 5, end_date: FRIDAY }],
])('a pulled %s holds, and what others change stays', (_edge, edge, theirs, expected) => {
  const { findEntity, item, push, resize, takeChanges } = createGrid(makeTask('1', task));
  const { pull, pullDown, stop } = resize(item);
  if (edge === 'B') pullDown(1);
  else pull(edge, 1);
  push(theirs);
  expect(findEntity('task', '1')).toMatchObject(expected);
  stop();
  const changes = takeChanges();
  expect(changes).toMatchObject([{ entity: expected, originalEntity: { ...task, ...theirs } }]);
});

test('a time off that somebody moves away while it is pulled takes nothing', () => {
  const { engine, findItem, resize, takeChanges } = createGrid(
    makeTask('1', { start_date: TUESDAY, end_date: TUESDAY }),
  );
  engine.load('timeoff', [makeTimeoff(9, { start_date: MONDAY, end_date: MONDAY })]);
  const { pull, stop } = resize(findItem('timeoff', 9));
  pull('R', 1);
  engine.load('timeoff', [makeTimeoff(9, { start_date: THURSDAY, end_date: THURSDAY })]);
  stop();
  expect(takeChanges()).toMatchObject([{ type: 'timeoff', entity: { end_date: THURSDAY } }]);
});

test('a pulled repetition keeps the hours that its series gets meanwhile', () => {
  const {
    item: first,
    push,
    findItem,
    resize,
    takeChanges,
  } = createGrid(makeTask('1', { ...task, ...weekly }));
  expect(first.entity).toMatchObject({ instanceCount: 0 });
  const { pull, stop } = resize(findItem('task', '1', 1));
  pull('R', 1);
  push({ hours: 6 });
  stop();
  const expected = { instanceCount: 1, start_date: '2024-05-13', end_date: '2024-05-15', hours: 6 };
  expect(takeChanges()).toMatchObject([{ entity: expected, originalEntity: { hours: 6 } }]);
});

test('the bar of a phase stays under the pointer', () => {
  const phase = makePhase(30, { start_date: MONDAY, end_date: FRIDAY });
  const { drag, findEntity, findItem, push, resize } = createGrid(phase, 'phase');
  const { step, stop } = drag(findItem('phase', 30));
  step({ dayDelta: 1 });
  push({ phase_name: 'Theirs' });
  expect(findEntity('phase', 30)).toMatchObject({ phase_name: 'Theirs', start_date: TUESDAY });
  stop();
  const { pull } = resize(findItem('phase', 30));
  pull('R', 2);
  push({ phase_name: 'Theirs' });
  expect(findEntity('phase', 30).end_date).toBe('2024-05-13');
});

test('a task that somebody changes while it is cut has their hours in both pieces', () => {
  const { engine, item, push, split, takeChanges } = createGrid(makeTask('1', { hours: 4 }));
  const { confirm, cut } = split(item);
  cut(WEDNESDAY);
  push({ hours: 6, end_date: THURSDAY });
  expect(engine.readItems('task')).toHaveLength(2);
  confirm();
  expect(takeChanges()).toMatchObject([
    { entity: { hours: 6, end_date: TUESDAY }, originalEntity: { end_date: THURSDAY } },
    { entity: { hours: 6, start_date: WEDNESDAY, end_date: THURSDAY } },
  ]);
});

test('whoever holds what is deleted meanwhile is told', () => {
  const dragged = createGrid(makeTask('1', task));
  const { step, stop } = dragged.drag(dragged.item);
  step({ dayDelta: 1 });
  dragged.remove();
  step({ dayDelta: 2 });
  stop();
  const pulled = createGrid(makeTask('1', task));
  const { pull, stop: release } = pulled.resize(pulled.item);
  pull('R', 1);
  pulled.remove();
  release();
  const cut = createGrid(makeTask('1'));
  cut.split(cut.item).cut(WEDNESDAY);
  cut.remove();
  expect([dragged, pulled, cut].map(({ engine }) => engine.readItems('task'))).toEqual([
    [],
    [],
    [],
  ]);

  const told = [{ type: 'error', error: new Error('Somebody else has deleted this meanwhile.') }];
  expect([dragged.takeChanges(), pulled.takeChanges()]).toEqual([told, told]);
});
