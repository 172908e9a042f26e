/*
 * Checks that tasks of a large load, which are linked to cells only when a row of their people is
 * read, show up as if they had been linked at once. The 1200 tasks of others bring each load above
 * the limit of 1000, and the tests then read rows in turn, load again or include a broken date.
 */
import { expect, test, vi } from 'vitest';
import { createTestEngine, makePerson } from '../../../testing/createTestEngine';
import { MONDAY, makeTask, PERSON_ID } from '../../../testing/records';
import type { TaskEntity } from '../../../types/entities';

const COLLEAGUE = 8;
const OTHER = 9;
const NEXT_MONDAY = '2024-05-13';
const people = { [PERSON_ID]: makePerson(), [COLLEAGUE]: makePerson(), [OTHER]: makePerson() };

/** So many that each waits until somebody looks at a row of its people. */
const crowd = Array.from({ length: 1200 }, (_task, index) =>
  makeTask(`of others ${index}`, { people_ids: [1000 + index] }),
);

const open = (...tasks: TaskEntity[]) => {
  const engine = createTestEngine({ people });
  const load = (...loaded: TaskEntity[]) => {
    const data = Object.fromEntries([...loaded, ...crowd].map((task) => [task.task_id, task]));
    engine.dispatch({ type: 'LOAD_DATA', dataType: 'task', data, lazyProcessing: true });
  };
  const list = (personId: number, day = MONDAY) =>
    engine.readItems('task', `person-${personId}`, day).map(({ entityId }) => entityId);
  const { task: cellsOfTasks } = engine.getProps().bimaps;
  // Read before the load, so that these rows have already been looked at while empty and must
  // still pick up the tasks.
  const former = [list(PERSON_ID), list(COLLEAGUE)];
  load(...tasks);
  return { ...engine, load, list, cellsOfTasks, former };
};

test('each row shows all of its tasks, whichever is looked at first', () => {
  const shared = makeTask('shared', { people_ids: [PERSON_ID, COLLEAGUE] });
  const weekly = makeTask('weekly', { repeat_state: 1, repeat_end_date: '2024-05-20' });
  const { former, list, cellsOfTasks } = open(makeTask('own'), shared, weekly);
  expect(former).toEqual([[], []]);
  expect(list(PERSON_ID).sort()).toEqual(['own', 'shared', 'weekly']);
  expect([list(PERSON_ID, NEXT_MONDAY), list(COLLEAGUE), list(OTHER)]).toEqual([
    ['weekly'],
    ['shared'],
    [],
  ]);
  // Nobody has looked at the rows of the others.
  expect(cellsOfTasks.getLinked('person-1003:749')).toEqual([]);
  // Index 3 gives person 1003; unlike getLinked above, this read brings the waiting task in.
  expect(cellsOfTasks.getRev('person-1003:749')).toEqual(['of others 3']);
  expect(cellsOfTasks.getFwd('of others 5')).toEqual(['person-1005:749', 'logged_time-1005:749']);
});

test('what changes before anybody has looked is shown as it is now', () => {
  const { load, list } = open(makeTask('moved'), makeTask('gone'), makeTask('late'));
  // The second load leaves out 'gone', which removes it, as this load doesn't set ignoreMissing.
  load(
    makeTask('moved', { people_ids: [COLLEAGUE] }),
    makeTask('late', { start_date: NEXT_MONDAY, end_date: NEXT_MONDAY }),
  );
  expect([list(PERSON_ID), list(COLLEAGUE)]).toEqual([[], ['moved']]);
  expect(list(PERSON_ID, NEXT_MONDAY)).toEqual(['late']);
});

test('a task with an unreadable date hides no other', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The date fails only once the row is read, and the engine then drops this task and goes on.
  const { list } = open(makeTask('broken', { start_date: 'soon' }), makeTask('own'));
  expect(list(PERSON_ID)).toEqual(['own']);
});
