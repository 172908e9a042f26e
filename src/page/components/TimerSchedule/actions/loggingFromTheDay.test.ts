// @vitest-environment happy-dom
import { act } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { beforeEach, expect, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt/actionCreators';
import { LOGGED_TIME_UPDATED } from '@/common/actions/loggedTimes/actionTypes';
import { makeLoggedTime } from '@/common/dunavo/testing/records';
import { createScheduleStore, renderSchedule } from '@/common/dunavo/testing/renderSchedule';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { EntityId } from '@/common/dunavo/types/entities';
import { publishStore } from '@/common/lib/pageStore/publishedStore';
import {
  type FakeReply,
  fakeFetch,
  type RecordedCall,
} from '@/common/lib/request/testing/fakeFetch';
import { secondsFromNow, tokenFor } from '@/common/lib/request/testing/tokens';
import { TaskEditMode } from '@/libs/constants/tasks';
import { logger } from '@/libs/logger/logger';
import { createScheduleActions } from './scheduleActions';
import { createActionsProps } from './testing/createActionsProps';

const TODAY = '2024-03-13';
const SAM = 4;
const SUGGESTION = `ref-1001.${SAM}.${TODAY}`;

let calls: RecordedCall[];
let answerSave: (entry: object) => FakeReply | Promise<FakeReply>;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(`${TODAY}T09:00:00`) });
  vi.spyOn(logger, 'error').mockReturnValue();
  answerSave = (entry) => ({ json: [{ logged_time_id: 'new', ...entry }] });
  calls = fakeFetch(({ method, body }) => {
    if (method === 'GET') return { json: [] };
    return answerSave([JSON.parse(String(body))].flat()[0]);
  });
  return () => vi.useRealTimers();
});

const getSaves = () => calls.filter(({ method }) => method !== 'GET');

/** Somebody's own day in the timer, with the actions of an edit mode. */
const renderDay = async (actionMode: TaskEditMode = TaskEditMode.LOG_TIME, name = 'Sam') => {
  const store = createScheduleStore(name);
  const { people_id } = store.getState().currentUser;
  publishStore(store);
  store.dispatch(
    fetchedJWT({ accessToken: tokenFor(3), refreshToken: 'r', expiry: secondsFromNow(1e6) }),
  );
  const schedule = renderSchedule(store);
  const settle = () =>
    act(async () => {
      await vi.runAllTimersAsync();
    });
  await settle();
  const { cellsWrapper, dates } = schedule.current;
  const [week, x] = dates.toDescriptor(TODAY);
  const readDay = () =>
    (cellsWrapper.cells[`logged_time-${people_id}:${week}`]?.items ?? []).filter(
      (item): item is CellItemOf<'loggedTime'> => item.type === 'loggedTime' && item.x === x,
    );

  const given = createActionsProps(
    { store, cellsWrapper, dates },
    { actionMode, logTimeView: true },
  );
  const actions = createScheduleActions(given.props, given.requests);
  return {
    ...given,
    store,
    actions,
    settle,
    readDay,
    readHours: () => readDay().map(({ entityId, entity }) => [entityId, entity.hours]),
    press: (id: EntityId) => {
      const item = readDay().find(({ entityId }) => entityId === id);
      if (!item) throw new Error(`${id} isn’t on the day`);
      actions.onItemClick(item);
    },
  };
};

test('a double click on a suggestion logs its hours once', async () => {
  const { press, settle, readHours } = await renderDay();
  expect(readHours()).toContainEqual([SUGGESTION, 4]);
  press(SUGGESTION);
  press(SUGGESTION);
  await settle();
  expect(getSaves()).toHaveLength(1);
  expect(readHours()).toContainEqual(['new', 4]);
  expect(readHours()).not.toContainEqual([SUGGESTION, 4]);
});

