import { beforeEach, expect, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { PHASES_UPDATED } from '@/common/actions/phases/actionTypes';
import { FETCH_TASKS_SUCCESS, UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import { loadProjectRows } from '@/common/dunavo/testing/loadProjectRows';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makePhase,
  makeTask,
  PERSON_ID,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { type FakeReply, fakeFetch } from '@/common/lib/request/testing/fakeFetch';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { settle } from '@/common/store/testing/settle';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { noop } from '@/libs/utils/noop';
import type { RecordEdit } from '../ScheduleEdit';
import { createActionsProps } from '../testing/createActionsProps';
import persistChanges from '.';

type Answer = (reply: FakeReply) => Promise<unknown>;
let answers: Answer[];
const REFUSAL = { status: 422, json: [{ field: 'start_date', message: 'No' }] };

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  answers = [];
  fakeFetch(
    () =>
      new Promise((resolve) => {
        answers.push((reply) => {
          resolve(reply);
          return settle();
        });
      }),
  );
});

const LOG_ROW = `logged_time-${PERSON_ID}` as const;
const PHASE = { phase_id: 30, project_id: 1, active: 1, start_date: MONDAY, end_date: FRIDAY };

/** One task and one phase, both from Monday to Friday. */
const openSchedule = () => {
  const store = createScheduleStore('Olivia');
  store.dispatch(
    fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'r', expiry: secondsFromNow(1e6) }),
  );
  store.dispatch({ type: FETCH_TASKS_SUCCESS, items: [makeTask('5')] });
  store.dispatch({ type: PHASES_UPDATED, phases: [PHASE] });
  const engine = createTestEngine();
  loadProjectRows(engine, { phase: [makePhase(30)] });
  const getStored = (type: 'task' | 'phase'): ScheduleEntity | undefined => {
    const { tasks, phases } = store.getState();
    return (type === 'task' ? tasks.tasks[5] : phases.phases[30]) as ScheduleEntity | undefined;
  };
  const persist = (change: RecordEdit) => {
    const { props, requests } = createActionsProps({
      store,
      cellsWrapper: engine,
      dates: engine.dates,
    });
    persistChanges(props, requests)([change]).catch(() => undefined);
    return settle();
  };
  /** The cells follow the store. */
  const load = () => {
    const task = getStored('task');
    engine.dispatch({
      type: 'LOAD_DATA',
      dataType: 'task',
      data: task ? { 5: task } : {},
      lazyProcessing: true,
    });
  };
  load();
  return {
    engine,
    persist,
    store,
    getStored,
    /** Changes the record in place, as a drag does. */
    move: (type: 'task' | 'phase', start_date: string, beforeSaving = noop) => {
      load();
      const entity = getStored(type) ?? expect.unreachable();
      const originalEntity = deepCopy(entity);
      beforeSaving();
      Object.assign(entity, { start_date });
      const id = type === 'task' ? '5' : 30;
      return persist({ type, id, entity, originalEntity });
    },
    /** Somebody else's change. */
    push: (fields: object) => {
      const item = { ...getStored('task'), ...fields };
      store.dispatch({ type: UPDATE_TASK, item, isLiveUpdate: true });
    },
    remove: () => {
      const entity = getStored('task') ?? expect.unreachable();
      const originalEntity = deepCopy(entity);
      return persist({ type: 'task', id: '5', entity, originalEntity, isRemove: true });
    },
    readStarts: () => {
      load();
      return engine.readItems('task').map(({ entity }) => entity.start_date);
    },
  };
};

test.each<[string, ('first' | 'second')[], (reply: object) => FakeReply, string]>([
  ['only the first is refused, late', ['second', 'first'], (task) => ({ json: task }), WEDNESDAY],
  ['only the first is refused', ['first', 'second'], (task) => ({ json: task }), WEDNESDAY],
  ['both are refused', ['first', 'second'], () => REFUSAL, MONDAY],
  ['both are refused, the later one first', ['second', 'first'], () => REFUSAL, MONDAY],
])('of two quick moves %s', async (_what, order, answerSecond, start) => {
  for (const type of ['task', 'phase'] as const) {
    answers = [];
    const { getStored, move, readStarts } = openSchedule();
    await move(type, TUESDAY);
    await move(type, WEDNESDAY);
    const [first, second] = answers;
    const saved = type === 'task' ? { ...getStored('task') } : { ...PHASE, start_date: WEDNESDAY };
    for (const which of order) {
      await (which === 'first' ? first?.(REFUSAL) : second?.(answerSecond(saved)));
    }
    expect(getStored(type)?.start_date, type).toBe(start);
    if (type === 'task') expect(readStarts()).toEqual([start]);
  }
});

test('a second click doesn’t delete again, and a late refusal brings nothing back', async () => {
  const { getStored, readStarts, remove } = openSchedule();
  await remove();
  await remove();
  expect(answers).toHaveLength(1);
  await answers[0]?.({ json: {} });
  expect(getStored('task')).toBeUndefined();
  expect(readStarts()).toEqual([]);
});

test.each([
  ['saved', { json: {} }, WEDNESDAY],
  ['refused', REFUSAL, MONDAY],
])('what others changed before the edit was sent stays, once it is %s', async (_, reply, start) => {
  const { getStored, move, push } = openSchedule();
  await move('task', WEDNESDAY, () => push({ hours: 7 }));
  expect(getStored('task')).toMatchObject({ start_date: WEDNESDAY, hours: 7 });
  await answers[0]?.(reply);
  expect(getStored('task')).toMatchObject({ start_date: start, hours: 7 });
});

test('of two quick moves of logged time the second is refused, while the store copies the entry', async () => {
  const { engine, persist, store } = openSchedule();
  const getStored = () => store.getState().loggedTimes.loggedTimes.a;
  const load = () => engine.load('loggedTime', [getStored() as ScheduleEntity]);
  // Beside it stands what the task offers for logging.
  const readItems = () =>
    engine.readItems('loggedTime', LOG_ROW).filter(({ entityId }) => entityId === 'a');
  const readDays = () => readItems().map(({ entity }) => entity.date);
  const update = (loggedTime: LoggedTime) =>
    store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime, isLiveUpdate: true });
  const entry = makeLoggedTime('a', { date: MONDAY }) as LoggedTime;
  update(entry);
  load();
  const move = async (date: string) => {
    const entity = readItems()[0]?.entity ?? expect.unreachable();
    const originalEntity = deepCopy(entity);
    Object.assign(entity, { date });
    await persist({ type: 'loggedTime', id: 'a', entity, originalEntity });
  };
  const answer = async (reply: FakeReply) => {
    // The hours are asked for first.
    await answers.shift()?.({ json: [entry] });
    await answers.shift()?.(reply);
  };

  await move(TUESDAY);
  await move(WEDNESDAY);
  const saved = { ...entry, date: TUESDAY };
  update(saved);
  load();
  expect(readDays()).toEqual([WEDNESDAY]);
  await answer({ json: [saved] });
  load();
  expect(readDays()).toEqual([WEDNESDAY]);
  await answer(REFUSAL);
  expect(getStored()).toMatchObject({ date: TUESDAY });
  expect(readDays()).toEqual([TUESDAY]);
});
