import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { FETCH_TASKS_SUCCESS, UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import { FETCH_TIMEOFFS_SUCCESS } from '@/common/actions/timeoffs/actionTypes';
import { createGestures } from '@/common/dunavo/Data/useCells/edit/testing/gestures';
import { subscribeCellsToStoreChanges } from '@/common/dunavo/Data/useCellsDataLoadEffect/subscribeCellsToStoreChanges';
import { createTestEngine, makePerson } from '@/common/dunavo/testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeTask,
  makeTimeoff,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { TaskEntity, TimeoffEntity } from '@/common/dunavo/types/entities';
import { delay } from '@/common/lib/promise';
import { fakeFetch, type RecordedCall } from '@/common/lib/request/testing/fakeFetch';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { logger } from '@/libs/logger/logger';
import { showModalsWith } from '@/page/modals/manageModal';
import { createItemRules } from '../scheduleActions/createItemRules';
import { createActionsProps } from '../testing/createActionsProps';
import persistChanges from '.';

/** Time passes nowhere else, so that a busy machine changes no order. */
const wait = async (milliseconds: number) => {
  for (let passed = 0; passed < milliseconds; passed += 1) await vi.advanceTimersByTimeAsync(1);
};

let calls: RecordedCall[];
/** Milliseconds until the call is refused, if it is. */
let refuse: (call: RecordedCall) => number | undefined;
let refusal: number;
/** What a call that isn't refused waits for. */
let pause: (call: RecordedCall) => unknown;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  refuse = () => undefined;
  refusal = 422;
  pause = () => undefined;
  calls = fakeFetch(async (call) => {
    const milliseconds = refuse(call);
    await pause(call);
    if (milliseconds === undefined) return { json: call.body ? JSON.parse(String(call.body)) : {} };
    await delay(milliseconds);
    return { status: refusal, json: { message: 'Locked' } };
  });
  onTestFinished(
    showModalsWith(({ modalSettings }) => Reflect.get(modalSettings, 'callback')('ONLY_THIS')),
  );
});

/** The next two Mondays. */
const LATER = ['2024-05-13', '2024-05-20'];
/** Olivia herself, whom the store knows. */
const people_ids = [1];

const open = async (tasks: TaskEntity[], timeoffs: TimeoffEntity[] = []) => {
  const store = createScheduleStore('Olivia');
  const others = store.getState().tasks.tasks;
  const expiry = secondsFromNow(1e6);
  store.dispatch(fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'r', expiry }));
  const engine = createTestEngine({ people: { 1: makePerson() } });
  onTestFinished(subscribeCellsToStoreChanges(store, engine.dispatch));
  store.dispatch({
    type: FETCH_TASKS_SUCCESS,
    items: tasks.map((task) => ({ ...task, people_ids })),
  });
  const items = timeoffs.map((timeoff) => ({ ...timeoff, people_ids }));
  store.dispatch({ type: FETCH_TIMEOFFS_SUCCESS, items, fullyHydrated: true });
  await wait(5);
  const { dialogs, props, requests } = createActionsProps({
    store,
    cellsWrapper: engine,
    dates: engine.dates,
  });
  const gestures = createGestures(engine);
  return {
    dialogs,
    gestures,
    store,
    ...createItemRules(props),
    /** Saves what a gesture has changed, and says yes to everything. */
    save: async (whileAsked?: () => void) => {
      const changes = gestures.takeChanges();
      for (const change of changes) {
        if (change.type !== 'error' && change.parentAssociation) change.hasRights = true;
      }
      const confirm: typeof props.confirm = (request) => {
        dialogs.push(request);
        whileAsked?.();
        request.onConfirm?.();
      };
      let isSaving = true;
      const end = () => {
        isSaving = false;
      };
      persistChanges({ ...props, confirm }, requests)(changes).then(end, end);
      while (isSaving) await wait(1);
      await wait(60);
    },
    readTasks: () =>
      [MONDAY, ...LATER]
        .flatMap((day) => engine.readItems('task', 'person-1', day))
        .filter(({ entityId }) => !(String(entityId) in others))
        .map(({ entity }) => `${entity.start_date}..${entity.end_date}`),
  };
};