test('a press that began before the suggestion was logged logs nothing more', async () => {
  const { actions, press, readDay, settle, readHours } = await renderDay();
  const [pressed] = readDay().filter(({ entityId }) => entityId === SUGGESTION);
  if (!pressed) throw new Error('Nothing is suggested');
  press(SUGGESTION);
  await settle();
  actions.onItemClick(pressed);
  await settle();
  expect(getSaves()).toHaveLength(1);
  expect(readHours()).toContainEqual(['new', 4]);
});

test.each<[string, () => FakeReply, string[]]>([
  ['a refusal', () => ({ status: 422, json: { message: 'Too late' } }), ['<p>Too late</p>']],
  ['a web page', () => ({ status: 500, text: '<html>' }), ['<p>An error occurred</p>']],
  [
    'a lost connection, of which a snackbar tells',
    () => {
      throw new TypeError('Failed to fetch');
    },
    [],
  ],
])(
  '%s: the suggestion is back, the user is told once, and can try again',
  async (_, fail, told) => {
    const { dialogs, press, settle, readHours } = await renderDay();
    const before = readHours();
    const succeed = answerSave;
    answerSave = fail;
    press(SUGGESTION);
    press(SUGGESTION);
    await settle();
    expect(readHours().toSorted()).toEqual(before.toSorted());
    expect(dialogs.map(({ message }) => renderToStaticMarkup(message))).toEqual(told);

    answerSave = succeed;
    press(SUGGESTION);
    await settle();
    expect(readHours()).toContainEqual(['new', 4]);
  },
);

test('an entry is deleted by logging no hours, and stays when the service refuses', async () => {
  const { press, readHours, settle, store } = await renderDay(TaskEditMode.DELETE);
  const entry = makeLoggedTime('e1', { people_id: SAM, date: TODAY, hours: 2 });
  store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: entry });
  await settle();

  answerSave = () => {
    // Its timer has stopped in the meantime.
    store.dispatch({ type: LOGGED_TIME_UPDATED, loggedTime: { ...entry, hours: 5 } });
    return { status: 422, json: { message: 'Locked' } };
  };
  press('e1');
  await settle();
  expect(readHours()).toContainEqual(['e1', 5]);

  answerSave = (saved) => ({ json: [saved] });
  press('e1');
  await settle();
  expect(JSON.parse(String(getSaves().at(-1)?.body))).toMatchObject([{ hours: 0 }]);
  expect(readHours().map(([id]) => id)).not.toContain('e1');
});

test.each(['Olivia', 'Anton', 'Priya', 'Sam', 'Dana', 'Milo'])(
  'with an account of any type, people log their own suggestions: %s',
  async (name) => {
    const { press, readDay, readHours, settle } = await renderDay(TaskEditMode.LOG_TIME, name);
    const [suggestion] = readDay().filter(({ isTaskReference }) => isTaskReference);
    press(suggestion?.entityId ?? '');
    await settle();
    expect(readHours()).toContainEqual(['new', suggestion?.entity.hours]);
  },
);

test('of suggestions that are logged together, those behind a refusal stay suggestions', async () => {
  const { actions, dialogs, readDay, settle } = await renderDay();
  const items = readDay();
  expect(items).toHaveLength(3);
  let saves = 0;
  answerSave = (entry) =>
    saves++
      ? { status: 422, json: { message: 'Locked' } }
      : { json: [{ logged_time_id: 'new', ...entry }] };
  const logAll = () => actions.logAllTimeOnDay({ items: readDay() }, items[0]?.x ?? 0);
  await act(() => expect(logAll()).rejects.toThrow('Locked'));
  await settle();
  expect(dialogs).toHaveLength(1);
  expect(
    readDay()
      .map(({ isTaskReference }) => Boolean(isTaskReference))
      .sort(),
  ).toEqual([false, true, true]);

  answerSave = (entry) => ({ json: [{ logged_time_id: `new${saves++}`, ...entry }] });
  await act(logAll);
  await settle();
  expect(readDay()).toHaveLength(3);
  expect(readDay().filter(({ isTaskReference }) => isTaskReference)).toEqual([]);
});
