import { renderToStaticMarkup } from 'react-dom/server';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { ONEOFFS_LOAD_FINISH } from '@/common/actions/oneOffs/actionTypes';
import { FETCH_TASKS_SUCCESS, UPDATE_TASK } from '@/common/actions/tasks/actionTypes';
import { createGestures, PERSON_ROW } from '@/common/dunavo/Data/useCells/edit/testing/gestures';
import { createTestEngine } from '@/common/dunavo/testing/createTestEngine';
import {
  FRIDAY,
  MONDAY,
  makeLoggedTime,
  makeOneOff,
  makeTask,
  makeTimeoff,
  PERSON_ID,
  SATURDAY,
  THURSDAY,
  TUESDAY,
  WEDNESDAY,
} from '@/common/dunavo/testing/records';
import { createScheduleStore } from '@/common/dunavo/testing/renderSchedule';
import type { TaskEntity } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import {
  type FakeReply,
  fakeFetch,
  type RecordedCall,
} from '@/common/lib/request/testing/fakeFetch';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { settle } from '@/common/store/testing/settle';
import { logger } from '@/libs/logger/logger';
import type { LoggedTime } from '@/libs/types/loggedTime';
import { RepeatState } from '@/libs/types/repeatState';
import { noop } from '@/libs/utils/noop';
import { showModalsWith } from '@/page/modals/manageModal';
import type { RecordEdit, ScheduleEdit } from '../ScheduleEdit';
import { createActionsProps } from '../testing/createActionsProps';
import persistChanges from '.';

let calls: RecordedCall[];
let answer: (call: RecordedCall) => FakeReply;

beforeEach(() => {
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  answer = ({ body }) => ({ json: body ? JSON.parse(String(body)) : {} });
  calls = fakeFetch((call) => answer(call));
});

/** Olivia's schedule with one task, from Monday to Friday. */
const createSchedule = (fields: Partial<TaskEntity> = {}) => {
  const store = createScheduleStore('Olivia');
  store.dispatch(
    fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'r', expiry: secondsFromNow(1e6) }),
  );
  const engine = createTestEngine();
  const task = makeTask('5', fields);
  store.dispatch({ type: FETCH_TASKS_SUCCESS, items: [task] });
  engine.load('task', [task]);
  const given = createActionsProps({ store, cellsWrapper: engine, dates: engine.dates });
  return {
    ...given,
    engine,
    task,
    persist: (...changes: ScheduleEdit[]) => persistChanges(given.props, given.requests)(changes),
    readSpans: () =>
      engine.readItems('task').map(({ entity }) => `${entity.start_date}..${entity.end_date}`),
    /** Changes the record in place, as a drag does. */
    edit: (changed: Partial<TaskEntity>): RecordEdit => {
      const originalEntity = deepCopy(task);
      Object.assign(task, changed);
      engine.load('task', [task], { forceLoad: true });
      return { type: 'task', id: '5', entity: task, originalEntity };
    },
  };
};

test('what changes nothing is neither sent nor noticed', async () => {
  const { edit, persist, asked } = createSchedule();
  const nothingWasChanged = vi.fn();
  await expect(persist({ ...edit({}), nothingWasChanged })).resolves.toBeUndefined();
  expect(nothingWasChanged).toHaveBeenCalledOnce();
  expect(calls).toEqual([]);
  expect(asked).toEqual([]);
});

const STALE = 'Your schedule might be out of date.';
const PROBLEM = "We've got a problem";