const readCalls = () =>
  calls.map(({ method, url, body }) => {
    const { start_date, end_date } = body ? JSON.parse(String(body)) : {};
    const kind = url.includes('timeoffs') ? 'timeoff' : 'task';
    return [method, kind, start_date, end_date].filter(Boolean).join(' ');
  });

const oneDay = (day: string) => ({ start_date: day, end_date: day });
const weekly = { repeat_state: 1, repeat_end_date: '2024-05-20' } as const;

test('one day off of a series that is dragged over work leaves the others', async () => {
  const twice = { repeat_state: 1, repeat_end_date: '2024-05-13' } as const;
  const { gestures, save } = await open(
    [makeTask('5', oneDay('2024-05-14'))],
    [makeTimeoff(9, { ...oneDay(MONDAY), ...twice })],
  );
  const drag = gestures.drag(gestures.findItem('timeoff', 9, 1));
  drag.step({ dayDelta: 1 });
  drag.stop();
  await save();
  expect(readCalls()).toEqual([
    'POST timeoff 2024-05-14 2024-05-14',
    `PUT timeoff ${MONDAY} ${MONDAY}`,
    'DELETE task',
  ]);
});

test('linked tasks, too, give way only to a time off that is saved', async () => {
  const chain = { ...oneDay(TUESDAY), end_date: THURSDAY, root_task_id: '5' };
  const { gestures, save, readTasks } = await open(
    [makeTask('5', chain)],
    [makeTimeoff(9, oneDay(MONDAY))],
  );
  refuse = ({ url }) => (url.includes('timeoffs') ? 0 : undefined);
  const pull = gestures.resize(gestures.findItem('timeoff', 9));
  pull.pull('R', 1);
  pull.stop();
  await save();
  expect(readCalls()).toEqual([`PUT timeoff ${MONDAY} ${TUESDAY}`]);
  expect(readTasks()).toEqual([`${TUESDAY}..${THURSDAY}`]);
});

test.each([
  [0, 20],
  [20, 0],
])('of new records that are refused after %i and %i ms none stays', async (...delays) => {
  const { gestures, save, readTasks } = await open([
    makeTask('5', { ...oneDay(MONDAY), ...weekly }),
  ]);
  const before = readTasks();
  refuse = () => delays.shift();
  const drag = gestures.drag(gestures.findItem('task', '5', 1));
  drag.step({ dayDelta: 1 });
  drag.stop();
  await save();
  expect(readCalls()).toHaveLength(2);
  expect(readTasks()).toEqual(before);
});

test('a series that is being cut is moved again only once it is sent', async () => {
  const { gestures, isItemDraggable, save } = await open([
    makeTask('5', { ...oneDay(MONDAY), ...weekly }),
  ]);
  const findDay = (nth = 0) => gestures.findItem('task', '5', nth);
  const seen: unknown[] = [];
  refuse = ({ method }) => {
    seen.push([method, isItemDraggable(findDay())]);
    return undefined;
  };
  const drag = gestures.drag(findDay(1));
  drag.step({ dayDelta: 1 });
  drag.stop();
  await save();
  expect(seen).toEqual([
    ['POST', false],
    ['POST', false],
    ['PUT', true],
  ]);
});

test.each([
  ['its second part is refused', 422, 'POST', [`POST timeoff ${WEDNESDAY} ${FRIDAY}`]],
  [
    'somebody deletes its first part',
    404,
    'PUT',
    [`POST timeoff ${WEDNESDAY} ${FRIDAY}`, `PUT timeoff ${MONDAY} ${TUESDAY}`],
  ],
])('a time off that is split keeps its days when %s', async (_when, status, refused, expected) => {
  const { gestures, save } = await open(
    [],
    [makeTimeoff(9, { start_date: MONDAY, end_date: FRIDAY })],
  );
  refusal = status;
  refuse = ({ method }) => (method === refused ? 0 : undefined);
  const split = gestures.split(gestures.findItem('timeoff', 9));
  split.cut(WEDNESDAY);
  split.confirm();
  await save();
  expect(readCalls()).toEqual(expected);
});

