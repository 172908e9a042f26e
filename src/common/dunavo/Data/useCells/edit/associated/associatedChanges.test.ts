import { expect, test } from 'vitest';
import { RepeatState } from '@/libs/types/repeatState';
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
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
import type { TaskEntity, TimeoffEntity } from '../../../../types/entities';

const [SUNDAY_BEFORE, SUNDAY] = ['2024-05-05', '2024-05-12'];

const getChanges = (
  { task, timeoffs = [] }: { task?: TaskEntity; timeoffs?: readonly TimeoffEntity[] },
  fields: Partial<TimeoffEntity>,
  noMutations = false,
) => {
  const engine = createTestEngine();
  if (task) engine.load('task', [task]);
  engine.load('timeoff', timeoffs);
  const timeoff = makeTimeoff(5, fields);
  return engine.helpers.getAssociatedChangesForEntity(engine.cells, timeoff, { noMutations });
};

test.each([
  ['over its end', THURSDAY, SATURDAY, { end_date: WEDNESDAY }],
  ['over its start', MONDAY, MONDAY, { start_date: TUESDAY }],
  ['over all of it', MONDAY, FRIDAY, { isRemove: true }],
])('a time off %s leaves the task the other days', (_where, start_date, end_date, change) => {
  const task = makeTask('1');
  const [found, ...others] = getChanges({ task }, { start_date, end_date });
  const former = { start_date: MONDAY, end_date: FRIDAY };
  expect(found).toMatchObject({ ...change, id: '1', entity: former, originalEntity: former });
  expect(others).toEqual([]);
  expect(task).toMatchObject(former);
});

test.each([
  ['end', { end_date: SUNDAY }, { start_date: MONDAY, end_date: FRIDAY }, { start_date: SATURDAY }],
  ['start', { start_date: SUNDAY_BEFORE, end_date: TUESDAY }, {}, { end_date: SUNDAY_BEFORE }],
])('free days at the %s of a task stay where no others are left', (_where, task, days, change) => {
  const whole = { start_date: MONDAY, end_date: TUESDAY, ...days };
  expect(getChanges({ task: makeTask('1', task) }, whole)).toMatchObject([change]);
});

const weekly = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-06-01' };
test.each<[string, Partial<TaskEntity>, Partial<TimeoffEntity>]>([
  ['in the middle of a task', {}, {}],
  ['of one of two people', { end_date: WEDNESDAY, people_ids: [PERSON_ID, 8] }, {}],
  ['over a repeating task', { end_date: WEDNESDAY, ...weekly }, {}],
  ['that was declined', { end_date: WEDNESDAY }, { status: TimeoffStatuses.DECLINED }],
  [
    'that only asks for all hours of a day',
    { end_date: WEDNESDAY },
    { status: TimeoffStatuses.TENTATIVE, full_day: null, hours: 8 },
  ],
])('a time off %s changes nothing', (_what, task, timeoff) => {
  expect(getChanges({ task: makeTask('1', task) }, timeoff)).toEqual([]);
});

test('a time off within a longer one is refused', () => {
  const timeoffs = [makeTimeoff(6, { start_date: MONDAY, end_date: FRIDAY })];
  expect(getChanges({ timeoffs }, {})).toEqual([
    { type: 'error', error: new Error('REMOVE_ENTITY_BEING_TOUCHED') },
  ]);
  expect(getChanges({ timeoffs }, {}, true)).toEqual([]);
});

test('only real entries of logged time are in the way', () => {
  const engine = createTestEngine({ logTimeView: true });
  engine.load('task', [makeTask('1', { start_date: MONDAY, end_date: FRIDAY })]);
  engine.load('loggedTime', [
    makeLoggedTime('a', { date: WEDNESDAY }),
    makeLoggedTime('b', { date: WEDNESDAY, hours: 0 }),
  ]);
  engine.read(`logged_time-${PERSON_ID}`);
  const changes = engine.helpers.getAssociatedChangesForEntity(engine.cells, makeTimeoff(5));
  expect(changes).toMatchObject([{ type: 'loggedTime', id: 'a', isRemove: true }]);
});