test.each<[reason: string, body: unknown, title: string, message: string]>([
  ['a message', { message: 'Locked' }, PROBLEM, '<p>Locked</p>'],
  ['a fault', { status: 500, message: 'Out of order' }, PROBLEM, '<p>Out of order</p>'],
  ['two fields', [{ message: 'A' }, { message: 'B' }], PROBLEM, '<p>A</p><p>B</p>'],
  ['a name', [{ field: 'name', message: 'max 150' }], PROBLEM, '150 characters or less'],
  ['old data', [{ message: 'Unknown task_id' }], STALE, 'Please reload'],
  [
    'an early start',
    [{ 'start_date, parent_task_id': 'early' }],
    'Invalid linked tasks',
    'These tasks have not been updated.',
  ],
])('a move refused for %s is taken back, and the user told once', async (_, json, ...told) => {
  const { dialogs, edit, persist, readSpans, task } = createSchedule();
  answer = () => ({ status: 422, json });
  const change = edit({ start_date: TUESDAY });
  expect(readSpans()).toEqual([`${TUESDAY}..${FRIDAY}`]);
  await expect(persist(change)).rejects.toBeDefined();
  expect(readSpans()).toEqual([`${MONDAY}..${FRIDAY}`]);
  expect(task.start_date).toBe(MONDAY);

  const [{ title, message } = {}, ...others] = dialogs;
  expect(others).toEqual([]);
  expect(title).toBe(told[0]);
  expect(renderToStaticMarkup(message)).toContain(told[1]);
});

test('a deletion that resolves although it was refused counts as refused', async () => {
  const { dialogs, persist, readSpans, task } = createSchedule();
  answer = () => ({ status: 422, json: { message: 'Locked' } });
  const originalEntity = deepCopy(task);
  const change = { type: 'task', id: '5', entity: task, originalEntity, isRemove: true } as const;
  await expect(persist(change)).rejects.toMatchObject({ message: 'Locked' });
  expect(dialogs).toHaveLength(1);
  expect(readSpans()).toEqual([`${MONDAY}..${FRIDAY}`]);
});

test('a limit is explained first; the edit is taken back once the user has read it', async () => {
  const { asked, dialogs, edit, persist, readSpans } = createSchedule();
  const saving = persist(edit({ hours: 25 }));
  await vi.waitFor(() => expect(asked.at(-1)?.[0]).toBe('showOverScheduledModal'));
  const callback = asked.at(-1)?.[2] as () => void;
  callback();
  await expect(saving).rejects.toThrow('Validation errors');
  expect(calls).toEqual([]);
  expect(dialogs).toEqual([]);
  expect(readSpans()).toEqual([`${MONDAY}..${FRIDAY}`]);
});

/** A time off that comes to lie over an entry and the end of a task. */
const placeTimeoff = (): RecordEdit[] => {
  const timeoff = makeTimeoff(9, { start_date: THURSDAY, end_date: THURSDAY });
  const entry = makeLoggedTime('70', { hours: 3, date: THURSDAY });
  const conflict = { hasRights: true, parentAssociation: timeoff, isRemove: true };
  const task = makeTask('5');
  return [
    { type: 'timeoff', id: 9, entity: timeoff, originalEntity: { ...timeoff, full_day: 0 } },
    { type: 'loggedTime', id: '70', entity: entry, ...conflict },
    {
      ...{ type: 'task', id: '5', entity: { ...task }, originalEntity: task },
      ...{ ...conflict, isRemove: undefined, end_date: WEDNESDAY },
    },
  ];
};

test('a time off takes the place of work, or none of it is sent', async () => {
  const { dialogs, persist, props } = createSchedule();
  const loggedTime = makeLoggedTime('70', { hours: 3, date: THURSDAY }) as LoggedTime;
  props.reduxDispatch({ type: LOGGED_TIME_UPDATED, loggedTime, isLiveUpdate: true });
  const saving = persist(...placeTimeoff());
  await vi.waitFor(() => expect(dialogs[0]?.title).toBe('Conflicts will be deleted'));
  dialogs[0]?.onConfirm?.();
  await saving;
  const bodies = calls.map(({ body }) => [JSON.parse(String(body))].flat()[0]);
  expect(bodies).toContainEqual(expect.objectContaining({ logged_time_id: '70', hours: 0 }));
  expect(bodies).toContainEqual(
    expect.objectContaining({ task_id: '5', start_date: MONDAY, end_date: WEDNESDAY }),
  );

  calls.length = 0;
  const unknown = persist(...placeTimeoff(), { type: 'holiday', id: 1, entity: {} });
  await vi.waitFor(() => expect(dialogs).toHaveLength(2));
  dialogs[1]?.onConfirm?.();
  await expect(unknown).rejects.toThrow('Unknown method holiday');
  expect(calls).toEqual([]);
});

