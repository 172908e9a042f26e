import { beforeEach, expect, test, vi } from 'vitest';
import { fetchTask, fetchTasksWithDates } from '@/common/actions/tasks';
import { getFullTasksList } from '@/common/selectors/tasks';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { logger } from '@/libs/logger/logger';
import { RepeatState } from '@/libs/types/repeatState';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import * as storeActions from '../../store/actions';
import { signInToPage } from '../../store/testing/signInToPage';
import * as actions from '..';

const TODAY = '2024-03-13';
const service = serveCompany({ today: TODAY });
beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
});

const newTask = {
  temporaryId: '17.5',
  project_id: 1,
  people_ids: [2],
  start_date: TODAY,
  end_date: TODAY,
  status: TaskStatusEnum.Scheduled,
  hours: 2,
  name: 'Proofs',
} as const;

test('a new task shows at once, under the id that the schedule gave it', async () => {
  const { dispatch, getState } = await signInToPage('Anton');
  const people_ids = [2];
  const findNew = () => getFullTasksList(getState()).filter(({ name }) => name === 'Proofs');

  const saved = dispatch(actions.createTask({ ...newTask, people_ids }));
  expect(findNew()).toMatchObject([{ task_id: '17.5' }]);
  await saved;
  expect(findNew()).toMatchObject([{ replacesTempId: '17.5' }]);

  await dispatch(storeActions.createTask({ ...newTask, people_ids }));
  const [, second] = findNew();
  expect(second?.replacesTempId).toMatch(/^\d{13}0\.\d+$/);

  // A task that can't be sent never shows.
  const { people_ids: _, ...invalid } = { ...newTask, people_id: 2 };
  await expect(dispatch(actions.createTask(invalid))).rejects.toThrow('people_ids');
  expect(findNew()).toHaveLength(2);
});

test('one occurrence of a repeating task gets another status, and the series goes on', async () => {
  const { dispatch, getState } = await signInToPage('Anton');
  const findTask = (id: string) => getFullTasksList(getState()).find((each) => each.task_id === id);
  await dispatch(fetchTask(1002));
  const series = findTask('1002');
  if (!series) return expect.unreachable('no series');
  const { repeat_state, start_date } = series;
  const single = { ...series, repeat_state: RepeatState.None, repeat_end_date: null };
  const done = { ...single, status: TaskStatusEnum.Complete };
  const rest = { ...series, repeat_state, start_date: '2024-03-04', end_date: '2024-03-04' };

  const twice = [{ entity: done }, { entity: done }];
  await expect(
    dispatch(actions.updateTaskStatusForRepeatingTask(done, { updates: twice })),
  ).rejects.toThrow('Faile to update task');
  expect(findTask('1002')).toBe(series);

  const change = { updates: [{ entity: done }, { entity: rest, isCreate: true }] };
  service().fail({ path: '/status', status: 422 });
  const refusal = await dispatch(actions.updateTaskStatusForRepeatingTask(done, change));
  expect(refusal).toHaveProperty('error');
  expect(findTask('1002')).toEqual(series);

  expect(await dispatch(actions.updateTaskStatusForRepeatingTask(done, change))).toBeUndefined();
  const { start_date: from, end_date, repeat_end_date } = rest;
  expect(service().calls({ path: '/status' }).at(-1)?.body).toEqual({
    update: {
      status: TaskStatusEnum.Complete,
      repeat_state: RepeatState.None,
      repeat_end_date: null,
      repeat_end: null,
      start_date,
      end_date: series.end_date,
    },
    create: [
      {
        status: series.status,
        repeat_state,
        repeat_end_date,
        repeat_end: repeat_end_date,
        start_date: from,
        end_date,
      },
    ],
  });

  const fresh = await signInToPage('Anton');
  await fresh.dispatch(fetchTasksWithDates('2024-01-01', '2024-12-31', true));
  const pick = (state: ReturnType<typeof getState>) =>
    getFullTasksList(state)
      .filter(({ name }) => name === series.name)
      .map(({ task_id, status, repeat_state, start_date }) => [
        task_id,
        status,
        repeat_state,
        start_date,
      ]);
  expect(pick(getState())).toEqual(pick(fresh.getState()));
});
