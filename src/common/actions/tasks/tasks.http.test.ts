/*
 * Runs task edits one after another through the served company and checks after each that the
 * store matches that of a new sign-in. The steps build on each other: the same task is updated,
 * moved, split twice and replaced, so their order matters.
 */
import { expect, test } from 'vitest';
import { isFullTask } from '../../reducers/tasks/taskRecords';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import { deleteTask, fetchTasksWithDates, replaceTask, splitTask, updateTask } from '.';

serveCompany();

const signIn = async () => {
  const store = await signInToService();
  await store.dispatch(fetchTasksWithDates('2000-01-01', '2099-12-31'));
  return store;
};

test('after each edit of a task the store is what a fresh load gives', async () => {
  const { dispatch, getState } = await signIn();
  const stored = () => getState().tasks.tasks;
  // Signs in a second time to load a separate store for comparison. Stamps and temporary ids are
  // dropped, as they may differ between an edited and a loaded task; toEqual ignores the undefined
  // createdTs.
  const expectFresh = async () => {
    const fresh = (await signIn()).getState().tasks.tasks;
    const plain = (tasks: typeof fresh) =>
      Object.values(tasks)
        .filter(isFullTask)
        .map(({ modified, modified_by, created, created_by, replacesTempId, ...task }) => ({
          ...task,
          createdTs: undefined,
        }));
    expect(plain(stored())).toEqual(plain(fresh));
  };
  // Reads the store anew, so that each edit starts from the result of the one before.
  const find = (id: string) => {
    const task = stored()[id];
    return isFullTask(task) ? task : expect.unreachable(`no task ${id}`);
  };
  // Splitting needs a task of several days, and one without repetition or links keeps other tasks
  // out of it.
  const long = Object.values(stored())
    .filter(isFullTask)
    .find((task) => task.start_date < task.end_date && !task.repeat_state && !task.root_task_id);
  if (!long) return expect.unreachable('no task of several days');
  const { task_id } = long;

  await dispatch(updateTask({ ...long, hours: 3, notes: 'Moved' }));
  await expectFresh();

  const { project_id } = long;
  // Moves the task to the next project and back again.
  for (const moved of [project_id + 1, project_id]) {
    await dispatch(updateTask({ ...find(task_id), project_id: moved }));
    await expectFresh();
  }

  for (const temporaryId of ['8123', '8124']) {
    const entity = find(task_id);
    const { end_date } = entity;
    // The new part takes over the last day: a task from 11 to 15 March is cut at the 15th, so what
    // remains must end earlier.
    const added = { ...entity, task_id: temporaryId, start_date: end_date };
    await dispatch(splitTask([{ entity, originalEntity: entity }, { entity: added }]));
    expect(find(task_id).end_date < end_date).toBe(true);
    await expectFresh();
  }

  // Without its id the copy counts as new. It has the same people and days as the stored task,
  // which therefore has to go.
  const { task_id: _id, ...created } = find(task_id);
  await dispatch(replaceTask({ ...created, notes: 'In its place' }));
  expect(stored()).not.toHaveProperty(task_id);
  await expectFresh();

  const last = Object.values(stored()).filter(isFullTask).at(-1);
  if (last) await dispatch(deleteTask(last));
  await expectFresh();
});