test('a time off that is refused costs no work', async () => {
  const { dialogs, persist } = createSchedule();
  answer = ({ url }) =>
    url.includes('/timeoffs') ? { status: 422, json: { message: 'Locked' } } : { json: {} };
  const saving = persist(...placeTimeoff());
  await vi.waitFor(() => expect(dialogs).toHaveLength(1));
  dialogs[0]?.onConfirm?.();
  await expect(saving).rejects.toMatchObject({ message: 'Locked' });
  await settle();
  expect(calls.map(({ method, url }) => `${method} ${url.split('/').at(-2)}`)).toEqual([
    'PUT timeoffs',
  ]);
});

test.each<[string, (schedule: ReturnType<typeof createSchedule>) => RecordEdit, string[]]>([
  [
    'goes once its last task has left it',
    ({ edit }) => edit({ end_date: WEDNESDAY }),
    ['PUT tasks/5', 'DELETE oneoff-days/31'],
  ],
  ['stays while a task is on it', ({ edit }) => edit({ hours: 2 }), ['PUT tasks/5']],
  [
    'stays when a time off has left it',
    () => {
      const timeoff = makeTimeoff(9, { full_day: 0, hours: 2 });
      const originalEntity = { ...timeoff, start_date: SATURDAY, end_date: SATURDAY };
      return { type: 'timeoff', id: 9, entity: timeoff, originalEntity };
    },
    ['PUT timeoffs/9'],
  ],
  [
    'stays when its last task may not leave it',
    ({ edit }) => {
      answer = () => ({ status: 422, json: { message: 'Locked' } });
      return edit({ end_date: WEDNESDAY });
    },
    ['PUT tasks/5'],
  ],
])('an extra work day %s', async (_, makeEdit, sent) => {
  const schedule = createSchedule({ end_date: SATURDAY });
  const oneOffs = { 31: makeOneOff(31, SATURDAY) };
  schedule.props.reduxDispatch({ type: ONEOFFS_LOAD_FINISH, oneOffs });
  await schedule.persist(makeEdit(schedule)).catch(noop);
  expect(calls.map(({ method, url }) => `${method} ${url.split('/').slice(-2).join('/')}`)).toEqual(
    sent,
  );
});

test('a free day is worked on only if a task is put and saved there', async () => {
  const { edit, engine, persist, task } = createSchedule({ end_date: '2024-05-13' });
  const entity = makeOneOff(31, SATURDAY);
  const day = { type: 'oneOff', id: 31, entity, isCreate: true } as const;
  engine.cells._helpers.loadTentativeChanges([day]);
  const { findItem, split, takeChanges } = createGestures(engine);
  const { cut, confirm } = split(findItem('task', '5'));
  cut(WEDNESDAY);
  confirm();
  answer = () => ({ status: 422, json: { message: 'Locked' } });
  await persist(...takeChanges()).catch(noop);
  expect(calls.splice(0).map(({ method }) => method)).toEqual(['PUT']);

  task.end_date = FRIDAY;
  await persist(edit({ end_date: SATURDAY })).catch(noop);
  expect(calls.map(({ method }) => method)).toEqual(['PUT']);
});