test.each(['the question stands', 'the time off is being saved'])(
  'a task that somebody moves while %s is left alone',
  async (moment) => {
    const task = makeTask('5', oneDay(TUESDAY));
    const { gestures, save, store } = await open([task], [makeTimeoff(9, oneDay(MONDAY))]);
    const pull = gestures.resize(gestures.findItem('timeoff', 9));
    pull.pull('R', 1);
    pull.stop();
    const item = { ...task, ...oneDay(FRIDAY), people_ids };
    const move = () => void store.dispatch({ type: UPDATE_TASK, item, isLiveUpdate: true });
    const isAsked = moment === 'the question stands';
    if (!isAsked) refuse = move;
    await save(isAsked ? move : undefined);
    expect(readCalls()).toEqual([`PUT timeoff ${MONDAY} ${TUESDAY}`]);
  },
);

test('so is one that is moved during the next question, about the series', async () => {
  const task = makeTask('5', oneDay(TUESDAY));
  const timeoff = makeTimeoff(9, { ...oneDay(MONDAY), ...weekly });
  const { gestures, save, store } = await open([task], [timeoff]);
  onTestFinished(
    showModalsWith(({ modalSettings }) => {
      const item = { ...task, ...oneDay(FRIDAY), people_ids };
      store.dispatch({ type: UPDATE_TASK, item, isLiveUpdate: true });
      Reflect.get(modalSettings, 'callback')('ONLY_THIS');
    }),
  );
  const drag = gestures.drag(gestures.findItem('timeoff', 9));
  drag.step({ dayDelta: 1 });
  drag.stop();
  await save();
  expect(readCalls()).toEqual([
    `POST timeoff ${LATER[0]} ${LATER[0]}`,
    `PUT timeoff ${TUESDAY} ${TUESDAY}`,
  ]);
});

test('a task that is dragged along with a day off gives way where it was dropped', async () => {
  const { gestures, save } = await open(
    [makeTask('5', { start_date: MONDAY, end_date: TUESDAY })],
    [makeTimeoff(9, oneDay(WEDNESDAY))],
  );
  const drag = gestures.drag(gestures.findItem('task', '5'), gestures.findItem('timeoff', 9));
  drag.step({ dayDelta: 1 });
  drag.stop();
  await save();
  expect(readCalls()).toEqual([
    `PUT task ${TUESDAY} ${THURSDAY}`,
    `PUT timeoff ${THURSDAY} ${THURSDAY}`,
    `PUT task ${TUESDAY} ${WEDNESDAY}`,
  ]);
});

test('a move that is refused isn’t saved with what a time off has taken since', async () => {
  const { gestures, save, readTasks } = await open(
    [makeTask('5', { start_date: MONDAY, end_date: TUESDAY })],
    [makeTimeoff(9, oneDay(THURSDAY))],
  );
  refuse = ({ url }) => (url.includes('tasks') ? 50 : undefined);
  const drag = gestures.drag(gestures.findItem('task', '5'));
  drag.step({ dayDelta: 1 });
  drag.stop();
  const move = save();
  await wait(5);
  const pull = gestures.resize(gestures.findItem('timeoff', 9));
  pull.pull('L', -1);
  pull.stop();
  await Promise.all([move, save()]);
  expect(readCalls()).toEqual([
    `PUT task ${TUESDAY} ${WEDNESDAY}`,
    `PUT timeoff ${WEDNESDAY} ${THURSDAY}`,
  ]);
  expect(readTasks()).toEqual([`${MONDAY}..${TUESDAY}`]);
});

test.each([
  [50, 100],
  [100, 0],
])('days off over both ends of a task, saved in %i and %i ms, take both', async (...delays) => {
  const { gestures, save, readTasks } = await open(
    [makeTask('5', { start_date: MONDAY, end_date: FRIDAY })],
    [makeTimeoff(9, oneDay('2024-05-13')), makeTimeoff(10, oneDay('2024-05-03'))],
  );
  pause = ({ url }) => url.includes('timeoffs') && delay(delays.shift() ?? 0);
  const move = (id: number, dayDelta: number) => {
    const drag = gestures.drag(gestures.findItem('timeoff', id));
    drag.step({ dayDelta });
    drag.stop();
    return save();
  };
  const first = move(9, -3);
  await wait(5);
  await Promise.all([first, move(10, 3)]);
  expect(readTasks()).toEqual([`${TUESDAY}..${THURSDAY}`]);
});