const chain = [
  makeTask('1', { root_task_id: '1', end_date: TUESDAY }),
  makeTask('2', { root_task_id: '1', parent_task_id: '1', start_date: WEDNESDAY }),
  makeTask('3', { root_task_id: '1', parent_task_id: '2', start_date: FRIDAY, people_ids: [99] }),
];

test('tasks that an edit only asks about stay where they are', () => {
  const engine = createTestEngine();
  engine.load('task', chain);
  const [first] = chain as [TaskEntity];
  const changes = engine.helpers.getAssociatedChangesForEntity(engine.cells, first, {
    dayDelta: 1,
  });
  // Whoever has no row works as the company does.
  expect(changes).toMatchObject([
    { id: '2', entity: { start_date: THURSDAY, end_date: '2024-05-13' } },
    { id: '3', entity: { start_date: '2024-05-13', end_date: '2024-05-13' } },
  ]);
  expect(chain[1]).toMatchObject({ start_date: WEDNESDAY, end_date: FRIDAY });
});

test('what an edit changes can be taken back, more than once', () => {
  const engine = createTestEngine();
  engine.load('task', chain);
  const { cells, helpers } = engine;
  const { task: tasks } = engine.getProps().maps;
  const [first, second] = chain as [TaskEntity, TaskEntity];
  const timeoff = makeTimeoff(5, { start_date: FRIDAY, end_date: FRIDAY });
  const timeoffKeys = helpers.getApplicableCellKeys(timeoff);
  for (const getChanges of [
    () => helpers.getLinkedTaskAssociatedChanges(cells, first, 1),
    () => helpers.getFullDayTimeoffAssociatedChanges(cells, timeoffKeys, timeoff),
  ]) {
    const changes = getChanges();
    expect(changes[0]).toMatchObject({ id: '2', originalEntity: { end_date: FRIDAY } });
    expect(tasks['2']?.end_date).not.toBe(FRIDAY);
    helpers.unapplyChanges(changes);
    helpers.unapplyChanges(changes);
    expect(tasks['2']).toBe(second);
    expect(second).toMatchObject({ start_date: WEDNESDAY, end_date: FRIDAY });
  }
});

test('an edit takes tasks from their chain and brings the others along', () => {
  const engine = createTestEngine();
  engine.load('task', chain);
  const { _helpers } = engine.cells;
  const taskIdsToUnlink = ['1', '2', '77'];
  const entity = { ...(chain[0] as TaskEntity), parent_task_id: '9', taskIdsToUnlink };
  const changes = [{ type: 'task' as const, id: '1', entity }];
  _helpers.addAssociatedChanges(changes, { dayDelta: 1 });
  expect(entity.parent_task_id).toBeNull();
  expect(changes.slice(1)).toMatchObject([
    { id: '2', entity: { parent_task_id: null, start_date: WEDNESDAY } },
    { id: '3', entity: { parent_task_id: '2', start_date: '2024-05-13' } },
  ]);
  expect(engine.helpers.unapplyChanges(changes.slice(1))).not.toEqual([]);
  expect(chain[1]).toMatchObject({ parent_task_id: '1' });
  expect(chain[2]).toMatchObject({ start_date: FRIDAY });
});

test.each([
  ['right', 5, '2024-05-08'],
  ['left', -5, MONDAY],
])('to the %s, a linked task stays within its person’s employment', (_side, dayDelta, start) => {
  const people = {
    [PERSON_ID]: makePerson({ start_date: MONDAY, end_date: '2024-05-10' }),
    8: makePerson(),
  };
  const engine = createTestEngine({ people });
  const links = { root_task_id: '1', end_date: TUESDAY };
  const first = makeTask('1', { ...links, people_ids: [8], start_date: '2024-04-29' });
  const second = makeTask('2', { ...links, parent_task_id: '1' });
  engine.load('task', [first, second]);
  const [change] = engine.helpers.getAssociatedChangesForEntity(engine.cells, first, { dayDelta });
  expect(change).toMatchObject({ entity: { start_date: start } });
});