test.each([
  ['for a new task, whatever its form was filled with', undefined, ['tasks', 'oneoff-days']],
  ['not for the copy of one that lay across it', 'DRAG_ENTITY_STOP', ['tasks']],
] as const)('a confirmed free day is worked on %s', async (_, trigger, sent) => {
  const { engine, persist } = createSchedule();
  const day = { type: 'oneOff', id: 31, entity: makeOneOff(31, SATURDAY), isCreate: true } as const;
  engine.cells._helpers.loadTentativeChanges([day]);
  const entity = makeTask('', { end_date: SATURDAY });
  const originalEntity = { ...entity, hours: 8 };
  await persist({ type: 'task', entity, originalEntity, isCreate: true, trigger });
  expect(calls.map(({ url }) => url.split('/').at(-1))).toEqual(sent);
});

test('the end of a synced series moves with that of the edited occurrence', async () => {
  const weekly = { repeat_state: 1, repeat_end_date: '2024-06-01', integration_status: 1 } as const;
  const { edit, persist } = createSchedule({ end_date: MONDAY, ...weekly });
  const [, second] = edit({}).entity.allInstances ?? [];
  if (!second) throw new Error('The task doesn’t repeat');
  const originalEntity = deepCopy(second);
  const entity = { ...second, end_date: '2024-05-14' };
  await persist({ type: 'task', id: '5', entity, originalEntity });
  expect(JSON.parse(String(calls[0]?.body))).toMatchObject({
    start_date: MONDAY,
    end_date: TUESDAY,
    repeat_end_date: '2024-06-01',
  });
});

test('a repetition dragged past others is asked about once, and only if it leaves its day', async () => {
  const [second, third] = ['2024-05-13', '2024-05-20'];
  const show = vi.fn(({ modalSettings }) => modalSettings.callback('ONLY_THIS'));
  onTestFinished(showModalsWith(show));
  const drag = async (start_date: string) => {
    calls.length = 0;
    const weekly = { repeat_state: 1, repeat_end_date: third } as const;
    const { edit, persist } = createSchedule({ end_date: MONDAY, ...weekly });
    const order = { priority_info: { 7: 5 } };
    const other = { entity: makeTask('6', order), originalEntity: makeTask('6') };
    await persist(
      { ...edit({ start_date, end_date: start_date, ...order }), instanceCount: 1 },
      { type: 'task', id: '6', ...other },
    );
    return calls.map(({ method, body }) => {
      const task = JSON.parse(String(body));
      return [method, task.start_date, task.repeat_state, task.priority_info[7]].join(' ');
    });
  };

  expect(await drag(second)).toEqual([`PUT ${MONDAY} 1 5`, `PUT ${MONDAY} 0 5`]);
  expect(show).not.toHaveBeenCalled();
  expect(await drag('2024-05-14')).toEqual([
    'POST 2024-05-14 0 5',
    `POST ${third} 0 `,
    `PUT ${MONDAY} 0 5`,
    `PUT ${MONDAY} 0 `,
  ]);
  expect(show).toHaveBeenCalledOnce();
});

test.each([
  ['POST', 422, []],
  ['PUT', 422, ['PUT tasks/5', 'DELETE tasks/9']],
  ['PUT', 404, ['PUT tasks/5', 'DELETE tasks/9']],
])('no piece of a series stays when a %s of its cut is refused with %i', async (...row) => {
  const [refused, status, others] = row;
  answer = ({ method, body }) =>
    method === refused
      ? { status, json: { message: 'Locked' } }
      : { json: { ...(body ? JSON.parse(String(body)) : {}), task_id: '9' } };
  const weekly = { repeat_state: 1, repeat_end_date: '2024-05-13' } as const;
  const { edit, persist } = createSchedule({ end_date: MONDAY, ...weekly });
  const [start_date, end_date] = ['2024-05-14', '2024-05-14'];
  await expect(persist({ ...edit({ start_date, end_date }), instanceCount: 1 })).rejects.toThrow();
  await settle();
  const sent = calls.map(({ method, url }) => `${method} ${url.split('/').slice(-2).join('/')}`);
  expect(sent).toEqual(['POST v3/tasks', ...others]);
});

