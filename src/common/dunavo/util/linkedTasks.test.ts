import { expect, test } from 'vitest';
import { deepCopy } from './deepCopy';
import { getDownstreamLinkedTasks, unlink } from './linkedTasks';

const link = (task_id: number | string, parent_task_id?: number | string) => ({
  task_id,
  parent_task_id,
  root_task_id: 1,
});

test('followers come level by level, whatever the form of their ids', () => {
  const tasks = [link(1), link('4', 3), link(3, '1'), link(2, 1), link(5, 9)];
  expect(getDownstreamLinkedTasks(tasks, '1').map(({ task_id }) => task_id)).toEqual([3, 2, '4']);
});

test('links in a circle end the search', () => {
  const tasks = { 1: link(1, 3), 2: link(2, 1), 3: link(3, 2) };
  expect(getDownstreamLinkedTasks(tasks, 1)).toHaveLength(3);
});

test('whatever follows a new first task joins its chain', () => {
  const tasks = { 1: link(1), 2: link(2, 1), 3: link(3, 2), 4: link(4, 3) };
  unlink(tasks, [2]);
  expect(tasks[2]).toMatchObject({ root_task_id: 2, parent_task_id: null });
  expect(tasks[4]).toMatchObject({ root_task_id: 2, parent_task_id: 2 });
  expect(tasks[1].root_task_id).toBe(1);
});

test('a copy holds its own cycles and shares what is no plain record', () => {
  class Element {}
  const entity: Record<string, unknown> = { people_ids: [7], _boxRef: new Element() };
  entity.allInstances = [entity, { entity }];
  const copy = deepCopy(entity);
  expect(copy).toEqual(entity);
  expect(copy.people_ids).not.toBe(entity.people_ids);
  expect((copy.allInstances as unknown[])[0]).toBe(copy);
  expect(copy._boxRef).toBe(entity._boxRef);
});