test.each<[string, object, object | undefined]>([
  ['renamed', { name: 'Sketches' }, { start_date: MONDAY, end_date: TUESDAY }],
  ['shortened', { end_date: WEDNESDAY }, { end_date: TUESDAY }],
  ['taken out of its way', { end_date: MONDAY }, {}],
  ['put wholly under it', { start_date: WEDNESDAY }, undefined],
  ['moved', { start_date: TUESDAY, end_date: FRIDAY }, {}],
  ['shared', { people_ids: [1, 2] }, {}],
  ['repeated', weekly, {}],
])(
  'a time off takes its days also from a task that is being %s, and nothing else',
  async (...row) => {
    const [, fields, left] = row;
    for (const isAsked of [true, false]) {
      const task = makeTask('5', { start_date: MONDAY, end_date: THURSDAY });
      const { gestures, save, store } = await open([task], [makeTimeoff(9, oneDay(FRIDAY))]);
      const item = { ...task, people_ids, ...fields };
      const edit = () => void store.dispatch({ type: UPDATE_TASK, item, isLiveUpdate: true });
      const pull = gestures.resize(gestures.findItem('timeoff', 9));
      pull.pull('L', -2);
      pull.stop();
      refuse = ({ url }) => (!isAsked && url.includes('timeoffs') ? edit() : undefined);
      await save(isAsked ? edit : undefined);
      const expected = left && expect.objectContaining({ ...fields, ...left });
      expect(store.getState().tasks.tasks[5]).toEqual(expected);
    }
  },
);

test('only the first day of a series grows, though the store has made the record anew since', async () => {
  const { gestures, save, store } = await open([makeTask('5', { ...oneDay(MONDAY), ...weekly })]);
  const pull = gestures.resize(gestures.findItem('task', '5'));
  pull.pull('R', 1);
  pull.stop();
  store.dispatch({ type: UPDATE_TASK, item: { ...store.getState().tasks.tasks[5], hours: 5 } });
  await save();
  expect(readCalls()).toEqual([
    `POST task ${LATER[0]} ${LATER[0]}`,
    `PUT task ${MONDAY} ${TUESDAY}`,
  ]);
});

test.each([
  ['a time off', [], { start_date: MONDAY, end_date: WEDNESDAY }, TUESDAY],
  ['one day off of a series', [1], { ...oneDay(MONDAY), ...weekly }, '2024-05-13'],
])('%s that is dropped where it was leaves what lies under it', async (...row) => {
  const [, occurrence, fields, day] = row;
  const { dialogs, gestures, save } = await open(
    [makeTask('5', oneDay(day))],
    [makeTimeoff(9, fields)],
  );
  const drag = gestures.drag(gestures.findItem('timeoff', 9, ...occurrence));
  drag.step({ dayDelta: 1 });
  drag.step({ dayDelta: 0 });
  drag.stop();
  await save();
  expect([dialogs, readCalls()]).toEqual([[], []]);
});

test('a time off that is stretched takes only what it hasn’t covered before', async () => {
  const { gestures, save } = await open(
    [makeTask('5', oneDay(TUESDAY)), makeTask('6', oneDay(THURSDAY))],
    [makeTimeoff(9, { start_date: MONDAY, end_date: WEDNESDAY })],
  );
  const pull = gestures.resize(gestures.findItem('timeoff', 9));
  pull.pull('R', 1);
  pull.stop();
  await save();
  expect(readCalls()).toEqual([`PUT timeoff ${MONDAY} ${THURSDAY}`, 'DELETE task']);
  expect(calls.at(-1)?.url).toContain('tasks/6');
});

test('a saved move stays when another of its drag, and then the next move, are refused', async () => {
  const { gestures, save } = await open([
    makeTask('5', oneDay(MONDAY)),
    makeTask('6', oneDay(MONDAY)),
  ]);
  const findTask = (id: string) => gestures.findItem('task', id);
  const move = (...items: ReturnType<typeof findTask>[]) => {
    const drag = gestures.drag(...items);
    drag.step({ dayDelta: 1 });
    drag.stop();
    return save();
  };
  refuse = ({ url }) => (url.includes('tasks/6') ? 10 : undefined);
  await move(findTask('5'), findTask('6'));
  refuse = () => 0;
  await move(findTask('5'));
  expect(readCalls()).toHaveLength(3);
  expect(findTask('5').entity).toMatchObject(oneDay(TUESDAY));
});