test('a series that somebody moves while it is asked about stays there', async () => {
  const weekly = { repeat_state: 1, repeat_end_date: '2024-05-27' } as const;
  const { engine, persist, props, task } = createSchedule({ end_date: MONDAY, ...weekly });
  const [, second = task] = engine.helpers.getAllInstances(task);
  const [start_date, end_date] = [second.start_date, second.end_date];
  const move = () => {
    const item = { ...makeTask('5', weekly), start_date, end_date };
    props.reduxDispatch({ type: UPDATE_TASK, item, isLiveUpdate: true });
  };
  onTestFinished(
    showModalsWith(({ modalSettings }) => {
      move();
      Reflect.get(modalSettings, 'callback')('ONLY_THIS');
    }),
  );
  const originalEntity = deepCopy(second);
  await persist({ type: 'task', id: '5', entity: { ...second, hours: 6 }, originalEntity });
  const sent = calls.map(({ method, body }) => {
    const sentTask = JSON.parse(String(body));
    return [method, sentTask.start_date, sentTask.hours].join(' ');
  });
  expect(sent).toEqual(['POST 2024-05-20 4', 'PUT 2024-05-13 6']);
});

test('what somebody else has made the same of a task stays when the edit is refused', async () => {
  const { edit, persist, props } = createSchedule();
  answer = () => ({ status: 422, json: { message: 'Locked' } });
  const change = edit({ hours: 7 });
  const item = makeTask('5', { hours: 7 });
  props.reduxDispatch({ type: UPDATE_TASK, item, isLiveUpdate: true } as never);
  await expect(persist(change)).rejects.toThrow();
  const { tasks } = props.reduxDispatch((_dispatch, getState) => getState().tasks);
  expect(tasks[5]).toMatchObject({ hours: 7 });
});

test('several refusals by the schedule itself send nothing, and end the selection', async () => {
  const { asked, dialogs, edit, persist } = createSchedule();
  const refusal = { type: 'error', error: new Error('REMOVE_ENTITY_BEING_TOUCHED') } as const;
  await expect(persist(refusal, refusal, edit({ hours: 2 }))).rejects.toThrow('expected 1');
  expect(dialogs).toHaveLength(1);
  expect(asked).toContainEqual(['setSelectedItems', {}]);
  expect(calls).toEqual([]);
});

test('a task that is put among later occurrences of a series leaves their days alone', async () => {
  const day = '2024-05-20';
  const weekly = { repeat_state: RepeatState.Weekly, repeat_end_date: '2024-06-03' } as const;
  const order = { priority_info: { [PERSON_ID]: 1 } };
  const { engine, persist } = createSchedule({ end_date: MONDAY, ...weekly, ...order });
  // Nobody should be asked.
  onTestFinished(
    showModalsWith(({ modalSettings }) => Reflect.get(modalSettings, 'callback')('ONLY_THIS')),
  );
  const makeDay = (id: string, priority: number) =>
    makeTask(id, { start_date: day, end_date: day, priority_info: { [PERSON_ID]: priority } });
  engine.load('task', [makeDay('4', 0), makeDay('6', 50)]);
  const { drag, findItem, takeChanges } = createGestures(engine);
  const { step, stop } = drag(findItem('task', '6'));
  step({ dayDelta: 0 });
  const [colIdx] = engine.dates.toDescriptor(day);
  engine.dispatch({ type: 'DRAG_SORT', rowId: PERSON_ROW, colIdx, cellHour: 4 });
  stop();
  await persist(...takeChanges());
  const sent = calls.map(({ method, body }) => ({ method, ...JSON.parse(String(body)) }));
  expect(sent).toMatchObject([
    { method: 'PUT', start_date: day, priority_info: { [PERSON_ID]: 5 } },
    { method: 'PUT', start_date: MONDAY, priority_info: { [PERSON_ID]: 11 } },
  ]);
});
