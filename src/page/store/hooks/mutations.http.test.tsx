/*
 * Runs the mutation hooks against a served test company and checks what a screen gets from them: a
 * rejection for a refused change, the project remembered after a saved one, and the outcome of a
 * timer start. `openScreen` signs in, renders the hooks once to get hold of their operations, and
 * returns these with the store's own methods. The tests then call them as plain functions and
 * compare the store and the requests that the service received.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { getFullTasksList } from '@/common/selectors/tasks';
import { getOwnRunningTimers } from '@/common/selectors/timer';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { logger } from '@/libs/logger/logger';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { signInToPage } from '../testing/signInToPage';
import {
  useLoggedTimeMutations,
  useOneOffMutations,
  useStatusMutations,
  useTaskMutations,
  useTimeoffMutations,
} from '.';

const TODAY = '2024-03-13';
const service = serveCompany({ today: TODAY });
beforeEach(() => {
  service().forgetCalls();
  vi.spyOn(logger, 'error').mockReturnValue();
});

/**
 * The operations are spread into one object, so their names have to differ between the hooks: a
 * later one would silently replace an earlier one.
 */
const useOperations = () => ({
  ...useTaskMutations(),
  ...useLoggedTimeMutations(),
  ...useTimeoffMutations(),
  ...useStatusMutations(),
  ...useOneOffMutations(),
});

/**
 * Hands the operations out during the render itself, because effects don't run when rendering to
 * static markup.
 */
const Screen = ({ take }: { take: (operations: ReturnType<typeof useOperations>) => void }) => {
  take(useOperations());
  return null;
};

/** What a screen gets from the hooks. Nothing here can keep the last project on the machine. */
const openScreen = async (firstName: string) => {
  const store = await signInToPage(firstName);
  const taken: ReturnType<typeof useOperations>[] = [];
  renderToStaticMarkup(
    <Provider store={store}>
      <Screen take={(operations) => taken.push(operations)} />
    </Provider>,
  );
  // The default is evaluated only when the render handed nothing out, and then fails the test.
  const [operations = expect.unreachable()] = taken;
  // A function, so that each call reads the state of that moment and not the one at sign-in.
  const getLastProject = () => store.getState().lastUpdated.projectId;
  return { ...store, ...operations, getLastProject };
};

/**
 * `as const` makes `people_ids` readonly, so the tests lay a list of their own over it.
 */
const newTask = {
  project_id: 1,
  phase_id: 0,
  people_ids: [2],
  start_date: TODAY,
  end_date: TODAY,
  status: TaskStatusEnum.Scheduled,
  hours: 2,
  name: 'Proofs',
  notes: '',
} as const;

const entry = { date: TODAY, people_id: 4, project_id: 2, phase_id: 0, task_name: 'Proofs' };

test('a change that the service refuses rejects, whatever the kind, and leaves the store as it was', async () => {
  const screen = await openScreen('Anton');
  const { tasks, timeoffs } = screen.getState();
  const [task] = getFullTasksList(screen.getState());
  const [timeoff] = Object.values(timeoffs.timeoffs);
  // Without a task and a fully loaded time off there would be nothing to change, so the test fails
  // here and doesn't pass on empty data.
  if (!task || timeoff?.data_type !== 'full') return expect.unreachable();
  const people_ids = [2];
  const status = {
    people_id: 2,
    people_ids,
    start_date: TODAY,
    end_date: TODAY,
    status_type_id: 1,
  };
  // These are functions because each change may start only after the loop has set up the refusal
  // for it.
  const changes = [
    () => screen.createTask({ ...newTask, people_ids }),
    () => screen.createTaskAndStartTimer({ ...newTask, people_ids }),
    () => screen.updateTask({ ...task, hours: 1 }),
    () => screen.deleteTask(task),
    () => screen.createTimeoff(timeoff),
    () => screen.updateTimeoff({ ...timeoff, hours: 1 }),
    () => screen.deleteTimeoff(timeoff),
    () => screen.createStatus(status),
    () => screen.deleteStatus({ status_id: 1 }),
    () => screen.createOneOff({ oneoff_id: 'new', date: TODAY, people_id: 2 }),
    () => screen.removeOneOff({ oneoff_id: 1 }),
  ];
  for (const change of changes) {
    service().fail({ path: '/v3/', status: 422, body: { message: 'No' } });
    // Any truthy reason will do, since the actions fail in different ways: `saveChange` turns a
    // false or a record with an error into a rejection. The source text of the function tells
    // which change went wrong.
    await expect(change(), String(change)).rejects.toBeTruthy();
  }
  expect(screen.getState().tasks.tasks).toEqual(tasks.tasks);
  expect(screen.getState().timeoffs.timeoffs).toEqual(timeoffs.timeoffs);
  // The project is remembered only after a successful save, so it is still null here.
  expect(screen.getLastProject()).toBeNull();
  expect(service().calls({ path: 'timer/start' })).toEqual([]);
});

test('the project of a saved task comes first next time', async () => {
  const { createTaskAndStartTimer, deleteTask, updateTask, getState, getLastProject } =
    await openScreen('Anton');
  // Both extra fields are left out before the task is saved: the 999 must not turn up in the timer
  // request, which carries the meta id of the stored task.
  const start = await createTaskAndStartTimer({
    ...newTask,
    people_ids: [2, 4],
    task_meta_id: 999,
    billable: 0,
  });
  // The first await covers the saving of the task; the timer has a promise of its own.
  expect(await start.isStarted).toBe(true);
  expect(getLastProject()).toBe(1);
  const task = getFullTasksList(getState()).find(({ name }) => name === 'Proofs');
  if (!task) return expect.unreachable('The task is not there');
  // The task has people 2 and 4, but the timer is started for 2 alone. The project id goes out as
  // a string and the task id as a number.
  const [request] = service().calls({ path: 'timer/start' });
  expect(request?.body).toEqual({
    people_id: 2,
    project_id: '1',
    active: true,
    date: TODAY,
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    task_id: Number(task.task_id),
    task_meta_id: task.task_meta_id,
  });

  // Moves the task from project 1 to 2, which shows that an update is remembered just as a
  // creation is.
  await updateTask({ ...task, project_id: 2 });
  expect(getLastProject()).toBe(2);
  await deleteTask(task);
  expect(getFullTasksList(getState())).not.toContainEqual(
    expect.objectContaining({ name: 'Proofs' }),
  );
});

test('whoever starts a timer on new work learns whether it runs', async () => {
  const { createLoggedTimeAndStartTimer, getState, getLastProject } = await openScreen('Sam');
  // Waits twice: for the attempt to log the time, and then for the timer that depends on it.
  const start = async (work: Parameters<typeof createLoggedTimeAndStartTimer>[0]) =>
    (await createLoggedTimeAndStartTimer(work)).isStarted;

  // Nobody to log the time for: the people of a form don't count.
  expect(await start({ ...entry, people_id: undefined, ...{ people_ids: [4] } })).toBe(false);
  // An undefined phase starts nothing, unlike the 0 in `entry`, which does start further down.
  expect(await start({ ...entry, phase_id: undefined })).toBe(false);
  expect(service().calls({ path: 'timer/start' })).toEqual([]);
  expect(getLastProject()).toBeNull();

  service().fail({ path: 'timer/start', status: 422 });
  expect(await start(entry)).toBe(false);
  expect(getOwnRunningTimers(getState())).toEqual([]);

  // The same entry with no new refusal set up: the failed attempt must not stand in the way of the
  // next.
  expect(await start(entry)).toBe(true);
  expect(getOwnRunningTimers(getState())).toHaveLength(1);
  expect(getLastProject()).toBe(2);
});
